/*
 * Plays mouse gestures against the table's VornClickAndDrag and reads its public state back. Each
 * test starts on a freshly opened SmallTable, enables a gesture for a card's entity ID if it needs
 * one, and then moves, presses and releases through Host.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Input;
using zyv.core.match;

namespace Tests.table.input;

/// <summary>The driver's gestures, by mouse.</summary>
public sealed class VornClickAndDragTests : ClientTest
{
    private SmallTable table = null!;

    private VornClickAndDrag Driver => table.Driver;

    [SetUp]
    public void Open() => table = new SmallTable("Trick: Bells11, Hand: Keys4 Moons9 Bells7").Open(Host);

    [Test]
    public void A_click_is_taken_on_release()
    {
        // Only Moons9 is enabled, so the click on Keys4 has to leave lastClicked null.
        Driver.EnableClick(table.Mirror["Moons9"].EntityID);
        Host.Click(table.Card("Keys4"));
        Assert.That(Driver.lastClicked, Is.Null);

        Host.MoveMouse(table.Card("Moons9"));
        Host.HoldMouse();
        Assert.That(Driver.lastClicked, Is.Null);
        Host.ReleaseMouse();
        Assert.That(Driver.lastClicked?.EntityName, Is.EqualTo("Moons9"));
    }

    [Test]
    public void A_card_is_dragged()
    {
        Driver.EnableClickAndDrag([table.Mirror["Moons9"].EntityID]);
        Host.Drag(table.Card("Moons9"), new Vector2(900, 300), release: false);
        Pictures.Keep("dragged-card", SKBitmap.Decode(Host.TakePicture()));
        // Read while the button is still down: dropped is only looked at after the release.
        Assert.That((table.OnScreen(table.Card("Moons9").t.Position) - new Vector2(900, 300)).Length, Is.LessThan(0.1));
        Host.ReleaseMouse();
        Assert.That(Driver.dropped?.EntityName, Is.EqualTo("Moons9"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_mouse_that_rests_hovers()
    {
        Host.MoveMouse(table.Card("Moons9"));
        // Nothing was enabled and no button is down: a second of rest is enough for TapAndHold.
        Host.RunSeconds(1);
        Assert.That((Driver.gesture, Driver.tapAndHolding?.EntityName), Is.EqualTo((VornClickAndDrag.Gesture.TapAndHold, "Moons9")));
    }
}
