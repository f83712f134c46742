using System.Collections;
using ravirorade.camera;
using Stage;
using Stage.Animation;
using zyv.core;

namespace marro;

/// <summary>
/// Moves the table's camera between stations. One of them, the drag position, is the player's to move. It does nothing in a frame in
/// which the camera rests. Its enumerators do nothing until they are stepped, and end early if another move takes over.
/// </summary>
public sealed partial class EnvironmentCameraManager : BaseCameraManager, IOnStarted
{
    /// <summary>The id that the starting station gets as the drag position.</summary>
    public const string DragID = "EnvDrag";

    /// <summary>Otherwise the scene's owner calls <see cref="Init"/>.</summary>
    [Authored]
    public bool InitializeOnStart = true;

    [Authored]
    public Camera cam = null!;

    /// <summary>What is moved, if that is a rig above the camera.</summary>
    [Authored]
    public Transform? camT;

    /// <summary>From where the camera sets out for <see cref="startingPosition"/>.</summary>
    [Authored]
    public Transform startingLocation = null!;

    /// <summary>Becomes the drag position.</summary>
    [Authored]
    public EnvironmentCameraPosition startingPosition = null!;

    /// <summary>The stations that can be asked for by id. Of two with one id, the later counts.</summary>
    [Authored]
    public List<EnvironmentCameraPosition> positions = [];

    /// <summary>The table's plane goes through it, across its up axis.</summary>
    [Authored]
    public Transform environmentContainer = null!;

    /// <summary>In degrees, for stations that name none.</summary>
    [Authored]
    public float defaultFOV = 15;

    private readonly LocalDataManager<string, EnvironmentCameraPosition> positionsMap = new();
    private readonly List<Tween> runningTweens = [];
    private EnvironmentCameraPosition? envDragPosition;
    private Routine? currentTransition;
    private UpdateManager um = null!;
    private Plane envPlane;
    private Vector3 look;

    public Transform CamT => camT.OrNone() ?? cam.transform;

    /// <summary>Where the camera is, or is going. None before <see cref="Init"/>.</summary>
    public EnvironmentCameraPosition? currentPosition { get; private set; }

    public bool isTransitioning => currentTransition is not null;

    void IOnStarted.OnStarted()
    {
        if (InitializeOnStart)
            Init();
    }

    public void Init()
    {
        um = Finder.FindOrThrow<UpdateManager>();
        positionsMap.Ingest(positions);
        envPlane = new Plane(environmentContainer.Up, environmentContainer.Position);

        currentPosition = envDragPosition = startingPosition;
        startingPosition.positionID = DragID;
        positionsMap.Ingest(startingPosition);

        (CamT.LocalScale, CamT.Position, CamT.Rotation) = (startingLocation.LocalScale, startingLocation.Position, startingLocation.Rotation);
        cam.FieldOfView = defaultFOV;
        FitBoxToPlatform();
        StartRoutine(TransitionTo(startingPosition));
        currentZoom = GetDistanceFromEnvironmentPlane();
    }

    /// <summary>Whether the drag position is the current station.</summary>
    public bool CanTransition() => currentPosition is not null && currentPosition == envDragPosition;

    public IEnumerator TransitionTo(EnvironmentCameraPosition newPos)
    {
        if (newPos == envDragPosition && currentPosition is { canTransitionToEnvironment: true, transform.Position: var left })
            newPos.transform.Position = new Vector3(left.X, newPos.transform.Position.Y, left.Z);
        yield return GlideTo(newPos);
    }

    /// <summary>For an id that no station has, nothing changes.</summary>
    public IEnumerator TransitionTo(string destinationID)
    {
        if (positionsMap.TryGetValue(destinationID, out var station))
            yield return TransitionTo(station);
    }

    /// <summary>Gives the camera back to the player. None if it is at the drag position already.</summary>
    public IEnumerator? TransitionBackToEnvironment() => envDragPosition is null || CanTransition() ? null : TransitionTo(envDragPosition);

    /// <summary>Gives the camera back to the player, looking at what lies ahead of that station.</summary>
    public IEnumerator TransitionToEnvrionmentAt(string destinationID)
    {
        if (!positionsMap.TryGetValue(destinationID, out var station))
            yield break;
        currentPosition = envDragPosition;
        yield return TransitionEnvironmentTo(PlanePointAheadOf(station.transform));
    }

    /// <summary>Pans to a point at the same height and slant, but only while the camera is the player's to move.</summary>
    public IEnumerator TransitionEnvironmentTo(Vector3 positionToLookAt)
    {
        if (!CanTransition() || !dragEnabled)
            yield break;

        var station = envDragPosition!.transform;
        station.Position = Meeting(new Ray(positionToLookAt, -station.Forward), new Plane(Vector3.Up, station.Position));
        yield return GlideTo(envDragPosition);
    }

    public void CutTo(EnvironmentCameraPosition pos)
    {
        StopMoving();
        currentPosition = pos;
        cam.FieldOfView = FieldOfViewAt(pos);
        CamT.Position = pos.transform.Position;
        if (pos.lookAt.IsLive())
            CamT.Face(pos.lookAt.Position);
        else
            CamT.Rotation = pos.transform.Rotation;
    }

    /// <summary>A copy beside the station, which can't be asked for by id.</summary>
    public EnvironmentCameraPosition Clone(EnvironmentCameraPosition station, Transform? newLookAt = null)
    {
        var copy = station.Copy(station.transform.Parent);
        copy.lookAt = newLookAt ?? copy.lookAt;
        return copy;
    }

    public void setLookAtPlanePoint(Transform source, Transform lookAt) => lookAt.Position = PlanePointAheadOf(source);

    /// <summary>Along the middle of the view. Negative if the table is behind the camera, 0 if it looks along the table.</summary>
    public float GetDistanceFromEnvironmentPlane()
    {
        envPlane.IsHitBy(cam.ViewportToRay(new Vector2(0.5f, 0.5f)), out var distance);
        return distance;
    }

    private IEnumerator GlideTo(EnvironmentCameraPosition station)
    {
        StopMoving();
        um.Add(this);
        currentPosition = station;

        // A routine of its own: the camera arrives even if whoever asked stops waiting.
        var transition = currentTransition = StartRoutine(MoveCamera(station));
        while (!transition.IsDone)
            yield return null;
    }

    private IEnumerator MoveCamera(EnvironmentCameraPosition station)
    {
        var seconds = station.transitionDuration;
        var lastLook = station.lookAt.OrNone()?.Position ?? PlanePointAheadOf(station.transform);
        look = PlanePointAheadOf(CamT);

        var travel = CamT.MoveTo(station.transform.Position, seconds).With(Easing.InOutCubic).Late().AfterEachStep(() => CamT.Face(look));
        runningTweens.Add(travel);
        runningTweens.Add(this.Tween(() => look, point => look = point, lastLook, seconds).With(Easing.InOutCubic));
        runningTweens.Add(cam.Tween(() => cam.FieldOfView, degrees => cam.FieldOfView = degrees, FieldOfViewAt(station), seconds));
        yield return travel;

        StopMoving();
        CamT.Face(lastLook);
        um.Add(this);
    }

    private void StopMoving()
    {
        currentTransition?.Stop();
        currentTransition = null;
        foreach (var tween in runningTweens)
            tween.Stop();
        runningTweens.Clear();
        StopGliding();
    }

    private float FieldOfViewAt(EnvironmentCameraPosition station) => station.fieldOfView > 0 ? station.fieldOfView : defaultFOV;

    private Vector3 PlanePointAheadOf(Transform viewer) => Meeting(new Ray(viewer.Position, viewer.Forward), envPlane);

    /// <summary>Also behind the ray's origin; the origin itself if the two never meet.</summary>
    private static Vector3 Meeting(Ray ray, Plane plane)
    {
        plane.IsHitBy(ray, out var distance);
        return ray.PointAt(distance);
    }
}
