/*
 * Checks how canvases are sized, projected, painted and redrawn. Some tests compare coordinates,
 * some read pixels from a picture of the whole screen, and the rest ask Redraw whether a change
 * calls for a new picture. The redraw tests start from RestingLabel, which draws once and takes
 * the pending request, so that what is requested afterwards comes from the change under test.
 */
using SkiaSharp;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.UI;

namespace Tests;

public sealed class CanvasTests : StageTest
{
    private static readonly Vector2 Reference = new(1280, 800);

    /// <summary>
    /// The screen is 3200 by 1600, so the ratios to the reference are 2.5 across and 2 down. Fit
    /// takes the smaller, 3200 / 2 by 1600 / 2 = 1600 by 800; Cover takes the larger, which gives
    /// 1280 by 640. Width and Height each keep to their own axis.
    /// </summary>
    [TestCase(CanvasScaling.Fit, 1600, 800)]
    [TestCase(CanvasScaling.Cover, 1280, 640)]
    [TestCase(CanvasScaling.Width, 1280, 640)]
    [TestCase(CanvasScaling.Height, 1600, 800)]
    public void A_root_follows_the_screen_by_its_scaling_rule(CanvasScaling scaling, float width, float height)
    {
        var canvas = new SceneObject().EnterScene().Add(new Canvas { ReferenceSize = Reference, Scaling = scaling });

        Host.Screen.Resize(3200, 1600, fullScreen: false);
        Host.RunFrames();

        Assert.That(canvas.Rectangle.Size, Is.EqualTo(new Vector2(width, height)));
        Assert.That(canvas.Rectangle.ScreenArea, Is.EqualTo(new Rect(0, 0, 3200, 1600)));
    }

    [TestCase(CanvasMode.Camera, false)]
    [TestCase(CanvasMode.Camera, true)]
    [TestCase(CanvasMode.World, false)]
    public void World_and_screen_agree_under_a_tilted_camera(CanvasMode mode, bool isOrthographic)
    {
        // The sign is turned and moved off the plane of its canvas, so a mapping that treated
        // parts as flat would miss. The camera's own projection serves as the measure for
        // LocalToScreen, and TryScreenToLocal must then lead back to the same local point.
        var camera = TiltedCamera();
        camera.IsOrthographic = isOrthographic;
        var sign = Place.Centre(2, 2, 1, 1);
        new SceneObject { new Canvas { Mode = mode, PlaneDistance = 5, ReferenceSize = Reference / 100 }, new SceneObject { sign } }.EnterScene();
        (sign.LocalEuler, sign.LocalPosition) = (new Vector3(0, 30, 10), sign.LocalPosition with { Z = 2 });

        var seen = camera.WorldToScreenPoint(sign.PointToWorld(new Vector3(1, -1, 0))).XY;

        Assert.That(Vector2.Distance(sign.LocalToScreen(new Vector2(1, -1)), seen), Is.LessThan(0.01));
        Assert.That(sign.TryScreenToLocal(seen, out var local) && Vector2.Distance(local, new Vector2(1, -1)) < 0.001);
    }

    /// <summary>
    /// The canvas plane stands 5 in front of the camera. The red card at 4 covers it and the one at
    /// 6 is hidden behind the blue panel, although both canvases fall in the same picture.
    /// </summary>
    [TestCase(4, "#ffff0000")]
    [TestCase(6, "#ff0000ff")]
    public void What_is_nearer_than_its_plane_covers_a_cameras_canvas(float distance, string expected)
    {
        var camera = TiltedCamera();
        new SceneObject { new Canvas { Mode = CanvasMode.Camera, PlaneDistance = 5 }, new Panel(Colour.Blue) }.EnterScene();
        // The card is put on the camera's axis and turned like it, so it faces the camera in spite
        // of the tilt.
        var card = new SceneObject { new Canvas { Mode = CanvasMode.World }, new Panel(Colour.Red) }.EnterScene().transform;
        (card.Position, card.Rotation) = (camera.transform.PointToWorld(Vector3.Forward * distance), camera.transform.Rotation);
        ((RectangleTransform)card).Size = Vector2.One;

        Assert.That(PixelAt(640, 400), Is.EqualTo(expected));
    }

    [Test]
    public void Masks_cut_off_and_groups_fade_but_a_lifted_part_leaves_only_the_mask()
    {
        new SceneObject
        {
            new Canvas(), new Panel(Colour.Black),
            new SceneObject
            {
                Place.TopLeft(0, 0, 100, 100), new Mask(), new CanvasGroup { Alpha = 0.6f },
                new SceneObject { Place.TopLeft(0, 0, 200, 50), new Panel(Colour.Red) },
                new SceneObject { Place.TopLeft(0, 50, 200, 50), new Canvas { OverridesSorting = true, SortingOrder = 1 }, new Panel(Colour.Blue) },
            },
            new SceneObject { Place.TopLeft(120, 50, 80, 50), new Panel(Colour.Black) },
        }.EnterScene();

        // Alpha 0.6 of 255 is 153, or 99 in hex. Red shows at x 50 and is cut at x 150, since the
        // mask ends at 100. Blue passes the mask at x 150 and, by its sorting order, lies over the
        // later black panel, but it still has the group's 0.6.
        Assert.That((PixelAt(50, 25), PixelAt(150, 25), PixelAt(150, 75)), Is.EqualTo(("#ff990000", "#ff000000", "#ff000099")));
    }

    [Test]
    public void What_is_scrolled_out_is_not_painted_and_a_failing_graphic_stops_no_other()
    {
        var content = Place.AlongTop(1000);
        var rows = Enumerable.Range(0, 10).Select(row => new SceneObject($"{row}") { Place.AlongTop(100, row * 100), new Failing(Happened) });
        new SceneObject { new Canvas(), new SceneObject { Place.Centre(200, 150), new Mask(), new SceneObject { content, rows } } }.EnterScene();

        // The mask is 150 high and rows are 100 apart, so content from 420 to 570 is in view: row
        // 4 (400 to 500) and row 5 (500 to 600).
        content.AnchoredPosition = new Vector2(0, 420);
        Host.TakePicture();

        Assert.That(TakeHappened(), Is.EqualTo("4, 5"));
        // Row 5 was reached although row 4 threw, and each failure was logged.
        Assert.That(Logged.Count(), Is.EqualTo(2));
    }

    private static IEnumerable<TestCaseData> Changes()
    {
        // "Same values" repeats what RestingLabel has set up, the text Mira and the width 100, so
        // assigning alone must not count as a change.
        return
        [
            Case("nothing", label => { }, false),
            Case("same values", label => (label.Text, label.Colour, label.Rectangle.Width) = ("Mira", Colour.White, 100), false),
            Case("text", label => label.Text = "Corvin", true),
            Case("parent moved", label => label.transform.Parent!.LocalPosition += Vector3.Up, true),
            Case("resized", label => label.Rectangle.Width = 50, true),
            Case("hidden", label => label.gameObject.IsActive = false, true),
            Case("faded", label => label.GetAbove<CanvasGroup>()!.Alpha = 0.5f, true),
        ];

        // The display name replaces the arguments in the test's name, where a delegate would say
        // nothing.
        static TestCaseData Case(string name, Action<Label> change, bool isSeen) => new TestCaseData(change, isSeen).SetArgDisplayNames(name);
    }

    [TestCaseSource(nameof(Changes))]
    public void Only_a_change_asks_for_a_new_picture(Action<Label> change, bool isSeen)
    {
        var label = RestingLabel(alpha: 1);
        change(label);
        // A frame has to pass first, as the canvas may notice a change no sooner than that.
        Host.RunFrames();
        Assert.That(Redraw.IsRequested, Is.EqualTo(isSeen));
    }

    [Test]
    public void What_changes_in_a_transparent_group_asks_for_no_picture()
    {
        var label = RestingLabel(alpha: 0);
        (label.Text, label.Rectangle.Width, label.Rectangle.AnchoredPosition) = ("Corvin", 50, Vector2.One);
        Host.RunFrames();
        Assert.That(Redraw.IsRequested, Is.False);
    }

    [Test]
    public void What_an_animator_has_faded_in_asks_for_a_picture_when_it_goes([Values] bool isDestroyed)
    {
        var group = RestingLabel(alpha: 0).GetAbove<CanvasGroup>()!.gameObject;
        group.Add(new Animator { Controller = AnimatorController.Playing(new Clip().At(0.1f).Alpha(1)) });
        Host.RunSeconds(1);
        // The clip reaches alpha 1 after 0.1 seconds, well within the second run. Requests made by
        // the fade itself are dropped here, so they can't pass for the one expected below.
        Redraw.TakeRequest();

        if (isDestroyed)
            group.DestroyNow();
        else
            group.IsActive = false;

        // No frame has run since, so the request must come from the removal itself. The group was
        // set up with alpha 0, and a check of that value instead of the animated one would wrongly
        // find nothing to redraw.
        Assert.That(Redraw.IsRequested);
    }

    private Label RestingLabel(float alpha)
    {
        TiltedCamera();
        var label = new Label("Mira");
        new SceneObject
        {
            new Canvas { Mode = CanvasMode.Camera },
            new SceneObject { Place.Fill(), new CanvasGroup { Alpha = alpha }, new SceneObject { Place.TopLeft(0, 0, 100, 30), label } },
        }.EnterScene();
        // The order matters: the picture settles the new scene, and taking the request afterwards
        // leaves none pending.
        Host.TakePicture();
        Redraw.TakeRequest();
        return label;
    }

    private static Camera TiltedCamera() =>
        new SceneObject(tag: Camera.MainTag) { new Transform { LocalPosition = new Vector3(1, 5, -9), LocalEuler = new Vector3(31, -7, 3) } }
            .EnterScene().Add<Camera>();

    /// <summary>
    /// Takes a fresh picture at each call; y counts from the top here.
    /// </summary>
    private string PixelAt(int x, int y)
    {
        using var picture = SKBitmap.Decode(Host.TakePicture());
        return picture.GetPixel(x, y).ToString();
    }

    /// <summary>
    /// Notes its name before it throws, and leaves the pushed group open, so the painter has to
    /// recover from that before the next graphic.
    /// </summary>
    private sealed class Failing(List<string> happened) : Graphic
    {
        protected internal override void Paint(Painter painter)
        {
            happened.Add(Name);
            painter.PushGroup(0.5f);
            throw new InvalidOperationException("no paint");
        }
    }
}
