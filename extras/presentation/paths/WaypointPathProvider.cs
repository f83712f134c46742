using Stage;

namespace marro;

/// <summary>The service that knows the scene's <see cref="WaypointPath"/>s.</summary>
public sealed class WaypointPathProvider : Component
{
    private readonly List<WaypointPath> paths = [];

    public void Register(WaypointPath path)
    {
        if (!paths.Contains(path))
            paths.Add(path);
    }

    public void Unregister(WaypointPath path) => paths.Remove(path);

    /// <summary>The earliest route that joins the two, in this direction; empty if there is none.</summary>
    public IReadOnlyList<Transform> GetPathForContext(EntityView? start, EntityView? end)
    {
        foreach (var path in paths)
        {
            if (path.StartPoint == start && path.EndPoint == end)
                return path.Forward;
            if (path.StartPoint == end && path.EndPoint == start)
                return path.Reverse;
        }
        return [];
    }
}
