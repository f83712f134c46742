/*
 * Checks the components that tie an input to an action, a button or a toggle. Each test puts them
 * on a screen, lets frames run so that they can register, and presses Escape with AfterEscape,
 * which returns what the callbacks reported for that press.
 */
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.input.context;

namespace Tests.ui.contexts.registrars;

public sealed class InputRegistrarTests : ContextTest
{
    [Test]
    public void Actions_run_while_their_registrar_is_enabled() =>
        AssertActsOnlyWhileEnabled(Screen.Add(new RegisterContextInputActions { inputActions = [OnCancel("back")] }), "back");

    [Test]
    public void An_action_stays_in_the_context_of_its_screen_and_one_that_was_refused_takes_no_other_away()
    {
        var refused = new RegisterContextInputActions { inputActions = [OnCancel("second")] };
        // The first registrar comes before the refused one in the same object, so it takes Cancel
        // and the second is logged as a duplicate. Disabling the loser must then leave the
        // winner's entry alone.
        Screen.Add(new SceneObject { new CreateHeirarchicalInputContext(), new RegisterContextInputActions { inputActions = [OnCancel("first")] }, refused });
        Host.RunFrames(2);
        Assert.That(Logged.Single(), Does.Contain("more than one entry for input Cancel"));
        refused.enabled = false;

        var cover = AddContext(0);
        // The action belongs to the context of its own screen, so it is silent while another
        // context covers that one and returns when the cover is gone.
        Assert.That(AfterEscape(), Is.Empty);
        Contexts.RemoveContext(cover);
        Assert.That(AfterEscape(), Is.EqualTo("first"));
    }

    [Test]
    public void On_a_prompt_actions_wait_until_it_has_opened()
    {
        AddContext(0);
        var opening = AddContext(int.MaxValue);
        // Added while the topmost context is still there, the action must end up in the one below
        // once that is removed.
        Screen.Add(new RegisterContextInputActions { inputActions = [OnCancel("back")] });
        Host.RunFrames(2);
        Contexts.RemoveContext(opening);
        Host.RunFrames();
        Assert.That(AfterEscape(), Is.EqualTo("back"));
    }

    /// <summary>
    /// A button that is not interactable is clicked only if that is ignored. If the context is
    /// asked, even an interactable one fails, because it lies outside the context.
    /// </summary>
    [TestCase(true, false, false, "clicked, success")]
    [TestCase(false, false, false, "failure")]
    [TestCase(false, true, false, "clicked, success")]
    [TestCase(true, false, true, "failure")]
    public void A_shortcut_clicks_a_button_outside_the_context_as_far_as_it_may(bool interactable, bool ignoresThat, bool asksContext, string happened)
    {
        var shortcut = new TryClickButtonOnInput { inputId = "Cancel", button = AddButton("Close"), ignoreInteractable = ignoresThat, checkIfValidSelectable = asksContext };
        shortcut.button.Interactable = interactable;
        shortcut.button.onClick.Add(() => Happened.Add("clicked"));
        shortcut.onSuccessEvent.Add(() => Happened.Add("success"));
        shortcut.onFailureEvent.Add(() => Happened.Add("failure"));
        Screen.Add(shortcut);
        Host.RunFrames(2);
        Assert.That(AfterEscape(), Is.EqualTo(happened));
    }

    [Test]
    public void The_shortcut_of_a_copy_flips_the_toggle_of_that_copy()
    {
        var toggle = new Toggle();
        // The callback hangs on the toggle of the copy, so it is heard only if copying has
        // redirected the shortcut's reference from the original toggle.
        var copy = new SceneObject { toggle, new TryFlipToggleOnInput { inputId = "Cancel", toggle = toggle } }.Copy(Screen.transform).Get<Toggle>()!;
        copy.onChanged.Add(isOn => Happened.Add($"{isOn}"));
        Host.RunFrames(2);
        Assert.That((AfterEscape(), AfterEscape()), Is.EqualTo(("True", "False")));
    }
}
