/*
 * Checks how a single command starts, waits, nests, fails and ends, and what the executor and the
 * registry's lists say about it. Some tests start commands with CommandUtil.Execute, which runs
 * them up to their first real wait within the call, and then run frames. Others call MoveNext
 * themselves to look at one step at a time. CleansUp and EndsItself note when their finally blocks
 * run, which shows how far an early end reaches.
 */
using System.Collections;
using zyv.core.commands;

namespace Tests.Runtime.Commands;

public sealed class CommandTests : ClientTest
{
    [Test]
    public void A_command_that_never_waits_has_ended_when_it_was_started()
    {
        // Nested steps and the action need no frame either, so all four notes are there when
        // Execute returns.
        var command = Steps("a", Steps("nested"), new AtomicAction(() => Happened.Add("action")), "b").AsCommand();
        CommandUtil.Execute(command);
        Assert.That(TakeHappened(), Is.EqualTo("a, nested, action, b"));
        Assert.That((command.Started, command.Completed), Is.EqualTo((true, true)));
    }

    [Test]
    public void A_nested_command_hands_over_in_the_frame_in_which_it_ends()
    {
        CommandUtil.Execute(Steps(Steps(null, "inner ends").AsCommand(), "outer goes on"));
        Assert.That(Happened, Is.Empty);
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("inner ends, outer goes on"));
    }

    [Test]
    public void Another_command_can_wait_for_the_handle_while_an_async_one_is_not_waited_for()
    {
        // Arguments are evaluated first, so "awaited" has already started when the outer command
        // receives its handle. The AsyncCommand is started but not waited for, so "last" comes
        // before "beside".
        CommandUtil.Execute(Steps(CommandUtil.Execute(Steps(null, "awaited")), new AsyncCommand(Steps(null, "beside").AsCommand()), "last"));
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("awaited, last"));
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("beside"));
    }

    [Test]
    public void An_exception_ends_the_command_and_reaches_who_stepped_it()
    {
        var command = Steps(null, new AtomicAction(() => throw new InvalidOperationException("Lost."))).AsCommand();
        Assert.That(command.MoveNext());
        // Stepped by hand, the outer command only hands out the action as Current and does not run
        // it. The exception therefore comes from the inner MoveNext.
        Assert.That(command.MoveNext());
        var inner = (Command)command.Current!;
        Assert.That(inner.MoveNext, Throws.InvalidOperationException.With.Message.EqualTo("Lost."));
        Assert.That(inner.Completed);
        // After the failure a further step returns false and does not throw again.
        Assert.That(inner.MoveNext(), Is.False);
    }

    [Test]
    public void One_that_fails_leaves_the_others_running()
    {
        // This one is already waiting when the next fails, so the frame shows that the failure did
        // not stop it.
        CommandUtil.Execute(Steps(null, "other"));
        CommandUtil.Execute(new AtomicAction(() => throw new InvalidOperationException("Lost.")));
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("other"));
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: Managers (CommandExecutor): InvalidOperationException: Lost." }));
    }

    [Test]
    public void Asking_for_the_value_too_early_is_said_once()
    {
        var command = new Noop();
        // Both reads give null, but only the first logs the error.
        Assert.That((command.Current, command.Current), Is.EqualTo(((object?)null, (object?)null)));
        Assert.That(Logged, Is.EqualTo(new[] { "Error: Current was called before MoveNext!" }));
        Assert.That(command.ToString(), Is.EqualTo("Noop"));
    }

    [Test]
    public void Whoever_stops_a_command_lets_all_of_it_clean_up()
    {
        // The inner command waits on a null, so both stand inside their try blocks when Stop
        // comes. The inner one has to clean up before the one that waits for it.
        var command = new CleansUp(Happened, "outer", new CleansUp(Happened, "inner", null).AsCommand());
        var routine = CommandUtil.Execute(command);
        routine.Stop();
        Assert.That(TakeHappened(), Is.EqualTo("inner cleans up, outer cleans up"));
        Assert.That(command.Completed);
    }

    [TestCase(false)]
    [TestCase(true)]
    public void A_command_that_ends_itself_does_no_more_and_cleans_up(bool byDispose)
    {
        var command = new EndsItself(Happened, byDispose);
        CommandUtil.Execute(Steps(command, "caller goes on"));
        // The step that ends the command still runs on to its next yield, hence "step runs out".
        // The five seconds are not waited for, the finally block runs, and the caller goes on
        // within the same Execute.
        Assert.That(TakeHappened(), Is.EqualTo("ends, step runs out, clean, caller goes on"));
    }

    [Test]
    public void The_lists_for_people_tell_what_runs_and_what_waits()
    {
        var executor = CommandExecutor.Get();
        Assert.That(executor.getPendingCommands(), Is.EqualTo("Pending Commands:Empty"));

        var waiting = new Noop();
        CommandUtil.Execute(new Until(() => false));
        // The yielded 1 keeps this command from ending within the call, so it is still listed as
        // running, ahead of the older Until.
        CommandUtil.Execute(Steps(1, "over"));
        Assert.That(executor.getPendingCommands(), Is.EqualTo("Pending Commands:\n\nNoop"));
        Assert.That(executor.getExecutingCommands(), Does.Match("^Running Commands:\n\nExecuteEnumerator for: .*\n\nUntil: .* from .*CommandTests$"));
        // The registry does not keep commands alive, so without this the pending one could be
        // collected before the list is read.
        GC.KeepAlive(waiting);
    }

    private sealed class CleansUp(List<string> happened, string name, object? yielded) : Command
    {
        protected override IEnumerator execute()
        {
            try
            {
                yield return yielded;
            }
            finally
            {
                happened.Add($"{name} cleans up");
            }
        }
    }

    /// <summary>
    /// byDispose chooses between the two ways in which a command can end itself from within; both
    /// must give the same notes.
    /// </summary>
    private sealed class EndsItself(List<string> happened, bool byDispose) : Command
    {
        protected override IEnumerator execute()
        {
            try
            {
                happened.Add("ends");
                if (byDispose)
                    Dispose();
                else
                    MarkCompleted();
                happened.Add("step runs out");
                yield return Wait.Seconds(5);
                happened.Add("never");
            }
            finally
            {
                happened.Add("clean");
            }
        }
    }
}
