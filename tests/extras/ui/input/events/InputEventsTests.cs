/*
 * Checks components that pass button presses on as events: a hold bound to the selection, and a
 * click handed through a button to a toggle.
 */
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.input.ui;

namespace Tests.ui.input;

public class InputEventsTests : ModuleTest
{
    [Test]
    public void A_hold_that_needs_the_selection_begins_only_there_and_ends_when_that_leaves()
    {
        AddButton("Other", 100, 300);
        var held = new EventsForButtonPressInput { inputID = "Cancel", mustBeSelected = true };
        held.onInputPressedChange.Add(isPressed => Happened.Add($"{isPressed}"));
        AddButton("Card", 200, 300).gameObject.Add(held);
        TakeGamepad();

        Host.Hold(GamepadButton.East);
        Assert.That(Happened, Is.Empty);
        Host.Release(GamepadButton.East);
        // Drops whatever the release has written, so that only the second hold is judged.
        Happened.Clear();

        Host.Press(GamepadButton.Right);
        Host.Hold(GamepadButton.East);
        // East is still held here; the "False" comes from the selection leaving the card.
        Host.Press(GamepadButton.Left);
        Assert.That(TakeHappened(), Is.EqualTo("True, False"));
    }

    [Test]
    public void A_passed_click_needs_an_interactable_button_and_can_flip_a_toggle()
    {
        var (button, toggle, states) = (AddButton("Button", 100, 300), Add("Toggle", 200, 300, new Toggle()), Screen.Add(new EventsForToggleState()));
        var click = Screen.Add(new ButtonClickPassthrough { button = button });
        // A click runs from the passthrough to the button, whose own listener writes "Button",
        // then to the toggle and on to the listener for its new state. That order gives "Button,
        // on", and the second click "Button, off".
        button.onClick.Add(Screen.Add(new ToggleClickPassthrough { toggle = toggle }).Event_ClickToggle);
        toggle.onChanged.Add(states.Event_OnToggle);
        states.OnToggleOn.Add(() => Happened.Add("on"));
        states.OnToggleOff.Add(() => Happened.Add("off"));

        click.Event_ClickButton();
        click.Event_ClickButton();
        // A button that is not interactable swallows the third click, so neither its name nor a
        // toggle change follows.
        button.Interactable = false;
        click.Event_ClickButton();

        Assert.That(TakeHappened(), Is.EqualTo("Button, on, Button, off"));
    }
}
