using System.Globalization;
using Networking.selection.messages;
using tricks.match.actions;
using tricks.vesk.enums;
using Vesk.actions;
using Vesk.entities;
using Vesk.messages.effect;
using Vesk.utils.ids;

namespace tricks.vesk;

// What happens around the choices of the players.
public partial class TricksMatch
{
    private const int DefaultSecondsForChoice = 60;

    /// <summary>The choices of which the other player is told what they are about.</summary>
    public static readonly IReadOnlyList<string> NonSelectionEnabledPrompts =
        [TricksPrompts.ReturnCardToDeckBottom, TricksPrompts.MayExchangeWithDecree];

    public override Action GetPreAIDecisionAction(SelectionMessage selection) =>
        HasAudience ? new AIDelayEffect { DelayMagnitude = 0.5f }.Play(this) : Nothing;

    public override IEnumerable<Action> PreProcessPlayerChoiceWithPlayer(SelectionMessage selection, PlayerEntity? player)
    {
        if (IsTutorial && player is TricksPlayer { playerSelectionFilter: { } filters })
        {
            var filter = filters.GetValidSelectionFilter(selection).FirstOrDefault();
            yield return new TricksPlayerSelectionFilterAction([.. filter?.GetAttributes(selection) ?? []], this).Targeting(player);
        }

        if (selection.Prompt?.ID is { } prompt && NonSelectionEnabledPrompts.Contains(prompt) && !TricksPlaymat.HasNonPromptText)
            yield return TricksPlaymat.SetNonPromptText(prompt + TricksPrompts.OpponentSuffix);
    }

    /// <summary>The other player needn't be told any longer that somebody is choosing.</summary>
    protected override void AnswerAccepted(object answer, AccountID? accountID)
    {
        if (TricksPlaymat.HasNonPromptText)
            GetThread(Vesk.MatchThread.MAIN_THREAD).PushAction(TricksPlaymat.ClearNonPromptText());
    }

    public override int GetTimerForSelection(PlayerEntity player, SelectionMessage message) =>
        int.TryParse(matchInitData.ValueForOption(TricksGameOptions.Timers, ""), NumberStyles.None, CultureInfo.InvariantCulture, out var seconds)
            ? seconds
            : DefaultSecondsForChoice;

    /// <summary>Whether the turn is saved when the playing of a card comes to this moment.</summary>
    public bool ShouldSaveAtMoment(TricksPlayCardMoments moment, TricksPlayer player) => moment switch
    {
        TricksPlayCardMoments.Start or TricksPlayCardMoments.MakeWoodcutterChoice => player.Hand.Children.Count > 1,
        TricksPlayCardMoments.MakeQuorlChoice => true,
        _ => false,
    };
}
