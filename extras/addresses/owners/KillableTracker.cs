namespace zyv.core.loader.caching;

/// <summary>What all owners have in common: once killed, they stay dead.</summary>
public abstract class KillableTracker : IReferenceTracker
{
    private bool killed;

    public abstract string GetSourceName();

    public virtual bool StillAlive() => !killed;

    public virtual void Kill() => killed = true;
}
