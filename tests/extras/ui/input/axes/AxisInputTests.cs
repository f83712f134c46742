/*
 * Checks two users of a stick's axis: components that scroll a list by it, and a gate that turns a
 * held direction into separate steps.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.input;

namespace Tests.ui.input;

public class AxisInputTests : ModuleTest
{
    /// <summary>
    /// From the middle at 0.5 the bar moves 0.05, up or down with its direction, and both kinds of
    /// component must give the same step.
    /// </summary>
    [TestCase(false, TrackDirection.BottomToTop, 0.55f)]
    [TestCase(false, TrackDirection.TopToBottom, 0.45f)]
    [TestCase(true, TrackDirection.BottomToTop, 0.55f)]
    public void A_stick_moves_the_bar_by_its_share_of_the_content_in_each_frame(bool isOfContext, TrackDirection direction, float value)
    {
        var bar = new ScrollBar { Direction = direction };
        var view = new ScrollView { Content = Place.AlongTop(500), VerticalBar = bar };
        Screen.Add(new SceneObject("List")
        {
            Place.Centre(200, 100), view,
            isOfContext ? new ScrollOnAxisInputContext { inputId = "VerticalR" } : (Component)new ScrollOnAxisInput { inputId = "VerticalR" },
            new SceneObject("Rows") { view.Content }, new SceneObject("Bar") { Place.AlongRight(10), bar },
        });
        TakeGamepad();
        Host.RunFrames();
        bar.Value = 0.5f;

        Host.Push(GamepadAxis.VerticalRight, 1);
        Host.Push(GamepadAxis.VerticalRight, 0);
        // The stick is back at 0, so these frames must not move the bar any further.
        Host.RunFrames(3);

        Assert.That(bar.Value, Is.EqualTo(value).Within(0.001f));
    }

    [Test]
    public void An_axis_steps_once_for_each_delay_and_at_once_when_it_turns()
    {
        var (gate, passed) = (Screen.Add(new DelayRepeatedInputDirection()), new List<float>());
        gate.OnValidInput.Add(passed.Add);
        // A value that comes before the gate's first frame is not passed on and starts no delay,
        // or 0.9 would be held back below.
        gate.Event_HandleInput(1);
        Host.RunFrames();

        // 0.79 is too weak, while 0.9 passes at the same moment. 0.91 is too early after 0.1
        // seconds, but -0.92 turns the direction and passes at 0.3. After that -0.93 is too early
        // at 0.4 seconds and -0.94 passes at 0.6.
        foreach (var (value, seconds) in new[] { (0.79f, 0), (0.9f, 0.1f), (0.91f, 0.2f), (-0.92f, 0.4f), (-0.93f, 0.2f), (-0.94f, 0) })
        {
            gate.Event_HandleInput(value);
            Host.RunSeconds(seconds);
        }

        Assert.That(passed, Is.EqualTo(new[] { 0.9f, -0.92f, -0.94f }));
    }
}
