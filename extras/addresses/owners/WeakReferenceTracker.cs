namespace zyv.core.loader.caching;

/// <summary>Holds assets until nobody has the owner any more, and the garbage collector has noticed.</summary>
public sealed class WeakReferenceTracker(object? context) : KillableTracker
{
    private readonly WeakReference contextReference = new(context);
    private readonly string sourceName = context?.ToString() ?? "";

    public override string GetSourceName() => $"W-{sourceName}";

    public override bool StillAlive() => base.StillAlive() && contextReference.IsAlive;
}
