/*
 * Runs commands wrapped in a blocking input context and checks that keys and selection are dead
 * meanwhile and return afterwards. The work waits for a flag, so the test decides when it ends,
 * and each case ends it differently.
 */
using System.Collections;
using zyv.core;
using zyv.core.commands;

namespace Tests.ui.contexts;

public sealed class WithBlockingInputContextTests : ContextTest
{
    [TestCase("ends", 0)]
    [TestCase("throws", -1)]
    [TestCase("is interrupted", -2)]
    [TestCase("fails", -3)]
    public void Keys_do_nothing_until_the_command_is_over_in_whatever_way(string end, int code)
    {
        AddContext(40, AddButton("Play"));
        Globals.RegisterInput(OnCancel("global"));
        var isOver = false;
        var inner = Work().Validate(_ => end == "fails" ? CoreErrors.GENERIC_DISCONNECTED : ErrorInfo.NONE);
        // Wrapped twice, so both blocking contexts have to go before "Play" is selected again. The
        // interrupt wraps the outside and must reach through both.
        var command = inner.WithBlockingInputContext().WithBlockingInputContext().WithInterrupt();
        CommandUtil.Execute(command);
        Assert.That((AfterEscape(), Selected), Is.EqualTo(("", "nothing")));

        isOver = true;
        if (end == "is interrupted")
            command.Interrupt();
        Host.RunFrames(2);
        // Escape and selection recover alike in all four cases, and only the status code tells how
        // the command ended.
        Assert.That((AfterEscape(), Selected, command.Status().Code), Is.EqualTo(("global", "Play", code)));

        IEnumerator Work()
        {
            while (!isOver)
                yield return null;
            if (end == "throws")
                throw new IOException();
        }
    }

    [Test]
    public void Where_no_contexts_are_managed_the_command_runs_all_the_same()
    {
        // Without a manager there is nothing to block with, and the wrapper must then just run the
        // steps.
        Contexts.DestroyNow();
        CommandUtil.Execute(Steps(null, "saved").WithBlockingInputContext());
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("saved"));
    }
}
