using Stage;
using zyv.core;

namespace marro;

/// <summary>A route through the scene between two views, which effect rigs can follow in either direction.</summary>
public sealed class WaypointPath : Component, IOnStarted, IOnDestroyed
{
    [Authored]
    public EntityView? StartPoint;

    [Authored]
    public EntityView? EndPoint;

    [Authored]
    public List<Transform> waypoints = [];

    /// <summary>A note for authoring tools.</summary>
    [Authored]
    public Colour color = new(0, 1, 0);

    private readonly List<Transform> reversedWaypoints = [];
    private WaypointPathProvider? waypointProvider;

    public IReadOnlyList<Transform> Forward => waypoints;

    /// <summary>Empty until it has started.</summary>
    public IReadOnlyList<Transform> Reverse => reversedWaypoints;

    void IOnStarted.OnStarted()
    {
        waypointProvider = Finder.FindOrThrow<WaypointPathProvider>();
        waypointProvider.Register(this);
        reversedWaypoints.AddRange(Enumerable.Reverse(waypoints));
    }

    void IOnDestroyed.OnDestroyed() => waypointProvider?.Unregister(this);
}
