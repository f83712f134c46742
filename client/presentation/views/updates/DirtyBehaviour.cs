using Stage;

namespace marro;

/// <summary>A component that the dirty pass runs, whether its object is active or not.</summary>
public class DirtyBehaviour : Component, IAmDirty
{
    private LinkedListNode<IAmDirty>? dirtyNode;

    public virtual LinkedListNode<IAmDirty> DirtyNode => dirtyNode ??= new(this);

    public virtual void DirtyUpdate() { }
}
