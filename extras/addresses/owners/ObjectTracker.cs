using Stage;

namespace zyv.core.loader.caching;

/// <summary>Holds assets until a scene object or an asset is destroyed.</summary>
public class ObjectTracker(LiveObject obj) : KillableTracker
{
    private string sourceName = obj.Name;

    public override string GetSourceName() => $"O-{LatestName()}";

    public override bool StillAlive() => base.StillAlive() && obj.IsLive();

    private protected string LatestName() => sourceName = obj.IsLive() ? obj.Name : sourceName;
}

/// <summary>Holds assets until a component is destroyed.</summary>
public sealed class ComponentTracker(Component component) : ObjectTracker(component)
{
    public override string GetSourceName() => $"C-{LatestName()}";
}
