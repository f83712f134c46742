/*
 * Checks the label that opens when an object of the world is held. LayOut builds the scene anew
 * for each test: an orthographic camera, a canvas with the label's manager and template, and the
 * object to press. The tests start a hold with Press, let host time pass and read the open labels
 * from Shown.
 */
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using vorn.src.menus;
using zyv.core;

namespace Tests.Older;

public sealed class InfoViewTests : ClientTest
{
    private static readonly Vector2 View = new(800, 600);

    private SceneObject thing = null!;
    private ShowInfoViewOnTapAndHold info = null!;

    private static List<InfoView> Shown => Scenes.FindAll<InfoView>();

    /// <summary>A unit of the world is a hundredth of the view's height.</summary>
    [SetUp]
    public void LayOut()
    {
        (Host.Screen.Width, Host.Screen.Height) = (800, 600);
        var camera = new Camera { IsOrthographic = true, OrthographicSize = 50 };
        new SceneObject("Camera") { new Transform { LocalPosition = new Vector3(0, 0, -10) }, camera }.EnterScene();
        var label = new InfoView { label = new Label(), anim = new Animator { Controller = Fading() } };
        var template = new SceneObject("Info") { Place.BottomLeft(0, 0, 100, 30), label, label.label, label.anim };
        var area = Place.BottomLeft(0, 0, View.X, View.Y);
        new SceneObject("Views", Finder.TAG)
        {
            // The template lies under an inactive object, so Shown does not count it and can be
            // empty while no label is open.
            new Canvas(), new InfoViewManager { cam = camera, canvasRect = area, container = area, defaultViewPrefab = label },
            new SceneObject("Area") { area }, new SceneObject("Templates", active: false) { template },
        }.EnterScene();
        info = new ShowInfoViewOnTapAndHold { viewString = "success", offset = new Vector3(10, 5, 0) };
        thing = new SceneObject("Thing") { info }.EnterScene();
    }

    /// <summary>
    /// The offset (10, 5) is turned towards the middle on each axis. From (-20, -20) it leads to
    /// (-10, -15), which at 6 pixels a unit from the centre (400, 300) is (340, 210). At x = 20 it
    /// is subtracted instead, giving 10 and so 460. The pivot is the label's outer corner, so the
    /// label extends inwards from that point.
    /// </summary>
    [TestCase(-20, -20, "0 0", 340, 210)]
    [TestCase(20, -20, "1 0", 460, 210)]
    [TestCase(20, 20, "1 1", 460, 390)]
    [TestCase(-20, 20, "0 1", 340, 390)]
    public void The_label_opens_towards_the_middle(float x, float y, string pivot, float left, float bottom)
    {
        thing.transform.LocalPosition = new Vector3(x, y, 0);
        Press();
        Host.RunSeconds(0.2f);
        var place = (RectangleTransform)Shown.Single().transform;
        Assert.That($"{place.Pivot.X} {place.Pivot.Y}", Is.EqualTo(pivot));
        Assert.That(Vector2.Distance(place.AnchoredPosition, new Vector2(left, bottom)), Is.LessThan(0.1f));
    }

    [Test]
    public void A_short_press_shows_nothing_and_another_press_ends_the_label_before()
    {
        Press();
        // The release comes before the hold is long enough. The wait after it would be enough for
        // a label, so an empty list proves the pending one was cancelled.
        Host.RunSeconds(0.05f);
        info.OnPointerUp(new PointerEventData());
        Host.RunSeconds(0.2f);
        Assert.That(Shown, Is.Empty);

        Press();
        Host.RunSeconds(0.2f);
        var first = Shown.Single();
        Press();
        // The reference is dropped at once, though the old label still has to play its way out.
        // The half second covers that and the new hold.
        Assert.That(info.instance, Is.Null);
        Host.RunSeconds(0.5f);
        Assert.That(Shown.Single(), Is.Not.SameAs(first));
    }

    /// <summary>
    /// The label is destroyed by a clip event 0.1 seconds into "Gone". Without it the first label
    /// would stay and Single would fail.
    /// </summary>
    private static AnimatorController Fading() => new AnimatorController()
        .State("Shown")
        .State("Gone", new Clip().At(0.1f).Call<InfoView>(static view => view.DestroyFromAnimation()))
        .Go("Shown", "Gone", When.Triggered("out"));

    private void Press() => info.OnPointerDown(new PointerEventData());
}
