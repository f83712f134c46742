/*
 * Checks that a command waiting for Cancel can start while the event system is off, hears a press
 * once it is on, and gives the input back whether it was finished or interrupted.
 */
using zyv.core.commands;
using zyv.core.input.context;

namespace Tests.ui.contexts.actions;

public sealed class UntilGlobalInputActionTests : ContextTest
{
    [TestCase(false, "heard")]
    [TestCase(true, "")]
    public void A_command_waits_for_the_event_system_and_for_its_input_and_then_lets_go_of_it(bool interrupts, string outcome)
    {
        // Registered first, this action is heard again only after the command has let go of
        // Cancel.
        Globals.RegisterInput(OnCancel("other", priority: 0));
        Events.enabled = false;
        var wait = new UntilGlobalInputAction("Menu", "Cancel").ThenMaybe(() => Happened.Add("heard")).WithInterrupt();
        CommandUtil.Execute(wait);
        Events.enabled = true;
        Host.RunFrames(3);

        if (interrupts)
            wait.Interrupt();
        Assert.That(interrupts ? TakeHappened() : AfterEscape(), Is.EqualTo(outcome));
        Assert.That(AfterEscape(), Is.EqualTo("other"));
    }
}
