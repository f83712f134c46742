using Vesk.entities;

namespace Vesk.actions;

/// <summary>Lets two entities change places, within one pile or between two.</summary>
public sealed class Swap(Entity first, Entity second, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        if (first == second)
            yield break;

        var (earlier, later) = (PlaceOf(first), PlaceOf(second));

        // Each move takes the entity out of its pile first. Only in this order do both arrive in the other's place.
        if (earlier.Pile == later.Pile && later.Index < earlier.Index)
            (earlier, later) = (later, earlier);

        yield return new Move(later.Pile, Match, later.Index).For(this, earlier.Entity);
        yield return new Move(earlier.Pile, Match, earlier.Index).For(this, later.Entity);
    }

    private static (Entity Entity, Entity Pile, int Index) PlaceOf(Entity entity) => entity.Parent is { } pile
        ? (entity, pile, pile.Children.IndexOf(entity))
        : throw new InvalidOperationException($"{entity} lies nowhere, so it can't change places.");
}
