using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.entities.ai;

namespace tricks.vesk.ai;

/// <summary>
/// The computer opponent. It settles on a goal for the round and one for the trick, scores each card that it may choose by
/// how well it serves them, and takes the one with the lowest score.
/// </summary>
/// <remarks>
/// It draws from the same generator as the rules. One draw more or fewer, or two in another order, and a seed gives another
/// game from there on: keep an estimate if you like, but never skip a draw.
/// </remarks>
public sealed partial class TricksAIProfile : AIProfileAbs
{
    private readonly TricksMatch tricksMatch;
    private readonly TricksPlayer player;
    private AIConstantsRef constants;

    public TricksAIProfile(TricksMatch tricksMatch, TricksPlayer player)
    {
        this.tricksMatch = tricksMatch;
        this.player = player;
        constants = getConstants();
    }

    public override Match Match => tricksMatch;

    /// <summary>Found late: the second player sits down after the first one's profile is made.</summary>
    public TricksPlayer EnemyPlayer => field ??= player.Opponent!;

    private IReadOnlyList<Entity> knownInMyHand => player.Hand.Children;

    /// <summary>The player's level has changed: the computer takes a person's seat. What that person could know, it knows.</summary>
    internal void AdoptLevel() => constants = getConstants();

    public AIConstantsRef getConstants()
    {
        var level = player.GetAttributeValue(CoreAttributes.AILevel, 0);
        AIConstantsRef? known = level switch
        {
            0 => AIRandomConstantsRef.Instance,
            1 => AINoviceConstantsRef.Instance,
            2 => AINormalConstantsRef.Instance,
            3 => AIHardConstantsRef.Instance,
            4 => AIOtherHardConstantsRef.Instance,
            _ => null,
        };
        if (known is null)
            Logging.Debug.LogError($"Unknown AI Level {level}");
        return known ?? AINormalConstantsRef.Instance;
    }

    /// <summary>Gives the match an answer to the request. The rules have gone on by the time it returns.</summary>
    public void MakeChoice(SelectionMessage selection, TricksAIChoiceContext context)
    {
        if (PredeterminedSelection(selection, player.playerSelectionFilter) is { } scripted)
            Write(scripted);
        else if (Happens(constants.RandomChoiceChance) || !TryToThink(selection))
            player.DefaultRandomChoice(selection, context);
    }

    /// <summary>False for a request that the opponent knows nothing about.</summary>
    private bool TryToThink(SelectionMessage selection)
    {
        var (roundGoal, trickGoal, expected) = ChooseGoals();
        if (IsLogRead)
            AILog($"AI selecting with goals {roundGoal}, {trickGoal}, {expected} for {selection}");
        if (selection is not SelectionWithTargetsRequired request)
            return false;

        switch (request.TargetType)
        {
            case TricksPickerKinds.PickLeadCard:
                HandlePickLeadCard(request, trickGoal, roundGoal);
                return true;
            case TricksPickerKinds.PickFollowCard:
                HandlePickFollowCard(request, trickGoal, roundGoal);
                return true;
            case TricksPickerKinds.MayExchangeWithDecree:
                HandleMayExchangeWithDecree(request, trickGoal, roundGoal, expected);
                return true;
            case TricksPickerKinds.ReturnCardToDeckBottom:
                HandleReturnCardToDeckBottom(request, trickGoal);
                return true;
            case TricksPickerKinds.ChooseGiftForOther:
                HandlePickGift(request, trickGoal);
                return true;
            default:
                return false;
        }
    }

    /// <summary>One draw, even where the outcome is certain.</summary>
    private bool Happens(float chance) => tricksMatch.Random.NextDouble() < chance;

    private void WriteLowest(SelectionWithTargetsRequired request, Func<Entity, int> score) =>
        Write(SelectionWithTargetsFunctionSorted(request, score, ascending: true));

    private void Write(object answer) => tricksMatch.Write(answer, null);

    protected override bool IsLogRead => tricksMatch.AILogging;

    public override void AILog(string text) => tricksMatch.Run(
        MatchThread.CHEATS_THREAD, new ChainedAction(tricksMatch, tricksMatch.AILog(player, $"{logColor()}{text}</color>")));

    private static string logColor() => "<color=brown>";
}
