/*
 * Checks that a resting mouse causes no work while the scene is still, yet meets what changes
 * below it within a frame or two. A test builds its scene, calls Rest to put the mouse on Middle
 * and let frames pass, then changes something without moving the mouse and reads what followed.
 * The ways to lose a target are kept by name in two dictionaries, whose keys PanelChanges and
 * CardChanges hand to the tests, so a new entry is a new case.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;

namespace Tests;

/// <summary>The mouse rests in the middle of the screen, over things that can't be seen: no change of theirs asks for a picture.</summary>
public class StillnessTests : InterfaceTest
{
    private static readonly Vector2 Middle = At(400, 300);

    /// <summary>
    /// Each change must by itself take the panel from under the mouse. The panel covers 310 to 410
    /// by 210 to 310, so Middle is 10 pixels from two of its edges and shrinking is enough.
    /// </summary>
    private static readonly Dictionary<string, Action<SceneObject>> WaysToLoseThePanel = new()
    {
        ["moved"] = panel => panel.transform.LocalPosition += new Vector3(300, 0, 0),
        ["scaled"] = panel => panel.transform.LocalScale = Vector3.One / 10,
        ["shrunk"] = panel => ((RectangleTransform)panel.transform).SizeDelta = new Vector2(10, 10),
        ["put behind"] = panel => panel.transform.MoveFirst(),
        ["taken off the canvas"] = panel => panel.transform.SetParent(null),
        ["disabled"] = panel => panel.Get<HitArea>()!.enabled = false,
        ["destroyed"] = panel => panel.Destroy(),
        ["lets rays through"] = panel => panel.Get<HitArea>()!.BlocksRays = false,
        ["its group lets rays through"] = panel => panel.Get<CanvasGroup>()!.BlocksRays = false,
        ["on the ignored layer"] = panel => panel.Layer = Layers.IgnoredByPointers,
        ["below a disabled canvas"] = panel => panel.Add(new Canvas { enabled = false }),
    };

    private static readonly Dictionary<string, Action<BoxCollider, Camera>> WaysToLoseTheCard = new()
    {
        ["box moved"] = (box, _) => box.Centre = new Vector3(5, 0, 0),
        ["box shrunk"] = (box, _) => box.Size = Vector3.One / 10,
        ["camera moved"] = (_, camera) => camera.transform.Position += new Vector3(5, 0, 0),
        ["camera blind"] = (_, camera) => camera.CullingMask = 0,
        ["caster blind"] = (_, camera) => camera.Get<ColliderRayCaster>()!.LayerMask = 0,
    };

    [Test]
    public void A_resting_mouse_casts_no_ray_until_the_player_does_something([Values] bool isPress)
    {
        var counter = new CountingCaster();
        Screen.Add(counter);
        Rest();
        // The move in Rest casts rays of its own, so the count starts after it.
        counter.Casts = 0;
        Host.RunFrames(10);
        Assert.That(counter.Casts, Is.Zero);

        if (isPress)
            Host.HoldMouse();
        else
            Host.MoveMouse(Middle + Vector2.One);
        Assert.That(counter.Casts, Is.Positive);
    }

    [Test]
    public void It_leaves_and_enters_panels_that_change_below_it([ValueSource(nameof(PanelChanges))] string change)
    {
        // Alpha 0 keeps the panels out of the picture, while the mouse still finds them.
        var hidden = new SceneObject("hidden") { Place.Fill(), new CanvasGroup { Alpha = 0 } };
        Screen.Add(hidden);
        Add("back", Place.Fill(), new Ear(Happened), hidden);
        var panel = Add("panel", Place.TopLeft(310, 210, 100, 100), new Ear(Happened), hidden).gameObject;
        // One of the changes looks for a group on the panel itself and needs this one.
        panel.Add(new CanvasGroup());
        Rest();
        Assert.That(TakeHappened(), Is.EqualTo("panel enter"));

        WaysToLoseThePanel[change](panel);
        Host.RunFrames(2);
        // Only the end is compared, so what the panel hears before it is left open.
        Assert.That(TakeHappened(), Does.EndWith("back enter"));
    }

    [Test]
    public void It_leaves_a_collider_that_is_there_no_more([ValueSource(nameof(CardChanges))] string change)
    {
        var (box, camera) = (new BoxCollider(), new Camera());
        // With the camera 0.3 aside, its middle ray meets the full box, which reaches 0.5 from its
        // centre, but misses the shrunk one, which reaches 0.05.
        new SceneObject("Camera") { new Transform { LocalPosition = new Vector3(0.3f, 0, -10) }, camera, new ColliderRayCaster() }.EnterScene();
        new SceneObject("card") { box, new Ear(Happened) }.EnterScene();
        Rest();

        WaysToLoseTheCard[change](box, camera);
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("card enter, card exit"));
    }

    [Test]
    public void It_enters_and_clicks_what_is_switched_on_below_it()
    {
        var area = Add("panel", Place.Fill(), new Ear(Happened)).Get<HitArea>()!;
        Screen.Add(new CanvasGroup { Alpha = 0 });
        // Switched off before the mouse comes to rest, so the enter below can't be due to a move.
        area.enabled = false;
        Rest();

        area.enabled = true;
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("panel enter"));
        Host.HoldMouse();
        Host.ReleaseMouse();
        Assert.That(TakeHappened(), Is.EqualTo("panel down, panel up, panel click"));
    }

    [Test]
    public void A_resting_canvas_follows_the_density_of_the_screen()
    {
        var canvas = Screen.Get<Canvas>()!;
        (canvas.ReferenceSize, canvas.SmallestTextSize) = (new Vector2(800, 600), 13);
        Rest();

        Host.Screen.Dpi *= 2;
        Host.RunFrames(1);
        // Twice the density turns 13 into 26, with no change to the canvas itself.
        Assert.That(canvas.SmallestLetters, Is.EqualTo(26));
    }

    private static IEnumerable<string> PanelChanges() => WaysToLoseThePanel.Keys;

    private static IEnumerable<string> CardChanges() => WaysToLoseTheCard.Keys;

    private void Rest()
    {
        Host.MoveMouse(Middle);
        Host.RunFrames(5);
    }

    private sealed class CountingCaster : RayCaster
    {
        public int Casts { get; set; }

        /// <summary>
        /// Adds no hit, so counting doesn't change what the mouse finds.
        /// </summary>
        public override void Cast(Vector2 screenPoint, List<PointerHit> hits) => Casts++;
    }
}
