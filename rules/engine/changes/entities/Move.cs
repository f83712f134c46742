/*
 * Settles the destination when the action runs, then leaves the move and its message to
 * MoveWithNews.
 */
using Vesk.entities;

namespace Vesk.actions;

/// <summary>Moves the target below another entity and tells the players.</summary>
public sealed class Move : InstantAction
{
    private const int AtTheEnd = -1;

    private readonly Entity? destination;
    /// <summary>
    /// Called with the target when the action runs, so the destination can depend on the state at
    /// that time. Each constructor fills either this or destination and leaves the other null.
    /// </summary>
    private readonly Func<Entity, Entity?>? destinationGen;
    private readonly int positionInParent;

    /// <param name="positionInParent">Counted without the target; -1 for the end.</param>
    public Move(Entity destination, Match m, int positionInParent = AtTheEnd) : base(m)
    {
        this.destination = destination;
        this.positionInParent = positionInParent;
    }

    public Move(Func<Entity, Entity?> destinationGen, Match m, int positionInParent = AtTheEnd) : base(m)
    {
        this.destinationGen = destinationGen;
        this.positionInParent = positionInParent;
    }

    protected override void Do()
    {
        var target = Target;
        // A generator that returns null ends in the exception too, since destination is null then.
        // This happens before anything has moved.
        var newParent = destinationGen?.Invoke(target) ?? destination
            ?? throw new InvalidOperationException($"Nobody says where {target} moves to.");
        if (positionInParent == AtTheEnd)
            target.MoveWithNews(newParent);
        else
            target.MoveWithNews(newParent, positionInParent);
    }
}
