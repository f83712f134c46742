/*
 * Tests how a scroll view answers the wheel, drags, arrow keys, positions set by code and rows
 * that come and go. The inherited list is 500 high in a view of 200, so it scrolls from 0 to 300,
 * where a vertical position of 1 is the top and 0 the bottom. Input goes through the host, and
 * since movement takes time, tests run frames or seconds before they read the result.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class ScrollViewTests : ListTest
{
    /// <summary>
    /// One notch is 90 pixels; nine would be 810 and end at 300, and a turn upwards finds the list
    /// at its top already.
    /// </summary>
    [TestCase(-1, 90)]
    [TestCase(-9, 300)]
    [TestCase(1, 0)]
    public void The_wheel_glides_by_its_steps_and_never_past_an_end(float notches, float expected)
    {
        // The second half has to add to the first, or one notch would end at 45.
        Host.Scroll(View, notches / 2);
        Host.Scroll(View, notches / 2);
        Host.RunSeconds(1);
        Assert.That(Scrolled, Is.EqualTo(expected));
    }

    [Test]
    public void The_content_moves_by_whole_pixels_and_loses_no_small_turn_of_the_wheel()
    {
        // The screen is 800 by 600, so this makes one unit 1.25 pixels.
        Screen.Get<Canvas>()!.ReferenceSize = new Vector2(640, 480);
        for (var turn = 0; turn < 100; turn++)
        {
            // A turn is worth 0.36 units or 0.45 pixels, less than the list can move by; the
            // remainders must add up to 36 units, or 45 pixels, after a hundred turns.
            Host.Scroll(View, -0.004f);
            Assert.That(Scrolled % 1, Is.Zero);
        }
        Assert.That(Scrolled, Is.EqualTo(36 * 1.25f));
    }

    [Test]
    public void A_click_hits_the_row_that_was_scrolled_there_and_none_outside_the_view()
    {
        // This scrolls by 150, so 10 below the upper edge lies 160 of the content, in Row 3; the
        // second click, 10 above the edge, would meet Row 2 if the mask didn't cut it off.
        View.VerticalPosition = 0.5f;
        Host.Click(At(150, 110));
        Host.Click(At(150, 90));
        Assert.That(TakeHappened(), Is.EqualTo("Row 3"));
    }

    [Test]
    public void A_drag_clicks_no_row_and_a_hand_that_rests_flings_nothing()
    {
        Host.Drag(At(150, 280), to: At(170, 180), release: false);
        // The rest lets the speed of the drag die away before the release; the 20 pixels sideways
        // must not move the content either.
        Host.RunSeconds(0.5f);
        Host.ReleaseMouse();
        Host.RunSeconds(1);
        Assert.That((Scrolled, TakeHappened(), View.Content!.ScreenArea.Left), Is.EqualTo((100f, "", 100f)));
    }

    [Test]
    public void A_flick_coasts_on_until_a_press_stops_it()
    {
        // The drag itself brings 80 pixels, so a stop beyond 100 proves that the list coasted.
        Host.Drag(At(150, 280), to: At(150, 200));
        Host.RunFrames(3);
        Assert.That(View.Velocity.Y, Is.Positive);

        Host.HoldMouse();
        var stoppedAt = Scrolled;
        Host.RunSeconds(1);
        Assert.That(Scrolled, Is.EqualTo(stoppedAt).And.GreaterThan(100));
    }

    /// <summary>
    /// The list is at its top and gets pulled down by 100: elastic content gives way by a quarter
    /// of that and springs back, clamped content stays, and unrestricted content remains where it
    /// was left.
    /// </summary>
    [TestCase(ScrollMovement.Elastic, -25, 0)]
    [TestCase(ScrollMovement.Clamped, 0, 0)]
    [TestCase(ScrollMovement.Unrestricted, -100, -100)]
    public void Pulled_past_its_end_it_follows_its_movement(ScrollMovement movement, float held, float released)
    {
        View.Movement = movement;
        Host.Drag(At(150, 120), to: At(150, 220), release: false);
        Host.RunSeconds(0.5f);
        var whileHeld = Scrolled;
        Host.ReleaseMouse();
        Host.RunSeconds(1);
        Assert.That((whileHeld, Scrolled), Is.EqualTo((held, released)));
    }

    [Test]
    public void The_bottom_that_code_asks_for_includes_the_row_that_was_just_added()
    {
        View.onChanged.Add(position => Happened.Add($"{position.Y}"));
        AddRow("News");
        // No frame has run since the row was added, so the view must lay out its content first:
        // the bottom is at 550 - 200 = 350, not at 300. The listener hears of it once.
        View.VerticalPosition = 0;
        Host.RunSeconds(1);
        Assert.That((Scrolled, TakeHappened()), Is.EqualTo((350f, "0")));
    }

    /// <summary>
    /// From 150, six rows leave 300 - 200 = 100 to scroll by, and two rows fit into the view.
    /// </summary>
    [TestCase(6, 100)]
    [TestCase(2, 0)]
    public void A_list_that_shrinks_leaves_no_gap(int rows, float scrolled)
    {
        View.VerticalPosition = 0.5f;
        KeepRows(rows);
        Host.RunSeconds(1);
        Assert.That(Scrolled, Is.EqualTo(scrolled));
    }

    /// <summary>
    /// The row to keep moves up by 50 when the first one goes, so 150 becomes 100; from 30 it would
    /// be -20, which is held at 0.
    /// </summary>
    [TestCase(0.5f, 100)]
    [TestCase(0.9f, 0)]
    public void Rows_that_come_and_go_leave_the_one_in_view_where_it_is(float position, float scrolled)
    {
        View.VerticalPosition = position;
        ExchangeRows();
        Host.RunSeconds(1);
        Assert.That(Scrolled, Is.EqualTo(scrolled));
    }

    [Test]
    public void A_hand_that_drags_while_rows_come_and_go_keeps_hold_and_flings_nothing()
    {
        Host.Drag(At(150, 280), to: At(150, 180), release: false);
        Host.RunSeconds(0.5f);
        // The exchange takes 100 to 50, and the 10 pixels of the next move count from there, not
        // from where the drag began.
        ExchangeRows();
        Host.MoveMouse(At(150, 170));
        Assert.That(Scrolled, Is.EqualTo(60));

        Host.RunSeconds(0.5f);
        // The second exchange takes 60 to 10; this jump of 50 must not count as speed of the hand
        // when the button is released a frame later.
        ExchangeRows();
        Host.RunFrames(1);
        Host.ReleaseMouse();
        Host.RunSeconds(1);
        Assert.That(Scrolled, Is.EqualTo(10));
    }

    [Test]
    public void Arrows_go_through_all_rows_before_they_leave_and_keep_the_selected_one_in_view()
    {
        AddButton("Back", Place.TopLeft(100, 310, 200, 40));
        // The first press selects Row 0 and the seventh Row 6, which ends at 350; with 12 pixels
        // kept free below it, the view scrolls to 362 - 200 = 162.
        for (var step = 0; step < 7; step++)
            Host.Press(Key.Down);
        Host.RunSeconds(1);
        Assert.That((Selected, Scrolled), Is.EqualTo(("Row 6", 162f)));

        // Three presses lead to Row 9, where the free 12 pixels give way to the end at 300, and
        // the fourth leaves the list.
        for (var step = 0; step < 4; step++)
            Host.Press(Key.Down);
        Host.RunSeconds(1);
        Assert.That((Selected, Scrolled), Is.EqualTo(("Back", 300f)));

        Host.Press(Key.Up);
        Assert.That(Selected, Is.EqualTo("Row 9"));
    }

    [Test]
    public void A_strip_that_scrolls_sideways_takes_the_only_wheel()
    {
        // 600 in a view of 240 leaves 360 to scroll by, of which the 90 of one notch are a
        // quarter.
        var strip = new ScrollView { Content = Place.AlongLeft(600), ScrollsHorizontally = true, ScrollsVertically = false };
        Screen.Add(new SceneObject("Strip") { Place.TopLeft(400, 100, 240, 50), new HitArea(), strip, new SceneObject { strip.Content } });
        Host.Scroll(strip, -1);
        Host.RunSeconds(1);
        Assert.That(strip.HorizontalPosition, Is.EqualTo(0.25f).Within(0.001));
    }

    [Test]
    public void The_wheel_goes_on_to_the_list_round_one_that_has_nothing_to_scroll()
    {
        // Its content of 20 fits into a row of 50, so the inner view must leave the notch to the
        // outer one.
        var inner = new ScrollView { Content = Place.AlongTop(20) };
        View.Content!.ChildList[0].gameObject.Add(new SceneObject("Inner") { new HitArea(), inner, new SceneObject { inner.Content } });
        Host.Scroll(inner, -1);
        Host.RunSeconds(1);
        Assert.That(Scrolled, Is.EqualTo(90));
    }

    [Test]
    public void A_frame_in_which_nothing_happens_allocates_nothing_and_asks_for_no_picture()
    {
        var (label, camera) = (new Label(), new Camera());
        new SceneObject("Camera") { camera, new ColliderRayCaster() }.EnterScene();
        // The card lies on the camera's ray through the later place of the mouse, so the pointer
        // rests on an object of the scene too.
        new SceneObject("Card") { new Transform { LocalPosition = camera.ScreenToRay(At(150, 150)).PointAt(5) }, new BoxCollider(), new MouseEar(Happened) }.EnterScene();
        Add("Volume", Place.TopLeft(400, 100, 200, 40), new Slider());
        var field = Add("Name", Place.TopLeft(400, 200, 200, 40), new TextField { Label = label, Text = "Ann" });
        field.gameObject.Add(label);
        field.Select();
        Host.MoveMouse(At(150, 150));
        // What the selection and the pointer set off must come to rest first, and the request for
        // a picture is taken, so that the hundred frames are measured alone.
        Host.RunSeconds(12);
        Redraw.TakeRequest();

        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.RunFrames(100);
        // Taken before the assertion, which allocates memory itself.
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;

        Assert.That((allocated, Redraw.IsRequested, TakeHappened()), Is.EqualTo((0L, false, "Card enter")));
    }

    /// <summary>The first goes, and a new one comes at the end.</summary>
    private void ExchangeRows() => View.ChangeAround((RectangleTransform)View.Content!.ChildList[4], () =>
    {
        // The fifth row moves up by 50 within the content while the height stays at 500, so the
        // view has to scroll 50 less to keep that row in place.
        View.Content.ChildList[0].gameObject.DestroyNow();
        AddRow("News");
    });
}
