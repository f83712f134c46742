using marro;
using marro.drisk;
using Stage;
using zyv.core;

namespace obel.drisk;

/// <summary>Leads the root along the scene's <see cref="WaypointPath"/> between the move's two piles. Without such a route it does nothing.</summary>
public class WaypointRootModule() : ObelRootModule(CoreExecutionLayers.RawTransform), IConfigurableRootModule
{
    /// <summary>For the clip: the share of the route's length that lies behind, from 0 to 1.</summary>
    [Authored]
    public float pathPosition;

    private readonly List<(float Share, Transform Place)> waypoints = [];

    public void Configure(MoveContext context)
    {
        var route = Finder.FindOrThrow<WaypointPathProvider>().GetPathForContext(context.start, context.dest);
        var distances = new float[route.Count];
        for (var i = 1; i < route.Count; i++)
            distances[i] = distances[i - 1] + Vector3.Distance(route[i - 1].Position, route[i].Position);

        waypoints.Clear();
        waypoints.AddRange(route.Select((place, i) => (Scalar.Progress(0, distances[^1], distances[i]), place)));
    }

    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config)
    {
        if (waypoints.Count < 2)
            return;

        var next = 1;
        while (next < waypoints.Count - 1 && pathPosition >= waypoints[next].Share)
            next++;
        var (from, to) = (waypoints[next - 1], waypoints[next]);
        root.Transform.Position = Vector3.Lerp(from.Place.Position, to.Place.Position, Scalar.Progress(from.Share, to.Share, pathPosition));
    }
}
