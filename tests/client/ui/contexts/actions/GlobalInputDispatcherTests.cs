/*
 * Checks how globally registered actions compete with those of the active context for one key, and
 * what the dispatcher accepts when actions are unregistered. AfterEscape shows the winner.
 */
using zyv.core;
using zyv.core.commands;
using zyv.core.input.context;

namespace Tests.ui.contexts.actions;

public sealed class GlobalInputDispatcherTests : ContextTest
{
    /// <summary>
    /// The global "high" has 200 and counts as 1200, so a context action loses with 1150 and wins
    /// with 1201. If the context suppresses global input, even 0 is enough.
    /// </summary>
    [TestCase(100, false, "high")]
    [TestCase(1150, false, "high")]
    [TestCase(1201, false, "context")]
    [TestCase(0, true, "context")]
    public void Every_global_action_ranks_a_thousand_higher_unless_it_is_suppressed(int priority, bool suppresses, string winner)
    {
        InputAction[] globals = [OnCancel("low", 100), OnCancel("high", 200)];
        Array.ForEach(globals, Globals.RegisterInput);
        Contexts.AddContext(new InputContext([], [], [OnCancel("context", priority)], suppresses, 0));

        Assert.That(AfterEscape(), Is.EqualTo(winner));
        // The extra thousand must not be written into the action itself, or it would pile up on
        // each registration.
        Assert.That(globals.Select(action => action.PriorityNum), Is.EqualTo([100, 200]));
    }

    [Test]
    public void Only_an_id_that_it_never_saw_cannot_be_unregistered()
    {
        var action = OnCancel("gone");
        Assert.That(() => Globals.UnregisterInput(action), Throws.InvalidOperationException);
        Globals.RegisterInput(action);
        Globals.UnregisterInput(action);
        // The id has been seen by now, so a repeated call is accepted quietly, unlike the one
        // before any registration.
        Globals.UnregisterInput(action);
        Assert.That((AfterEscape(), Logged.Count()), Is.EqualTo(("", 0)));
    }
}
