/*
 * Checks in which order canvases and colliders are found under a point, and that the topmost one
 * receives the pointer. The setup aims a camera at a card, and AddCard puts further ones on the
 * same line of sight, so that only distance and sorting decide between them. HitsAt turns the hits
 * into a string, nearest first. Clicks and mouse events are followed through Happened instead.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;

namespace Tests;

/// <summary>A card lies on a table, in the middle of the view of a camera that looks down at it from 10 units away.</summary>
public class RayCasterTests : InterfaceTest
{
    private static readonly Vector2 Middle = At(400, 300);

    private Camera camera = null!;
    private SceneObject card = null!;

    [SetUp]
    public void AddTable()
    {
        camera = new Camera();
        new SceneObject("Camera", tag: Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, 8, -6) }, camera, new ColliderRayCaster() }.EnterScene();
        // From 8 up and 6 back the distance to the origin is 10 and the angle down about 53
        // degrees. This has to be set before a card is added, as AddCard uses the direction of the
        // camera.
        camera.transform.Rotation = Quaternion.FromEuler(53, 0, 0);
        card = AddCard("Card", distance: 10);
    }

    [Test]
    public void A_card_is_pressed_like_the_button_that_covers_half_of_it()
    {
        card.Add(new Ear(Happened));
        // The button begins at 400, the middle of the card, so 410 hits both and 390 only the
        // card.
        AddButton("Button", Place.TopLeft(400, 250, 100, 100));

        Host.Click(At(410, 300));
        Host.Click(At(390, 300));

        Assert.That(TakeHappened(), Is.EqualTo("Button, Card enter, Card down, Card up, Card click"));
        // Both are found at 410, yet the first click reached only the button.
        Assert.That(HitsAt(At(410, 300)), Is.EqualTo("Button Card"));
    }

    /// <summary>
    /// The card is 10 away and the far one 20. At 5 the hint lies before both, at 15 between them.
    /// A sorting order other than 0 outweighs the distance: 1 puts the hint before the card and -1
    /// behind everything.
    /// </summary>
    [TestCase(5, 0, "Overlay Hint Card Far")]
    [TestCase(15, 0, "Overlay Card Hint Far")]
    [TestCase(15, 1, "Overlay Hint Card Far")]
    [TestCase(5, -1, "Overlay Card Far Hint")]
    public void Canvases_and_colliders_are_one_list_in_the_order_of_painting(float planeDistance, int sortingOrder, string expected)
    {
        AddCard("Far", distance: 20);
        AddButton("Overlay", Place.Fill());
        new SceneObject("Hint")
        {
            new Canvas { Mode = CanvasMode.Camera, PlaneDistance = planeDistance, SortingOrder = sortingOrder }, new CanvasRayCaster(), new HitArea(),
        }.EnterScene();
        Host.RunFrames(1);

        Assert.That(HitsAt(Middle), Is.EqualTo(expected));
    }

    [Test]
    public void A_lifted_part_covers_what_comes_after_it_and_a_higher_overlay_covers_both()
    {
        // Later siblings are painted over earlier ones, so without its own canvas and order this
        // button would come after "Later".
        AddButton("Lifted", Place.Fill()).gameObject.Add(new Canvas { OverridesSorting = true, SortingOrder = 1 });
        AddButton("Later", Place.Fill());
        new SceneObject("Dialog") { new Canvas { SortingOrder = 2 }, new CanvasRayCaster(), new HitArea() }.EnterScene();
        // It has the highest order but no ray caster, so it must be missing from the hits.
        new SceneObject("Deaf") { new Canvas { SortingOrder = 3 }, new HitArea() }.EnterScene();

        Assert.That(HitsAt(Middle), Is.EqualTo("Dialog Lifted Later Card"));
    }

    [Test]
    public void Pointers_go_through_the_layer_that_ignores_them_and_find_nothing_without_a_ray_caster()
    {
        // It lies nearer than the card and would be hit first if its layer were not left out.
        AddCard("Glow", distance: 5).Layer = Layers.IgnoredByPointers;
        Assert.That(RayCasters.Topmost(Middle).Target, Is.SameAs(card));

        camera.Get<ColliderRayCaster>()!.enabled = false;
        Assert.That(HitsAt(Middle), Is.Empty);
    }

    [Test]
    public void Beside_a_collider_the_mouse_is_heard_directly_in_every_frame_of_a_press()
    {
        // Without this ray caster the event system no longer finds the card, so what is heard
        // below comes by the direct way.
        camera.Get<ColliderRayCaster>()!.DestroyNow();
        card.Add(new MouseEar(Happened));

        Host.MoveMouse(card);
        Host.HoldMouse();
        Host.RunFrames(1);
        // The pointer leaves the card with the button still down. The card keeps getting drags and
        // finally the release, because it was the one pressed.
        Host.MoveMouse(At(10, 10));
        Host.ReleaseMouse();
        Host.RunFrames(1);

        Assert.That(TakeHappened(), Is.EqualTo("Card enter, Card down, Card drag, Card exit, Card drag, Card up"));
    }

    /// <summary>
    /// Places the card on the line through the middle of the view, so cards at different distances
    /// cover one another there.
    /// </summary>
    private SceneObject AddCard(string name, float distance) => new SceneObject(name)
    {
        new Transform { LocalPosition = camera.transform.Position + camera.transform.Forward * distance },
        new BoxCollider { Size = new Vector3(2, 0.01f, 3) },
    }.EnterScene();

    /// <summary>
    /// The names keep the order of CastAll, topmost first.
    /// </summary>
    private static string HitsAt(Vector2 point)
    {
        var hits = new List<PointerHit>();
        RayCasters.CastAll(point, hits);
        return string.Join(' ', hits.Select(hit => hit.Target!.Name));
    }
}
