/*
 * Checks that a stepper moves through its choices by keys and arrows, and that its words, value
 * and beads agree. The tests show a stepper, act on it through the host, and read its state or
 * what its two events told.
 */
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;

namespace Tests;

public class StepperTests : SkinTest
{
    private static readonly string[] Lengths = ["Short", "Normal", "Long"];

    /// <summary>
    /// With three choices, Right from 2 wraps to 0 and Left from 0 wraps to 2. Enter steps forward
    /// like Right, while Down leaves the value alone.
    /// </summary>
    [TestCase(0, Key.Right, "Normal")]
    [TestCase(2, Key.Right, "Short")]
    [TestCase(0, Key.Left, "Long")]
    [TestCase(2, Key.Enter, "Short")]
    [TestCase(1, Key.Down, "Normal")]
    public void Keys_step_through_the_choices_and_wrap_at_both_ends(int from, Key key, string choice)
    {
        Show(Steppers.Of(Lengths, new Stepper { Value = from }).Its(out Stepper stepper).Its(out Label words));
        Host.Press(Key.Tab);

        Host.Press(key);

        Assert.That((words.Text, Lengths[stepper.Value], Lengths[stepper.Beads!.Chosen]), Is.EqualTo((choice, choice, choice)));
    }

    [Test]
    public void An_arrow_tells_the_new_choice_and_the_step_and_hands_the_keys_to_the_stepper()
    {
        // A second control on the screen, so that the stepper isn't selected merely for being the
        // only one.
        Screen.Add(Buttons.Plain("First").At(30, 200));
        Show(Steppers.Of(Lengths).Its(out Stepper stepper));
        var told = new List<string>();
        stepper.onChanged.Add(value => told.Add($"now {value}"));
        stepper.onStepped.Add(step => told.Add($"by {step}"));

        Host.Click(stepper.Previous!);
        Host.Press(Key.Tab);

        // One step back from 0 wraps to 2, yet the step is told as -1 and not as +2. The new value
        // is told before the step.
        Assert.That(told, Is.EqualTo(new[] { "now 2", "by -1" }));
        Assert.That(stepper.IsSelected);
    }

    [Test]
    public void Without_choices_it_leaves_its_words_to_the_screen_and_still_tells_the_steps()
    {
        // With no choices there is nothing to count through, so Value stays 0 while the step of 1
        // still reaches the handler, whose words must stand.
        Show(Steppers.Of([]).Its(out Stepper stepper).Its(out Label words));
        stepper.onStepped.Add(step => words.Text = $"{step}");

        Host.Click(stepper.Next!);

        Assert.That((words.Text, stepper.Value), Is.EqualTo(("1", 0)));
    }
}
