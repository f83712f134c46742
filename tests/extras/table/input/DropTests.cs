/*
 * Checks what the driver can tell about a finished drop, and what the monitor learns while a card
 * is dragged over its targets. Drop plays a whole drag of Bells11 with the mouse, after which the
 * driver is asked about entities by ID. IsDroppedOver answers with 0 for the nearest and -1 for
 * one that was not hit. The ray behind the answer is kept for the frame, so it matters whether a
 * frame runs between two questions.
 */
using Stage;
using Stage.Drawing;
using Vesk.utils.ids;

namespace Tests.table.input;

/// <summary>What a caller can ask about a card in the hand or a drop.</summary>
public sealed class DropTests() : DriverTest(byFinger: false)
{
    // Keys2 overlaps Keys1.
    protected override string Piles => "Trick: Bells11, Hand: Keys1 Keys2 Keys3 Keys4 Moons9 Bells1 Bells2 Bells3 Bells4 Bells5";

    /// <summary>
    /// The drop lies on both Keys1 and Keys2. The order of asking does not count, Keys1 is found
    /// although Keys2 covers it, and Bells5 is too far away.
    /// </summary>
    [TestCase("Keys1 Keys2", "Keys2")]
    [TestCase("Keys2 Keys1", "Keys2")]
    [TestCase("Keys1 Bells5", "Keys1")]
    [TestCase("Bells5", null)]
    public void Of_those_that_lie_under_a_drop_the_nearest_counts(string asked, string? expected)
    {
        Drop((On("Keys1") + On("Keys2")) / 2);

        Assert.That(Driver.GetDroppedOver([.. asked.Split(' ').Select(Id)]), Is.EqualTo(expected is null ? null : Id(expected)));
        Assert.That(Driver.IsDroppedOver(Id("Bells11")), Is.Zero, "the card itself is the nearest");
    }

    [Test]
    public void One_ray_answers_all_questions_of_a_frame()
    {
        Drop(On("Keys1"));
        // The offset is a share of the screen and not a number of pixels, hence the division.
        var offset = (On("Bells5") - On("Keys1")) / Host.ScreenSize;

        Assert.That(Driver.IsDroppedOver(Id("Bells5"), offset), Is.Not.Negative);
        // Asked without an offset, Keys1 is still judged by the ray just cast at Bells5, so the
        // answer is -1 until a new frame has begun.
        Assert.That((Driver.IsDroppedOver(Id("Keys1")), (Driver.LastRaycastedScreenPoint - On("Bells5")).Length), Is.EqualTo((-1, 0f)).Within(0.1));
        Host.RunFrames();
        Assert.That(Driver.IsDroppedOver(Id("Keys1")), Is.Not.Negative);
    }

    [Test]
    public void The_monitor_learns_on_which_of_its_targets_the_card_is_dropped()
    {
        Table.Pieces.ValidTargets = [Id("Keys1"), Id("Keys2")];
        Driver.EnableClickAndDrag([Id("Bells11")]);
        Press(On("Bells11"));
        // Bells5 is not among the valid targets, so none is reported although a card lies there.
        Move(On("Bells5"));
        Host.RunFrames();
        Assert.That((Table.Pieces.DropTarget, Table.Pieces.IsCommitted), Is.EqualTo(((EntityID?)null, false)));

        Move(On("Keys1"));
        Release(On("Keys1"));

        Assert.That((Table.Pieces.DropTarget, Table.Pieces.CommittedPiece), Is.EqualTo((Id("Keys1"), Table.Card("Bells11"))));
        Assert.That(Table.Pieces.checkLock("another"), Is.False, "until whoever consumes the drop clears it");
    }

    [Test]
    public void The_drop_before_says_nothing_about_the_next_card()
    {
        Table.Pieces.ValidTargets = [Id("Keys1")];
        Drop(On("Keys1"));
        Driver.ClearDropped();
        Driver.EnableClickAndDrag([Id("Bells5")]);

        Press(On("Bells5"));
        Move(On("Bells3"));

        Assert.That((Driver.dragging?.EntityID, Table.Pieces.DropTarget), Is.EqualTo((Id("Bells5"), (EntityID?)null)));
    }

    /// <summary>
    /// The cases match atan2(-x, -y) in degrees, with y counted upwards: (-50, -50) gives atan2(50,
    /// 50) = 45.
    /// </summary>
    [TestCase(0, -50, 0)]
    [TestCase(-50, 0, 90)]
    [TestCase(50, 0, -90)]
    [TestCase(-50, -50, 45)]
    public void The_angle_of_a_press_is_0_straight_down_and_90_to_the_left(float x, float y, float degrees)
    {
        Press(Host.ScreenSize / 2);
        Move(Host.ScreenSize / 2 + new Vector2(x, y));
        Assert.That(Driver.DragAngle(), Is.EqualTo(degrees).Within(0.001));
    }

    [Test]
    public void The_pointer_is_in_bounds_within_the_cameras_part_of_the_screen()
    {
        // The camera has the left half of the screen, which ends before pixel 640.
        Table.Camera.Viewport = new Rect(0, 0, 0.5f, 1);
        Host.MoveMouse(new Vector2(639, 10));
        Assert.That(Driver.InScreenBounds());
        Host.MoveMouse(new Vector2(640, 10));
        Assert.That(Driver.InScreenBounds(), Is.False);
    }

    private void Drop(Vector2 place)
    {
        Driver.EnableClickAndDrag([Id("Bells11")]);
        Drag(On("Bells11"), place);
    }
}
