using Vesk.utils;

namespace zyv.core.data;

/// <summary>A part of a composition whose changes are polled. Unlike a <see cref="VersionedModel"/> it counts each change at once.</summary>
public abstract class VersionedDataComponent(ulong version = 1) : DataComponent, IVersionedModel
{
    public virtual ulong Version => version;

    protected void markDirty() => version++;
}
