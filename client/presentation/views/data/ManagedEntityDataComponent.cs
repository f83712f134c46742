using zyv.core.match;

namespace marro;

/// <summary>
/// A view model that follows an entity. Its <see cref="DirtyUpdate"/> copies what is shown by <see cref="ManagedDataComponent.SetProperty"/>, so that
/// its observers redraw only if that very part has changed.
/// </summary>
public class ManagedEntityDataComponent : ManagedDataComponent, IAmDirty
{
    protected readonly EntityComponent data;

    private LinkedListNode<IAmDirty>? dirtyNode;

    public ManagedEntityDataComponent(EntityComponent data)
    {
        this.data = data;
        updateManager.UpdateMeWhenThisIsDirty(this, data);
        updateManager.MarkDirty(this);
    }

    // A clone starts with the node of its original.
    public virtual LinkedListNode<IAmDirty> DirtyNode => dirtyNode?.Value == this ? dirtyNode : dirtyNode = new(this);

    public virtual void DirtyUpdate() { }

    /// <summary>Follows the entity no longer.</summary>
    public virtual void Uninitialize() => updateManager.DontUpdateMeWhenThisIsDirty(this, data);
}
