/*
 * Checks when a tooltip opens and closes under a mouse and under fingers. Each test moves the
 * pointer and then calls ShownAfter, which lets frames pass while asking the activator and returns
 * the text on show, or null if there is none.
 */
using Stage.Drawing;
using Tests.ui.presses;
using zyv.core.ui.tooltips;

namespace Tests.ui.tooltips;

public sealed class InputManagerTooltipProcessorTests : PressTest
{
    private DefaultTooltipActivator activator = null!;

    [SetUp]
    public void MakeTooltip()
    {
        Hand.gameObject.Add(new StringTooltipSource { TooltipString = "Your hand" });
        activator = new DefaultTooltipActivator(cursorDelay: 0.5f, touchDelay: 0.2f, Start(new InputManagerTooltipProcessor()));
    }

    [Test]
    public void A_mouse_that_rests_opens_the_tooltip_and_a_held_button_closes_it()
    {
        Host.MoveMouse(Middle);
        Assert.That(ShownAfter(10), Is.Null);
        // Ten frames were too few for the delay of half a second, so six alone would be too. The
        // tooltip opens because this small move does not start the wait anew.
        Host.MoveMouse(Right(20));
        Assert.That(ShownAfter(6), Is.EqualTo("Your hand"));

        Host.HoldMouse();
        Assert.That(ShownAfter(30), Is.Null);
        Host.ReleaseMouse();
        Assert.That(ShownAfter(20), Is.EqualTo("Your hand"));
        Host.MoveMouse(Beside);
        Assert.That(ShownAfter(1), Is.Null);
    }

    [Test]
    public void A_lone_finger_keeps_the_tooltip_of_where_it_came_down()
    {
        Host.PutFinger(Middle);
        // The finger has left the hand before the delay is over, but the place where it came down
        // decides.
        Host.MoveFinger(Beside);
        Assert.That(ShownAfter(9), Is.EqualTo("Your hand"));

        Host.PutFinger(Middle, finger: 1);
        Assert.That(ShownAfter(9), Is.Null);
        // Lifting the second finger does not bring the tooltip back, although the first is still
        // down.
        Host.LiftFinger(Middle, finger: 1);
        Assert.That(ShownAfter(9), Is.Null);
    }

    /// <summary>Asks in every frame, as a view does.</summary>
    private object? ShownAfter(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            // The number is thrown away; the read itself is what the activator needs from its
            // view.
            _ = activator.Version;
            Host.RunFrames();
        }
        return activator.ActiveTooltip?.Data;
    }
}
