/*
 * Checks that RegisterGlobalInputActions offers its actions only while enabled, using the shared
 * on and off sequence of ContextTest.
 */
using zyv.core.input.context;

namespace Tests.ui.contexts.registrars;

public sealed class RegisterGlobalInputActionsTests : ContextTest
{
    [Test]
    public void Actions_run_while_their_registrar_is_enabled() =>
        AssertActsOnlyWhileEnabled(Screen.Add(new RegisterGlobalInputActions { inputActions = [OnCancel("back")] }), "back");
}
