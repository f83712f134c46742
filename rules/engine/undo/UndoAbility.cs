/*
 * Reverses the newest recorded use and offers itself among a player's choices. UndoIsAvailable is
 * the common gate: the cost and the methods that add the ability to a selection ask it, so all of
 * them follow the same conditions. When played, Action takes the newest node from the match, moves
 * it to the redo entity and then runs the reversals of the game, of the node's ability and of its
 * stored identifier, in that order.
 */
using System.Collections;
using Networking.selection.targetinformation;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.events;
using Vesk.messages;
using Vesk.undo;
using Vesk.utils.ids;

namespace Vesk.entities;

/// <summary>Takes back the newest use of an ability. While there is one, it can be offered among a player's choices.</summary>
public class UndoAbility<MatchWithUndos> : AbilityDefinition where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos>
{
    public const string ABILITY_NAME = "UndoAbility";
    public static readonly AbilityID AbilityID = new("80908100-1769-4817-8b24-242393803ab3");

    /// <summary>
    /// Kept in its own type, since the undo and redo members come from IHasUndoableActions and the
    /// inherited Match doesn't offer them.
    /// </summary>
    private readonly MatchWithUndos matchWithUndos;

    public UndoAbility(MatchWithUndos match) : base(match, ABILITY_NAME, null) => matchWithUndos = match;
    public UndoAbility(SerializedEntity se, MatchWithUndos match, Entity? parent) : base(se, match, parent) => matchWithUndos = match;

    public override string GetAbilityKind() => ABILITY_NAME;
    public override AbilityID GetAbilityID() => AbilityID;

    /// <summary>A step without candidates: to choose the ability is enough.</summary>
    public override IEnumerable<TargetInformation> Targets(Match match, Context context) =>
    [
        new EntityListTargetInformation
        {
            NumberToSelect = 1,
            MinimumToSelect = 0,
            Selected = false,
            TargetPrompt = new("undoAbility.prompt"),
        },
    ];

    /// <summary>
    /// With null the check for computer players passes, so the cost depends only on recorded nodes
    /// and the game's own condition.
    /// </summary>
    public override CostAction Cost(Match match, Context context) => new BoolAction(UndoIsAvailable(null), match);

    public override IEnumerable<Action> Action(Match match, Context context)
    {
        // The cost only looks at the number of children; here the first child must also be an
        // UndoNode, otherwise nothing happens.
        if (matchWithUndos.GetLatestUndoNode() is not { } node)
            yield break;

        var player = match.GetPlayerEntity(match.ActiveAccountID);
        // Read before the move is yielded, as the node has left the undo entity by the time the
        // reversals run.
        var ability = node.UndoAbility();
        yield return new Move(matchWithUndos.GetRedoEntity(), match).Targeting(node);
        foreach (var action in matchWithUndos.GameSpecificUndoBehavior(player, node))
            yield return action;
        foreach (var action in ability?.Undo(node, match, context) ?? [])
            yield return action;
        // This comes on top of the ability's own reversal, not instead of it: a node with both
        // gets both. A missing or empty identifier adds nothing.
        if (node.GetAttributeValue(JYAttributes.ActionUndoID, null) is { } id && id != ActionUndoID.Empty)
        {
            foreach (var action in matchWithUndos.GetUndoActionsForActionID(id, node))
                yield return action;
        }
        // Fired last, so whoever listens finds the reversals done. The target is the active
        // player, not the one recorded in the node.
        yield return new Event("UndoAbilityPlayed").Fire(match).WithContext(context.Where("Target", player));
    }

    /// <summary>Computer players never undo.</summary>
    /// <param name="selectingPlayer">None to ask in general.</param>
    public bool UndoIsAvailable(PlayerEntity? selectingPlayer) =>
        matchWithUndos.GetUndoEntity() is { Children.Count: > 0 }
        && selectingPlayer is not { IsAI: true }
        && matchWithUndos.GameSpecificUndoIsAvailable(selectingPlayer);

    public IEnumerable<UndoAbility<MatchWithUndos>> GetUndoForSelection(PlayerEntity? selectingPlayer) =>
        UndoIsAvailable(selectingPlayer) ? [this] : [];

    public void AddUndoToSelection(Dictionary<EntityID, TargetInformation[]> targets, PlayerEntity? selectingPlayer)
    {
        // The indexer replaces an entry that is already there, so a repeated call does no harm.
        if (UndoIsAvailable(selectingPlayer))
            targets[EntityID] = [.. Targets(Match, new Context(this))];
    }

    public void AddUndoToSelection(List<Entity> abilities, PlayerEntity? selectingPlayer) => AddTo(abilities, selectingPlayer);
    public void AddUndoToSelection(List<AbilityDefinition> abilities, PlayerEntity? selectingPlayer) => AddTo(abilities, selectingPlayer);

    /// <summary>
    /// The untyped IList lets one method serve both list types, and the Contains check keeps a
    /// second call from adding the ability twice.
    /// </summary>
    private void AddTo(IList abilities, PlayerEntity? selectingPlayer)
    {
        if (UndoIsAvailable(selectingPlayer) && !abilities.Contains(this))
            abilities.Add(this);
    }

    /// <summary>The given abilities up to the first that undoes; without one this ability ends them, if there is anything to undo.</summary>
    public IEnumerable<AbilityDefinition> AddUndoToSelection(IEnumerable<AbilityDefinition> abilities, PlayerEntity? selectingPlayer)
    {
        // With A, Undo, B the result is A, Undo, and B is dropped. With A, B it is A, B and then
        // this ability if available.
        foreach (var ability in abilities)
        {
            yield return ability;
            if (ability is UndoAbility<MatchWithUndos>)
                yield break;
        }
        // Reached only when the source ran out without an undo, so availability is judged at that
        // moment and not at the call.
        foreach (var undo in GetUndoForSelection(selectingPlayer))
            yield return undo;
    }
}
