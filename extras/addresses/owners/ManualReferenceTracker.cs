namespace zyv.core.loader.caching;

/// <summary>Lets an owner give its assets back while it lives on.</summary>
public sealed class ManualReferenceTracker(IReferenceTracker wrappedTracker) : KillableTracker
{
    private bool manuallyDropped;

    public override string GetSourceName() => $"M-{wrappedTracker.GetSourceName()}";

    public override bool StillAlive() => base.StillAlive() && !manuallyDropped && wrappedTracker.StillAlive();

    public void DropReference() => manuallyDropped = true;
}
