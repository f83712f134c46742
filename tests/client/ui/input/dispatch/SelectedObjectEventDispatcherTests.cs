/*
 * Checks how gamepad input reaches the selected control, with a slider between two buttons. The
 * setup takes the gamepad, which selects Left, so each test starts from there. The slider
 * navigates only vertically, so a sideways push moves its value and not the selection.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests.ui.input;

public class SelectedObjectEventDispatcherTests : ModuleTest
{
    private Slider slider = null!;

    [SetUp]
    public void AddSlider()
    {
        AddButton("Left", 100, 300);
        slider = Add("Slider", 200, 300, new Slider { Navigation = new Navigation(NavigationMode.Vertical) });
        slider.onChanged.Add(_ => Happened.Add("step"));
        AddButton("Right", 300, 300);
        TakeGamepad();
    }

    /// <summary>
    /// A full push steps at once and then every 0.1 seconds: within 0.35 seconds that makes 4, at
    /// about 0, 0.1, 0.2 and 0.3. A push of 0.5 does not get past the dead zone.
    /// </summary>
    [TestCase(0.5f, 0)]
    [TestCase(1f, 4)]
    public void A_stick_beyond_its_dead_zone_moves_a_slider_ten_times_a_second(float push, int steps)
    {
        slider.Select();
        Host.RunFrames();

        Host.Push(GamepadAxis.Horizontal, push);
        Host.RunSeconds(0.35f);

        Assert.That((Happened.Count, Selected, slider.Navigation.Mode), Is.EqualTo((steps, "Slider", NavigationMode.Vertical)));
    }

    [Test]
    public void The_push_that_leads_onto_a_slider_does_not_move_it_too()
    {
        Host.Hold(GamepadButton.Right);
        // Right is still held when the slider becomes selected, and only a new press may step it.
        Host.RunFrames(2);
        Host.Release(GamepadButton.Right);
        Assert.That((Selected, TakeHappened()), Is.EqualTo(("Slider", "")));

        Host.Press(GamepadButton.Right);
        Assert.That(TakeHappened(), Is.EqualTo("step"));
    }

    [Test]
    public void A_control_never_leads_out_of_the_context_by_itself()
    {
        // Above stands straight over Left, so it would be the natural target, but it is not under
        // Screen and so not in the context.
        var outside = new SceneObject("Outside") { new Canvas(), new SceneObject("Above") { Place.BottomLeft(70, 400, 60, 40), new Button() } };
        outside.EnterScene();

        Host.Press(GamepadButton.Up);

        Assert.That(Selected, Is.EqualTo("Left"));
    }
}
