using Vesk.actions;
using Vesk.messages;

namespace Vesk.entities;

// Where an entity lies.
public partial class Entity
{
    /// <summary>Lays the entity at the end of the new parent's children, or takes it out of the tree.</summary>
    public virtual Entity MoveTo(Entity? newParent)
    {
        RefuseToLieBelowItself(newParent);
        Parent?.children.Remove(this);
        newParent?.children.Add(this);
        Parent = newParent;
        return this;
    }

    /// <summary>Lays the entity at a position, counted without the entity itself.</summary>
    public virtual Entity MoveTo(Entity? newParent, int positionInParent)
    {
        if (newParent is null)
            return MoveTo(null);

        RefuseToLieBelowItself(newParent);
        var others = newParent.children.Count - (newParent == Parent ? 1 : 0);
        ArgumentOutOfRangeException.ThrowIfNegative(positionInParent);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(positionInParent, others);

        Parent?.children.Remove(this);
        newParent.children.Insert(positionInParent, this);
        Parent = newParent;
        return this;
    }

    /// <summary>Names the parent without telling it.</summary>
    public void ForceParent(Entity? parent) => Parent = parent;

    /// <summary>Changes the list of children alone; the child isn't told.</summary>
    public void AddChild(Entity child) => children.Add(child);
    public void AddChild(Entity child, int position) => children.Insert(position, child);
    public void RemoveChild(Entity child) => children.Remove(child);

    /// <summary>Shuffles the children now. The players hear of it when the returned action runs.</summary>
    public Action Shuffle()
    {
        // Drawn even for an empty pile, or every later shuffle of the match would differ.
        children.Shuffle(Match.SelectionRandom.Next());
        return Match.HasAudience ? new Shuffled { EntityID = EntityID }.Send(Match) : new NoopAction(Match);
    }

    private void RefuseToLieBelowItself(Entity? newParent)
    {
        for (var above = newParent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{Name} can't be moved to {newParent!.Name}, which lies below it.");
        }
    }
}
