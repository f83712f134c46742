/*
 * Plays a match table through simulated mouse, keys, gamepad and fingers, and checks where the
 * camera ends up. BuildTable sets up a camera, a CameraControlProvider with its bounds, the key
 * and drag handlers and a playmat before each test. The handlers pass their input on to the
 * provider, which moves the camera. Tests read the outcome from Way, the camera's shift from Home,
 * or from PointUnder, the table point beneath a screen position. Several run for seconds after the
 * input, so that the motion can die down first.
 */
using ravirorade.camera;
using ravirorade.match.behaviours;
using ravirorade.match.input;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using zyv.core;
using zyv.core.input.compositeModule.inputDetection;

namespace Tests.match.camera;

/// <summary>A playmat in the plane y = 0, and a camera halfway up its box that looks down on it at 60 degrees.</summary>
public sealed class CameraControlTests : ClientTest
{
    /// <summary>
    /// The height of 15 is midway between the box's limits of 5 and 25, which corresponds to a zoom
    /// of 0.5.
    /// </summary>
    private static readonly Vector3 Home = new(0, 15, -8);

    private CameraControlProvider control = null!;
    private PlaymatHotKeyMovementHandler keys = null!;
    private PlaymatDragHandler playmat = null!;

    private Vector2 Middle => Host.ScreenSize / 2;

    private Vector3 Way => control.CurrentPosition - Home;

    [SetUp]
    public void BuildTable()
    {
        var camera = new Camera();
        new SceneObject("Camera", Camera.MainTag)
        {
            // The camera enters the scene before the provider that targets it, and the two frames
            // at the end let the components start before a test acts.
            new Transform { LocalPosition = Home, LocalEuler = new Vector3(60, 0, 0) }, camera, new ColliderRayCaster(),
        }.EnterScene();
        control = new CameraControlProvider
        {
            targetCamera = camera,
            cameraBounds = Bounds.FromCorners(new Vector3(-20, 5, -20), new Vector3(20, 25, 20)),
            minCameraAngle = 30,
            maxCameraAngle = 90,
        };
        (keys, playmat) = (new(), new());
        new SceneObject("Match", Finder.TAG)
        {
            new EventSystem(), new PlainInputModule(), new TamsaInputDetector { axes = ["HorizontalR", "VerticalR"], GamepadInputEnabled = true },
            new ZOVEntitiesProvider(), new CameraLocationManager(), control, keys,
        }.EnterScene();
        new SceneObject("Playmat") { new BoxCollider { Size = new Vector3(200, 0, 200) }, new PlaymatPhysicsInput(), playmat }.EnterScene();
        Host.RunFrames(2);
    }

    [Test]
    public void A_drag_pulls_the_table_along_and_keeps_the_game_off_the_camera_for_a_moment()
    {
        var goal = Middle + new Vector2(300, 100);
        // The table point under the pointer at the start must be under it again at the end, which
        // holds only if the camera moves by distances on the table rather than by a fixed factor
        // per pixel.
        var held = PointUnder(Middle);

        Host.Drag(Middle, goal);
        Assert.That(control.AutoCameraMovementAllowed, Is.False);
        Host.RunSeconds(0.6f);

        Assert.That(PointUnder(goal), Close.To(held));
        Assert.That(control.AutoCameraMovementAllowed);
    }

    /// <summary>
    /// Each case after the first takes away one condition of a fling: speed at release, a drag that
    /// was not abandoned, and no second finger on the screen.
    /// </summary>
    [TestCase(20, false, false, true)]
    [TestCase(0, false, false, false)]
    [TestCase(20, true, false, false)]
    [TestCase(20, false, true, false)]
    public void Only_a_drag_that_one_pointer_lets_go_of_in_mid_move_flings_the_camera(float speed, bool isAbandoned, bool twoFingers, bool flings)
    {
        if (twoFingers)
            PutFingers(2);

        playmat.StopDrag(new PointerEventData { Position = Middle, Delta = new Vector2(speed, 0), IsAbandoned = isAbandoned });
        Host.RunSeconds(4);

        // The table follows the pointer to the right, so the camera glides left. Without a fling
        // the shift is zero, and so is its normalized form.
        Assert.That(Way.Normalized, Close.To(flings ? Vector3.Left : Vector3.Zero));
        Assert.That(control.AutoCameraMovementAllowed, "It has come to rest.");
    }

    [Test]
    public void A_pan_stops_at_the_box_and_one_into_the_sky_moves_nothing()
    {
        var table = new Plane(Vector3.Up, 0);

        // A ray through a point that high passes above the horizon and never meets the table, so
        // there is no distance to pan by.
        control.TranslateScreenDelta(new Vector3(Middle), new Vector3(Middle.X, 90_000, 0), table);
        Assert.That(Way, Close.To(Vector3.Zero));

        // Dragging far to the left would carry the camera far to the right; it stops at the box's
        // limit of x = 20, without sliding along z.
        control.TranslateScreenDelta(new Vector3(Middle), new Vector3(-90_000, Middle.Y, 0), table);
        Assert.That(Way, Close.To(20, 0, 0));
    }

    /// <summary>
    /// Opposite keys do not cancel each other: W wins over S, and A over D.
    /// </summary>
    [TestCase("W", 0, 1)]
    [TestCase("S", 0, -1)]
    [TestCase("W S", 0, 1)]
    [TestCase("D", 1, 0)]
    [TestCase("A D", -1, 0)]
    public void Keys_pan_until_a_little_after_they_are_released(string held, int x, int z)
    {
        Key[] pressed = [.. held.Split(' ').Select(Enum.Parse<Key>)];
        Host.Hold(pressed);
        Host.RunSeconds(1);
        Host.Release(pressed);
        Host.RunSeconds(4);

        // Off the middle of the screen, a step up also drifts a little to the side.
        Assert.That((MathF.Round(Way.Normalized.X), MathF.Round(Way.Normalized.Z)), Is.EqualTo(((float)x, (float)z)));
        Assert.That(Way.Length, Is.LessThan(5), "at no more than 4.5 pixels a frame");
        Assert.That(control.AutoCameraMovementAllowed, "It has come to rest.");
    }

    [Test]
    public void Stick_and_keys_are_off_while_a_screen_disables_them()
    {
        var dialog = new SceneObject("Dialog").EnterScene();
        keys.RegisterDisabler(dialog);
        // Registering the same screen twice must count once, so the single removal below is enough
        // to turn input on again.
        keys.RegisterDisabler(dialog);
        Host.Push(GamepadAxis.HorizontalRight, 1);
        keys.Event_MoveCameraOnGamepadInput();
        Host.Press(Key.W);

        keys.UnregisterDisabler(dialog);
        Host.RunFrames(2);
        // The stick event and key press made while disabled must not be caught up on afterwards;
        // the stick takes effect only with a new event.
        Assert.That(Way, Is.EqualTo(Vector3.Zero));

        keys.Event_MoveCameraOnGamepadInput();
        Host.RunFrames(2);
        Assert.That(Way.Normalized, Close.To(Vector3.Right));
    }

    /// <summary>
    /// The fingers start 200 pixels apart. Spreading them by 400 zooms in to the lowest height and
    /// flattest tilt; closing them to 10 apart zooms out to the highest and steepest. With three
    /// fingers the view keeps its initial zoom of 0.5, height of 15 and tilt of 60.
    /// </summary>
    [TestCase(2, 400, 0, 5, 30)]
    [TestCase(2, -190, 1, 25, 90)]
    [TestCase(3, 400, 0.5f, 15, 60)]
    public void Exactly_two_fingers_zoom_and_tilt_about_the_middle_of_the_view(int fingers, float spread, float zoom, float height, float tilt)
    {
        // Large enough for both two-finger cases to run to the end of the zoom range.
        control.pinchZoomAdjust = 100;
        var pivot = PointUnder(Middle);
        PutFingers(fingers);

        Host.MoveFinger(Middle + new Vector2(200 + spread, 0), finger: 1);
        Host.LiftFinger(Middle + new Vector2(200 + spread, 0), finger: 1);
        Host.RunSeconds(4);

        Assert.That(control.ZoomPercent, Is.EqualTo(zoom).Within(0.001));
        Assert.That(control.CurrentPosition.Y, Is.EqualTo(height).Within(0.01));
        Assert.That(Quaternion.AngleBetween(control.targetCamera.transform.Rotation, Quaternion.FromEuler(tilt, 0, 0)), Is.LessThan(0.1));
        // The table point in the middle of the view stays there although height and tilt both
        // change.
        Assert.That(Vector3.Distance(PointUnder(Middle), pivot), Is.LessThan(0.05));
    }

    /// <summary>
    /// The fingers close from 200 to 100 pixels apart. From height 15, zoom 0.5, a dpi of 0 adds
    /// 0.1094, twice the 0.0547 added at 144. Height 24 is zoom 0.95, and there even the tiny pinch
    /// that 100 pixels make at 7200 dpi goes all the way to 1.
    /// </summary>
    [TestCase(15, 0, 0.6094f)]
    [TestCase(15, 144, 0.5547f)]
    [TestCase(24, 7200, 1)]
    public void A_pinch_counts_by_the_size_of_the_screen_and_goes_all_the_way_near_the_top(float height, float dpi, float zoom)
    {
        Host.Screen.Dpi = dpi;
        control.pinchZoomAdjust = 7 / 3f;
        control.RecalculateZoomVars(new Vector3(0, height, 0), Quaternion.Identity);
        PutFingers(2);

        Host.MoveFinger(Middle + new Vector2(100, 0), finger: 1);
        Host.LiftFinger(Middle + new Vector2(100, 0), finger: 1);
        Host.RunSeconds(4);

        Assert.That(control.ZoomPercent, Is.EqualTo(zoom).Within(0.001));
    }

    [Test]
    public void Without_a_provider_both_handlers_say_so_once_and_do_nothing()
    {
        control.DestroyNow();
        playmat.DestroyNow();
        // Both handlers are added anew while no provider exists, so each has to cope with its
        // absence from the start.
        Scenes.FindAt("Playmat")!.Add<PlaymatDragHandler>().gameObject.Add<PlaymatHotKeyMovementHandler>();

        Host.Hold(Key.W);
        Host.Drag(Middle, Middle * 1.5f);

        // Exceptions are counted along with the two expected messages, so a handler that fails, or
        // complains again on later input, breaks the count.
        Assert.That(Logged.Where(line => line.Contains("Missing CameraControlProvider") || line.Contains("Exception")).ToList(), Has.Count.EqualTo(2));
        Assert.That(Camera.Main!.transform.Position, Is.EqualTo(Home));
    }

    /// <summary>
    /// Finger 0 rests on the middle and the others follow to its right, 200 pixels apart. The pinch
    /// tests rely on finger 1 being at 200.
    /// </summary>
    private void PutFingers(int count)
    {
        for (var finger = 0; finger < count; finger++)
            Host.PutFinger(Middle + new Vector2(200 * finger, 0), finger);
    }

    /// <summary>
    /// The ray must meet the plane y = 0; for a screen point above the horizon there is no hit, and
    /// taking its value throws.
    /// </summary>
    private Vector3 PointUnder(Vector2 screenPoint) => new Plane(Vector3.Up, 0).PointHitBy(control.targetCamera.ScreenToRay(screenPoint))!.Value;
}
