/*
 * Checks when a moving press becomes a drag and which objects hear of it. The set-up starts a
 * DragDispatcher and listens to the card. A test then plays mouse or finger moves through Host and
 * reads the events from TakeHappened, which empties the list, so that each check sees just what
 * came since the last one.
 */
using Stage.Drawing;
using Stage.Input;
using zyv.core.input.drag;

namespace Tests.ui.presses;

public sealed class DragDispatcherTests : PressTest
{
    [SetUp]
    public void MakeDispatcher()
    {
        Start(new DragDispatcher());
        ListenTo(Card);
    }

    [TestCase(PointerButton.Left)]
    [TestCase(PointerButton.Right)]
    public void A_press_that_strays_drags_all_that_it_went_down_on_until_it_ends(PointerButton button)
    {
        ListenTo(Hand);
        Host.MoveMouse(Middle);
        Host.HoldMouse(button);
        Host.MoveMouse(Right(28));
        Assert.That(TakeHappened(), Is.Empty);

        // The threshold lies between the two distances: at 28 pixels from where the press went
        // down there is no drag yet, at 30 it has begun.
        Host.MoveMouse(Right(30));
        Assert.That(TakeHappened(), Is.EqualTo("DragStarted, hand DragStarted"));

        Host.MoveMouse(Middle);
        Host.MoveMouse(Beside);
        Host.ReleaseMouse(button);
        Assert.That(TakeHappened(), Is.EqualTo("DragEnded, hand DragEnded"));
    }

    [Test]
    public void A_press_that_strays_only_with_its_end_is_no_drag()
    {
        Host.PutFinger(Middle);
        Host.LiftFinger(Beside);

        Assert.That(TakeHappened(), Is.Empty);
    }

    [Test]
    public void Only_a_finger_that_finds_the_card_untouched_drags_it()
    {
        Host.PutFinger(Middle);
        Host.PutFinger(Middle, finger: 1);
        Host.MoveFinger(Beside, finger: 1);
        Host.LiftFinger(Middle);
        // Finger 1 went down on the card and is still held, though now beside it, so the card is
        // not untouched for finger 2 either.
        Host.PutFinger(Middle, finger: 2);
        Host.MoveFinger(Beside, finger: 2);
        Host.LiftFinger(Beside, finger: 1);
        Host.LiftFinger(Beside, finger: 2);
        Assert.That(TakeHappened(), Is.Empty);

        Host.PutFinger(Middle);
        Host.MoveFinger(Beside);
        Assert.That(TakeHappened(), Is.EqualTo("DragStarted"));
    }
}
