/*
 * Switches a RegisterGlobalInputActions component off and on and presses Escape in each state, to
 * show that its actions are registered only while it is enabled.
 */
using zyv.core.input.context;

namespace Tests.ui.contexts.registrars;

public sealed class RegisterGlobalInputActionsTests : ContextTest
{
    [Test]
    public void Actions_run_while_their_registrar_is_enabled()
    {
        var registrar = Screen.Add(new RegisterGlobalInputActions { inputActions = [OnCancel("back")] });
        // It begins disabled and is enabled twice, which also covers registering the same action
        // again.
        foreach (var enabled in new[] { false, true, false, true })
        {
            registrar.enabled = enabled;
            Host.RunFrames(2);
            Assert.That(AfterEscape(), Is.EqualTo(enabled ? "back" : ""));
        }
        Assert.That(Logged, Is.Empty);
    }
}
