using Stage;
using Vesk.utils;

namespace zyv.core.util;

/// <summary>Counts the changes among its object's own children, so that others needn't search the tree in every frame.</summary>
public class VersionedParentTransform : Component, IVersionedModel, IOnStarted, IOnChildrenChanged
{
    /// <summary>Whether the next one further up counts these changes too.</summary>
    [Authored]
    internal bool propagateUpHierarchy;

    private VersionedParentTransform? parent;
    private ulong version;

    public virtual ulong Version => version;

    public bool Initialized { get; private set; }

    public void OnStarted()
    {
        if (propagateUpHierarchy)
            parent = transform.Parent?.GetAbove<VersionedParentTransform>();
        if (version > 0)
            parent?.ChildrenChanged();
        Initialized = true;
    }

    public virtual void OnChildrenChanged() => ChildrenChanged();

    public void ChildrenChanged()
    {
        version++;
        parent.OrNone()?.ChildrenChanged();
    }
}
