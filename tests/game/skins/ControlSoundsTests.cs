/*
 * Checks which sounds controls make when mouse, finger, keys or gamepad reach and press them.
 * Kinds maps a name to a factory, and KindNames feeds those names to the parametrised tests, so a
 * new entry is tried by all of these. HeardOf isolates one deed by forgetting earlier sounds, but
 * pointer and focus stay where the deed left them, so the order of deeds within a test matters.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;

namespace Tests;

/// <summary>One deed, one sound: a tick for arriving at a control, a click for pressing it.</summary>
public sealed class ControlSoundsTests : SkinTest
{
    private const string Tick = Tricks.GameSounds.Hover;
    private const string Click = Tricks.GameSounds.Button;

    /// <summary>
    /// Holds factories and not finished controls, because this table is shared by the test cases
    /// while a control belongs to the screen of just one.
    /// </summary>
    private static readonly Dictionary<string, Func<SceneObject>> Kinds = new()
    {
        ["button"] = () => Buttons.Brass("Next"),
        ["switch"] = () => Toggles.Switch(),
        ["slider"] = () => Sliders.WithNumber(new Slider()),
        ["stepper"] = () => Steppers.Of(["Short", "Long"]),
        ["drop-down"] = () => DropDowns.Of(["Low", "High"]),
        ["row"] = () => Lists.Row(new Toggle(), Texts.Line("Mira", Tricks.Look.Letters.Label)),
    };

    private static IEnumerable<string> KindNames => Kinds.Keys;

    [TestCaseSource(nameof(KindNames))]
    public void The_mouse_ticks_as_it_comes_and_clicks_once(string kind)
    {
        var target = PlaceToPress(kind);

        Assert.That(HeardOf(() => Host.MoveMouse(target)), Is.EqualTo([Tick]));
        // The pointer already rests on the target from the step before, so the click must not
        // bring a second tick.
        Assert.That(HeardOf(() => Host.Click(target)), Is.EqualTo([Click]));
        Assert.That(HeardOf(() => Host.MoveMouse(Nowhere)), Is.Empty);
    }

    [TestCaseSource(nameof(KindNames))]
    public void A_finger_only_clicks(string kind)
    {
        var target = PlaceToPress(kind);

        Assert.That(HeardOf(() => Host.Tap(target)), Is.EqualTo([Click]));
    }

    [Test]
    public void The_focus_ticks_at_every_visit_and_a_submit_clicks_once([ValueSource(nameof(KindNames))] string kind, [Values] bool byGamepad)
    {
        Show(Kinds[kind]());
        // A second control gives the focus somewhere to go, since moves between two places are
        // what should tick.
        var below = Screen.Add(Buttons.Plain("Back").At(30, 200)).Get<Button>()!;
        Settle();
        Assert.That(Press(Key.Down, GamepadButton.Down), Is.EqualTo([Tick]), "as the focus appears");
        // Which control gets the focus first depends on the kind. One more press brings it to the
        // lower button if need be, so that the moves up, down and up start from the same place and
        // end on the control under test.
        if (!below.IsSelected)
            Press(Key.Down, GamepadButton.Down);

        Assert.That(Press(Key.Up, GamepadButton.Up), Is.EqualTo([Tick]));
        Assert.That(Press(Key.Down, GamepadButton.Down), Is.EqualTo([Tick]));
        Assert.That(Press(Key.Up, GamepadButton.Up), Is.EqualTo([Tick]));
        Assert.That(Press(Key.Enter, GamepadButton.South), Is.EqualTo([Click]));

        string[] Press(Key key, GamepadButton button) => HeardOf(byGamepad ? () => Host.Press(button) : () => Host.Press(key));
    }

    [Test]
    public void Arrows_click_a_stepper_and_tick_through_an_open_list()
    {
        Show(Kinds["stepper"]()).Get<Stepper>()!.Step(0);
        Screen.Add(Kinds["drop-down"]().At(30, 150));
        // Puts the focus on the screen before the measured keys; the sounds of this press are
        // dropped.
        HeardOf(() => Host.Press(Key.Up));

        // Right and Left step the stepper (two clicks), Down goes on to the drop-down (tick) and
        // Enter opens it (click). Down moves from "Low" to "High" (tick), the next Down finds no
        // further option and is silent, and Enter chooses (click).
        Key[] keys = [Key.Right, Key.Left, Key.Down, Key.Enter, Key.Down, Key.Down, Key.Enter];
        Assert.That(keys.Select(key => string.Join('+', HeardOf(() => Host.Press(key)))), Is.EqualTo([Click, Click, Tick, Click, Tick, "", Click]));
    }

    [Test]
    public void A_button_that_takes_itself_away_is_heard_all_the_same()
    {
        var piece = Show(Buttons.Brass("Next").Its(out Button button));
        // The button is inactive before its click has been dealt with, so the sound must not
        // depend on the button staying active.
        button.onClick.Add(() => piece.IsActive = false);
        HeardOf(() => Host.Press(Key.Down));

        Assert.That(HeardOf(() => Host.Press(Key.Enter)), Is.EqualTo([Click]));
    }

    /// <summary>
    /// A stepper is pressed by its arrows, so its Next arrow stands in for it; the other kinds are
    /// pressed on the control itself.
    /// </summary>
    private Selectable PlaceToPress(string kind) =>
        Show(Kinds[kind]()).GetBelow<Selectable>()! is var control && control is Stepper stepper ? stepper.Next! : control;

    private string[] HeardOf(Action deed)
    {
        // Forgetting comes first, so that sounds of the set-up don't count, and the settling comes
        // last, so that sounds with a short delay do.
        Host.Forget();
        deed();
        Settle();
        return [.. Heard];
    }
}
