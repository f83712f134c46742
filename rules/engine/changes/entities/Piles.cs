using Vesk.entities;

namespace Vesk.actions;

/// <summary>Shuffles a pile and tells the players that it was, not how.</summary>
public sealed class Shuffle(Entity pile, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        yield return pile.Shuffle();
    }
}

/// <summary>Moves the top card of one pile to the end of another. An empty pile gives nothing.</summary>
public sealed class DrawCard(Entity f, Entity t, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        if (f.Children.Count > 0)
            yield return new Move(t, Match).For(this, f.Children[0]);
    }
}
