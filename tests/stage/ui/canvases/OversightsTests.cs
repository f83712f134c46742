/*
 * Checks the warnings given when a scene lacks a part that input or drawing needs. The tests
 * remove one component from a complete scene, click, and read the log, where a single message must
 * name the object and the reason. They also pin down when to keep quiet: when nobody listens, when
 * a part is merely disabled, and when a graphic reaches a canvas in time.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;

namespace Tests;

public class OversightsTests : StageTest
{
    [TestCase(typeof(EventSystem), "no event system")]
    [TestCase(typeof(PlainInputModule), "no input module")]
    [TestCase(typeof(CanvasRayCaster), "no ray caster")]
    [TestCase(typeof(HitArea), "no graphic")]
    public void A_press_that_a_control_cannot_hear_tells_once_what_is_missing(Type missing, string reason)
    {
        var play = MenuWithout(missing);
        // This point lies off the button, so the missing part does no harm yet.
        Host.Click(new Vector2(1, 1));
        Assert.That(Logged, Is.Empty);

        Host.Click(play);
        // The second press meets the same gap; Single below fails if it is told again.
        Host.Tap(play);
        Assert.That(Logged.Single(), Does.Contain("Play").And.Contain(reason));
    }

    [TestCase(typeof(EventSystem), "no event system")]
    [TestCase(typeof(ColliderRayCaster), "no camera has a ray caster")]
    public void So_does_a_press_on_a_collider_in_the_world(Type missing, string reason)
    {
        var camera = new SceneObject("Camera") { new Camera(), new ColliderRayCaster(), new EventSystem(), new PlainInputModule() }.EnterScene();
        camera.Get(missing)!.DestroyNow();
        var card = new SceneObject("Card") { new Transform { LocalPosition = new Vector3(0, 0, 10) }, new BoxCollider() }.EnterScene();
        Host.Click(card);
        Assert.That(Logged, Is.Empty, "nobody listens yet");

        // With a button the card listens, and the same click that was silent before must now be
        // explained.
        card.Add(new Button());
        Host.Click(card);
        Assert.That(Logged.Single(), Does.Contain("Card").And.Contain(reason));
    }

    [Test]
    public void What_is_only_switched_off_is_no_oversight([Values(typeof(EventSystem), typeof(PlainInputModule), typeof(CanvasRayCaster))] Type off)
    {
        var play = MenuWithout(null);
        // All three types sit on the root, and the component stays there while disabled, which
        // tells a deliberate switch from a forgotten part.
        play.transform.Root.gameObject.Get(off)!.enabled = false;
        Host.Click(play);
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Graphics_outside_a_canvas_are_named_once_for_their_tree_unless_they_get_there_before_they_are_drawn()
    {
        new SceneObject("Menu") { new SceneObject("Title") { new Label("Menu") }, new SceneObject("Hint") { new Label("Choose") } }.EnterScene();
        var late = new SceneObject("Late") { new Label("Just in time") }.EnterScene();
        // Late enters the scene without a canvas but is moved under one before the first frame, so
        // it is not named. Title and Hint share a tree, and Title alone stands for both.
        new SceneObject { new Canvas() }.EnterScene().Add(late);
        Host.RunFrames(2);
        Assert.That(Logged.Single(), Does.Contain("Title").And.Contain("no Canvas"));
    }

    [Test]
    public void A_test_that_points_at_something_outside_the_scene_is_told_so() =>
        Assert.That(() => Host.Click(new SceneObject("Play")), Throws.ArgumentException.With.Message.Contains("EnterScene"));

    private static SceneObject MenuWithout(Type? missing)
    {
        var play = new SceneObject("Play") { Place.Centre(100, 50), new Button(), new HitArea() };
        var menu = new SceneObject("Menu") { new EventSystem(), new PlainInputModule(), new Canvas(), new CanvasRayCaster(), play }.EnterScene();
        // HitArea is on the button and the other types are on the menu, hence the two lookups. A
        // type found on neither would throw here.
        if (missing is not null)
            (menu.Get(missing) ?? play.Get(missing))!.DestroyNow();
        return play;
    }
}
