/*
 * Checks how presses on a card become down, up, click and long press events. Most cases are short
 * stories, played once with the mouse and once with a finger, which must give the same events. The
 * other tests cover parents and neighbours, several buttons or fingers, objects destroyed during a
 * press, and the screen's density. The number after "Clicked" is the count of consecutive clicks.
 */
using Stage.Drawing;
using Stage.Input;
using zyv.core.input.click;

namespace Tests.ui.presses;

/// <summary>All slops are 28.8 pixels here, and all timeouts seven frames and a half.</summary>
public sealed class ClickDispatcherTests : PressTest
{
    private ClickDispatcher clicks = null!;

    [SetUp]
    public void MakeDispatcher()
    {
        clicks = Start(new ClickDispatcher());
        ListenTo(Card);
    }

    /// <summary>
    /// A step takes one frame. In "v0 w6 ^0" the press lasts 7 frames, under the limit of 7.5, and
    /// is a click; with w7 it lasts 8 and is not. Between clicks the time runs from release to next
    /// press, so w6 still gives Clicked2 and w7 does not. The slop is measured from the previous
    /// click, so 0, 20, 40 reach Clicked3. "v60" begins outside the card, which ends at 50, and is
    /// not heard.
    /// </summary>
    private static IEnumerable<TestCaseData> Stories =>
        from story in new (string Steps, string Heard)[]
        {
            ("v0 ^28", "Down, Clicked1"),
            ("v0 ^30", "Down, Up"),
            ("v0 ^0 v20 ^20 v40 ^40", "Down, Clicked1, Down, Clicked2, Down, Clicked3"),
            ("v0 ^0 v30 ^30", "Down, Clicked1, Down, Clicked1"),
            ("v0 ^0 w6 v0 ^0", "Down, Clicked1, Down, Clicked2"),
            ("v0 ^0 w7 v0 ^0", "Down, Clicked1, Down, Clicked1"),
            ("v0 ^0 v0 ^30 v30 ^30", "Down, Clicked1, Down, Up, Down, Clicked1"),
            ("v0 w6 ^0", "Down, Clicked1"),
            ("v0 w7 ^0", "Down, Up"),
            ("v0 w8 >20 ^20", "Down, LongPressStarted, LongPressEnded, Up"),
            ("v0 w8 >30", "Down, LongPressStarted, LongPressEnded"),
            ("v0 w8 >30 >0 w8 ^0", "Down, LongPressStarted, LongPressEnded, Up"),
            ("v0 >30 >0 w8 ^0 v0 w8", "Down, Up, Down, LongPressStarted"),
            ("v0 ^300", "Down, Up"),
            ("v60 ^40", ""),
        }
        from byTouch in new[] { false, true }
        select new TestCaseData(story.Steps, byTouch).Returns(story.Heard);

    /// <param name="steps">A frame each: down (v), move (>) and up (^) so many pixels right of the card's middle; or so many frames of waiting (w).</param>
    [TestCaseSource(nameof(Stories))]
    public string Mouse_and_finger_tell_the_same_story(string steps, bool byTouch)
    {
        foreach (var step in steps.Split(' '))
        {
            var number = int.Parse(step[1..]);
            DeviceAction[] actions = byTouch
                ? [DeviceAction.FingerPressed, DeviceAction.FingerMoved, DeviceAction.FingerLifted]
                : [DeviceAction.MousePressed, DeviceAction.MouseMoved, DeviceAction.MouseReleased];
            // The sign's position in "v>^" picks the action from the array, whose order must
            // therefore match.
            if (step[0] == 'w')
                Host.RunFrames(number);
            else
                Host.Do(new DeviceEvent(actions["v>^".IndexOf(step[0])]) { Place = Right(number) });
        }

        Assert.That(Logged, Is.Empty);
        return TakeHappened();
    }

    [Test]
    public void Everything_above_the_collider_hears_after_it_and_counts_for_itself()
    {
        NewBox("Neighbour", x: 1).transform.SetParent(Hand);
        ListenTo(Hand);

        // 55 hits the neighbour and 45 the card, only 10 pixels apart. The hand lies above both
        // and counts two clicks, while the card has had just one.
        Host.Tap(Right(55));
        Host.Tap(Right(45));

        Assert.That(TakeHappened(), Is.EqualTo("hand Down, hand Clicked1, Down, hand Down, Clicked1, hand Clicked2"));
    }

    [Test]
    public void Buttons_count_for_themselves_but_a_second_finger_is_not_heard()
    {
        Host.Click(Middle);
        Host.HoldMouse();
        // The right button is clicked while the left is down for its second click, so its Clicked1
        // comes before the left's Clicked2.
        Host.Click(Middle, PointerButton.Right);
        Host.ReleaseMouse();
        Assert.That(TakeHappened(), Is.EqualTo("Down, Clicked1, Down, Down, Clicked1, Clicked2"));

        Host.PutFinger(Middle);
        Host.PutFinger(Right(5), finger: 1);
        // The first finger starts again at 1 although the mouse has just clicked twice in the same
        // place.
        Host.LiftFinger(Middle);
        Host.LiftFinger(Right(5), finger: 1);
        Assert.That(TakeHappened(), Is.EqualTo("Down, Clicked1"));
    }

    [Test]
    public void A_card_or_the_dispatcher_may_go_in_the_middle_of_a_press()
    {
        ListenTo(Hand);
        Host.PutFinger(Middle);
        Card.gameObject.DestroyNow();
        // Long enough for a long press to fall due while the card is gone; the hand must still
        // hear the end.
        Host.RunSeconds(1);
        Host.LiftFinger(Middle);
        Assert.That(Happened.Last(), Is.EqualTo("hand Up"));

        NewBox("Next").transform.SetParent(Hand);
        Host.PutFinger(Middle);
        TakeHappened();
        clicks.DestroyNow();
        Host.LiftFinger(Middle);
        // Joins the events with the log, so that neither an event nor an error may follow the
        // dispatcher's end.
        Assert.That(Happened.Concat(Logged), Is.Empty);
    }

    [Test]
    public void Slops_follow_the_density_of_the_screen()
    {
        Host.Screen.Dpi = 0;
        Host.PutFinger(Middle);
        // 22 pixels would be a click under the usual slop of 28.8, but with a density of 0 the
        // slop is smaller than that.
        Host.LiftFinger(Right(22));

        Assert.That(TakeHappened(), Is.EqualTo("Down, Up"));
    }
}
