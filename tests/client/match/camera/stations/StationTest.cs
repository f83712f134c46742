/*
 * Builds the scene shared by the camera station tests and offers helpers to add stations, drag and
 * look up what the camera sees. The scene is made anew before each test, but no frame has run by
 * then, so a test can change the manager's settings first and call Open when it is ready.
 * Positions are judged by where screen rays meet the table plane.
 */
using System.Collections;
using marro;
using Stage;
using zyv.core;

namespace Tests.match.camera;

/// <summary>A table in the plane y = 0, 60 units square, and a camera that looks at its middle from 10 above and 10 before it.</summary>
public abstract class StationTest : ClientTest
{
    /// <summary>
    /// As high as it is far back, so a tilt of 45 degrees looks exactly at the origin.
    /// </summary>
    protected static readonly Vector3 Home = new(0, 10, -10);

    protected EnvironmentCameraManager Manager { get; private set; } = null!;

    protected SceneObject Services { get; private set; } = null!;

    protected Transform Table => Manager.environmentContainer;

    protected Vector3 Place => Manager.CamT.Position;

    protected Vector3 LookedAt => PointUnder(Host.ScreenSize / 2);

    [SetUp]
    public void BuildTable()
    {
        // Centred on the origin, so its edges lie at 30 and -30; the same collider serves as the
        // camera's box.
        var table = new SceneObject("Table") { new BoxCollider { Size = new Vector3(60, 1, 60) } }.EnterScene();
        var home = Station("home", Home);
        // Other stations made by the Station helper leave this unset, and tests rely on that for
        // places where the player has no control.
        home.CanDrag = true;
        Manager = new EnvironmentCameraManager
        {
            cam = new SceneObject("Camera", Camera.MainTag).EnterScene().Add<Camera>(),
            startingLocation = home.transform,
            startingPosition = home,
            environmentContainer = table.transform,
            environmentDrag = table.transform,
            cameraBox = table.Get<BoxCollider>(),
            ZoomMin = 20,
            ZoomMax = 5,
        };
        // The manager enters the scene last, with its references already filled in.
        Services = new SceneObject("Match", Finder.TAG) { new UpdateManager(), Manager }.EnterScene();
    }

    /// <summary>Until the first frame a test may still change the scene.</summary>
    protected void Open()
    {
        // One frame lets the opening transition begin; without it the wait could find none running
        // and end too early.
        Host.RunFrames();
        Host.RunUntil(() => !Manager.isTransitioning);
    }

    /// <summary>It looks down at 45 degrees.</summary>
    protected static EnvironmentCameraPosition Station(string id, Vector3 place) =>
        new SceneObject(id) { new Transform { LocalPosition = place, LocalEuler = new Vector3(45, 0, 0) } }.EnterScene()
            .Add(new EnvironmentCameraPosition { positionID = id });

    protected EnvironmentCameraPosition AddStation(string id, Vector3 place)
    {
        // Appended at the end, which matters when ids repeat, since the last station of an id
        // wins.
        Manager.positions.Add(Station(id, place));
        return Manager.positions[^1];
    }

    protected void Finish(IEnumerator? move)
    {
        var routine = Manager.StartRoutine(move!);
        Host.RunUntil(() => routine.IsDone);
    }

    /// <summary>
    /// Throws if the ray misses the plane, for example when the camera looks above the horizon.
    /// </summary>
    protected Vector3 PointUnder(Vector2 screenPoint) => new Plane(Vector3.Up, 0).PointHitBy(Manager.cam.ScreenToRay(screenPoint))!.Value;

    /// <summary>From the middle of the screen, in one step.</summary>
    protected void Drag(float x, float y)
    {
        // No frame runs between these calls, so the camera's place right afterwards is that of the
        // drag alone, before any glide.
        Manager.StartDrag(Host.ScreenSize / 2);
        Manager.OnDrag(Host.ScreenSize / 2 + new Vector2(x, y));
        Manager.EndDrag();
    }
}
