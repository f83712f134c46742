using System.Collections;
using Networking.selection.targetinformation;
using Vesk.context;
using Vesk.utils.ids;

namespace Vesk.entities;

// Where the ability adds itself to what a player may choose.
public partial class UndoAbility<MatchWithUndos>
{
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
        if (UndoIsAvailable(selectingPlayer))
            targets[EntityID] = [.. Targets(Match, new Context(this))];
    }

    public void AddUndoToSelection(List<Entity> abilities, PlayerEntity? selectingPlayer) => AddTo(abilities, selectingPlayer);
    public void AddUndoToSelection(List<AbilityDefinition> abilities, PlayerEntity? selectingPlayer) => AddTo(abilities, selectingPlayer);

    private void AddTo(IList abilities, PlayerEntity? selectingPlayer)
    {
        if (UndoIsAvailable(selectingPlayer) && !abilities.Contains(this))
            abilities.Add(this);
    }

    /// <summary>The given abilities up to the first that undoes; without one this ability ends them, if there is anything to undo.</summary>
    public IEnumerable<AbilityDefinition> AddUndoToSelection(IEnumerable<AbilityDefinition> abilities, PlayerEntity? selectingPlayer)
    {
        foreach (var ability in abilities)
        {
            yield return ability;
            if (ability is UndoAbility<MatchWithUndos>)
                yield break;
        }
        foreach (var undo in GetUndoForSelection(selectingPlayer))
            yield return undo;
    }
}
