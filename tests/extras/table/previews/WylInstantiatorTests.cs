/*
 * Checks when a preview comes, where it lies and when it goes, by mouse and by finger. AddPreviews
 * hangs the preview parts on the cards that Piles lays out. Point, Hold and LetGo hide the
 * difference between the two pointers, so that the tests read alike for both. Results are read
 * through Shown, which is null without a preview, and through Area, which may only be read while
 * there is one.
 */
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tests.table.input;

namespace Tests.table.previews;

/// <summary>A mouse that rests on a card, and a finger that holds it.</summary>
[TestFixture(false)]
[TestFixture(true)]
public sealed class WylInstantiatorTests(bool byFinger) : DriverTest(byFinger)
{
    private readonly bool byFinger = byFinger;
    private WylInstantiator previews = null!;

    /// <summary>
    /// The first, middle and last card of each row are the nine cases of the placement test, so a
    /// change here has to be matched there.
    /// </summary>
    protected override string Piles =>
        "Far: Bells9 Keys5 Moons7 Bells11 Keys1 Moons1 Keys9, Middle: Moons9 Hat7 Keys7 Moons3 Hat3 Hat1 Hat9, Near: Bells5 Bells3 Moons5 Keys3 Bells7";

    private string? Shown => previews.activeWyl?.EntityView.data?.EntityName;

    private Rect Area => ((RectangleTransform)previews.activeWyl!.container).ScreenArea;

    [SetUp]
    public void AddPreviews()
    {
        previews = Table.AddPreviews();
        Host.RunFrames(3);
    }

    /// <summary>
    /// x and y are the signs of the way from the card to the centre of its preview: for Bells9 it
    /// lies at a greater x and a smaller y. Where y is 0, x is not, so no preview is centred on its
    /// own card.
    /// </summary>
    [TestCase("Bells9", 1, -1)]
    [TestCase("Bells11", 0, -1)]
    [TestCase("Keys9", -1, -1)]
    [TestCase("Moons9", 1, 0)]
    [TestCase("Moons3", 1, 0)]
    [TestCase("Hat9", -1, 0)]
    [TestCase("Bells5", 1, 1)]
    [TestCase("Moons5", 0, 1)]
    [TestCase("Bells7", -1, 1)]
    public void It_lies_where_the_screen_has_room_from_its_first_picture_on(string card, int x, int y)
    {
        Point(card);
        Host.RunUntil(() => Shown is not null);
        // Taken in the frame in which the preview appears. If it were only placed a frame later,
        // its corner would differ from the one read after half a second.
        var first = Area;
        Host.RunSeconds(0.5f);

        var way = Area.Centre - On(card);
        Assert.That((Shown, Towards(way.X), Towards(way.Y)), Is.EqualTo((card, x, y)));
        Assert.That(first.Corner, Is.EqualTo(Area.Corner));
        // The intersection equals the area only if no part of it lies outside the screen.
        Assert.That(Area.Intersection(new Rect(Vector2.Zero, Host.ScreenSize)), Is.EqualTo(Area), "all of it is on the screen");

        // Less than two pixels counts as centred: 1.5 gives 0, and -30 gives -1.
        static int Towards(float distance) => MathF.Abs(distance) < 2 ? 0 : MathF.Sign(distance);
    }

    [Test]
    public void It_follows_the_pointer_and_goes_with_it()
    {
        Hold("Moons9");
        var before = Area.Centre;
        Move(On("Moons9") + new Vector2(0, 4));
        Host.RunFrames(2);
        Assert.That(Area.Centre.Y - before.Y, Is.EqualTo(4).Within(0.5));

        // Kept before letting go, because activeWyl no longer leads to it afterwards, and the
        // content itself must be gone too.
        var content = previews.activeWyl;
        LetGo("Moons9");
        Assert.That((Shown, content.IsLive()), Is.EqualTo(((string?)null, false)));
        Hold("Moons9");
        Assert.That(Shown, Is.EqualTo("Moons9"));
        LetGo("Moons9");
        Hold("Hat9");
        Assert.That(Shown, Is.EqualTo("Hat9"));
    }

    [Test]
    public void One_that_waits_never_comes_for_a_hold_that_ends_too_soon()
    {
        // The first hold ends 0.3 seconds in, short of the 0.5, and the second after it shows that
        // nothing is still pending. The second hold reaches 0.3 + 0.3 = 0.6 and shows the card.
        previews.wylDelay = 0.5f;
        Hold("Moons9", seconds: 0.3f);
        LetGo("Moons9");
        Host.RunSeconds(1);
        Assert.That(Shown, Is.Null);

        Hold("Moons9", seconds: 0.3f);
        Assert.That(Shown, Is.Null);
        Host.RunSeconds(0.3f);
        Assert.That(Shown, Is.EqualTo("Moons9"));
    }

    [Test]
    public void It_can_stay_at_its_first_place()
    {
        previews.maintainInitialWylPosition = true;
        Hold("Moons9");
        // The preview's place is centred in its container, so without following the pointer it
        // stays at the middle of the screen.
        Assert.That((Area.Centre - Host.ScreenSize / 2).Length, Is.LessThan(1));
    }

    [Test]
    public void Disabled_while_it_shows_it_leaves_nothing_behind_and_enabled_it_shows_again()
    {
        Hold("Moons9");
        var holder = previews.activeWyl!.EntityView.parent;
        previews.enabled = false;
        Host.RunFrames(2);
        Assert.That((Shown, holder.IsLive()), Is.EqualTo(((string?)null, false)));

        // The pointer has not moved since the hold, so the preview has to come back without a new
        // gesture.
        previews.enabled = true;
        Host.RunFrames(3);
        Assert.That(Shown, Is.EqualTo("Moons9"));
    }

    [Test]
    public void It_ends_quietly_with_its_scene([Values] bool servicesFirst)
    {
        Hold("Moons9");
        // With true, the services go while the preview is still up, and the preview has to bear
        // their absence until the scene is replaced.
        if (servicesFirst)
            Table.Services.DestroyNow();
        Scenes.Register("Next", static () => [new SceneObject("Next")]);
        Scenes.Load("Next");
        Host.RunFrames(3);
        Assert.That(Scenes.Find<WylInstantiator>(), Is.Null);
    }

    [Test]
    public void A_card_can_stand_for_those_that_were_spawned_for_it()
    {
        var (holder, member) = (Table.Card("Hat7"), Table.Card("Keys7"));
        // Without parameters of its own Hat7 has nothing to show, even with Keys7 as its child.
        // Only WylOnChildren makes it show the child's preview.
        holder.Get<WylParameters>()!.DestroyNow();
        holder.poolable.AddChild(member.poolable);
        Hold("Hat7");
        Assert.That(Shown, Is.Null);

        LetGo("Hat7");
        holder.gameObject.Add<WylOnChildren>();
        Hold("Hat7");
        Assert.That(Shown, Is.EqualTo("Keys7"));
    }

    [Test]
    public void Players_who_have_turned_to_a_gamepad_see_none_although_the_mouse_still_lies_there()
    {
        Point("Moons9");
        Host.RunFrames(3);
        Host.Press(GamepadButton.South);
        Host.RunSeconds(1);
        // A mouse merely lies on the card and yields to the gamepad, while a finger is still
        // pressed on it and keeps its preview.
        Assert.That(Shown, Is.EqualTo(byFinger ? "Moons9" : null));
    }

    [Test]
    [Explicit("Only makes pictures.")]
    public void It_can_be_looked_at()
    {
        foreach (var card in new[] { "Bells9", "Bells11", "Keys9", "Moons9", "Moons3", "Hat9", "Bells5", "Moons5", "Bells7" })
        {
            Hold(card);
            Pictures.Keep($"preview-{card}", Host);
            LetGo(card);
        }
    }

    /// <summary>
    /// A finger stays down after this until LetGo lifts it, while a mouse only moves and presses
    /// nothing.
    /// </summary>
    private void Point(string card)
    {
        if (byFinger)
            Press(On(card));
        else
            Host.MoveMouse(On(card));
    }

    /// <param name="seconds">From when the driver calls it a hold.</param>
    private void Hold(string card, float seconds = 0.2f)
    {
        Point(card);
        Host.RunUntil(() => Gesture == zyv.core.match.VornClickAndDrag.Gesture.TapAndHold);
        Host.RunSeconds(seconds);
    }

    private void LetGo(string card)
    {
        if (byFinger)
            Release(On(card));
        else
            Host.MoveMouse(new Vector2(5, 5));
        // Gives the preview time to go before a test looks at Shown or holds the next card.
        Host.RunFrames(3);
    }
}
