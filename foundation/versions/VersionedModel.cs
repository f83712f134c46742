namespace Vesk.utils;

/// <summary>
/// Base of models that views poll. However many changes lie between two reads of <see cref="Version"/>, they count as one.
/// </summary>
/// <remarks>Reading the version writes it: a model shared between threads needs its owner's lock around the read too.</remarks>
public abstract class VersionedModel : IVersionedModel
{
    private ulong version = 1;
    private bool dirty;

    public virtual ulong Version
    {
        get
        {
            if (dirty)
            {
                dirty = false;
                version++;
            }
            return version;
        }
    }

    protected void markDirty() => dirty = true;
}
