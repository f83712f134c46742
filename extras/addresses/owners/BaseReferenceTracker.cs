namespace zyv.core.loader.caching;

/// <summary>An owner that lives until it is killed.</summary>
public sealed class BaseReferenceTracker(string sourceName) : KillableTracker
{
    public override string GetSourceName() => $"B-{sourceName}";
}
