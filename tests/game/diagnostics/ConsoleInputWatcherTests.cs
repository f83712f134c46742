/*
 * Checks the ways to toggle the panel of a ConsoleInputWatcher: a key, fingers and gamepad sticks.
 * Put and Wait each run one frame and return whether the panel is active, so a row of calls reads
 * as its state frame by frame.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tricks.Diagnostics;

namespace Tests;

public sealed class ConsoleInputWatcherTests : DiagnosticsTest
{
    private SceneObject panel = null!;

    [SetUp]
    public void Watch()
    {
        panel = new SceneObject("Panel");
        Screen.Add(panel);
        // The panel has to be hidden after the watcher's first frame, so the tests start from a
        // closed one.
        Screen.Add(new ConsoleInputWatcher { innerPanel = panel, joystickAxes = ["HorizontalL", "VerticalR"] });
        Host.RunFrames(1);
        Assert.That(panel.IsActive, Is.False);
    }

    [Test]
    public void A_key_opens_it_when_it_is_let_go()
    {
        Host.Hold(Key.Grave);
        Host.RunFrames(1);
        Assert.That(panel.IsActive, Is.False);
        Host.Release(Key.Grave);
        Host.RunFrames(1);
        Assert.That(panel.IsActive);
    }

    [Test]
    public void Each_finger_from_the_third_on_toggles_it_once()
    {
        // The elements are evaluated from left to right: the third finger opens it, waiting
        // changes nothing, the fourth closes it.
        Assert.That(new[] { Put(0), Put(1), Put(2), Wait(), Put(3), Wait() }, Is.EqualTo(new[] { false, false, true, true, false, false }));
    }

    [Test]
    public void With_three_fingers_down_each_push_of_both_sticks_toggles_it_once()
    {
        Host.Push(GamepadAxis.Horizontal, 1);
        Host.Push(GamepadAxis.VerticalRight, -1);
        Assert.That(Wait(), Is.False);
        Put(0);
        Put(1);
        Assert.That((Put(2), Wait()), Is.EqualTo((true, true)));
        // Letting one stick go leaves the panel open, but makes the next push count as a new one.
        Host.Push(GamepadAxis.Horizontal, 0);
        Assert.That(Wait());
        Host.Push(GamepadAxis.Horizontal, 1);
        Assert.That((Wait(), Wait()), Is.EqualTo((false, false)));
    }

    private bool Put(int finger)
    {
        Host.PutFinger(new Vector2(100 + 50 * finger, 100), finger);
        return Wait();
    }

    private bool Wait()
    {
        Host.RunFrames(1);
        return panel.IsActive;
    }
}
