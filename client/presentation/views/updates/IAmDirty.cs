namespace marro;

/// <summary>Something that brings itself up to date when the <see cref="UpdateManager"/> tells it to.</summary>
public interface IAmDirty
{
    /// <summary>Its one place in the dirty list, which holds the object itself. So marking it neither searches nor allocates.</summary>
    LinkedListNode<IAmDirty> DirtyNode { get; }

    void DirtyUpdate();
}
