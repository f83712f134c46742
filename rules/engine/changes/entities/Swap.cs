using Vesk.entities;

namespace Vesk.actions;

/// <summary>Lets two entities change places, within one pile or between two.</summary>
public sealed class Swap(Entity first, Entity second, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        if (first == second)
            yield break;
        if (first.Parent is not { } parentOfFirst || second.Parent is not { } parentOfSecond)
            throw new InvalidOperationException($"{first} and {second} can't change places: one of them lies nowhere.");

        var indexOfFirst = EntityMessages.IndexOf(first, parentOfFirst);
        var indexOfSecond = EntityMessages.IndexOf(second, parentOfSecond);

        // Each move takes the entity out of its pile first. Only in this order do both arrive in the other's place.
        var (earlier, later) = parentOfFirst == parentOfSecond && indexOfSecond < indexOfFirst
            ? ((second, parentOfSecond, indexOfSecond), (first, parentOfFirst, indexOfFirst))
            : ((first, parentOfFirst, indexOfFirst), (second, parentOfSecond, indexOfSecond));

        yield return new Move(later.Item2, Match, later.Item3).For(this, earlier.Item1);
        yield return new Move(earlier.Item2, Match, earlier.Item3).For(this, later.Item1);
    }
}
