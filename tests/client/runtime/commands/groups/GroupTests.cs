/*
 * Checks how groups run their commands: side by side, staggered in time or in a row. Steps writes
 * its texts into Happened and yields its other values, so the text shows the order of starts and
 * ends while the host counts out frames. The last test follows an exception from deep in a nest of
 * routines to the callback of the outermost.
 */
using zyv.core.commands;

namespace Tests.Runtime.Commands.Groups;

public sealed class GroupTests : ClientTest
{
    [Test]
    public void Side_by_side_all_start_at_once_and_the_slowest_decides()
    {
        // The exception in the middle must neither keep b from starting nor the group from
        // completing. The first routine pauses twice, so the group is still busy after one frame.
        var group = new ExecuteParallel(Steps("a", null, null, "a ends").AsCommand(), Throws(), Steps("b").AsCommand());
        Assert.That(group.ToString(), Is.EqualTo("ExecuteParallel: Not yet executing."));
        CommandUtil.Execute(group);
        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
        Host.RunFrames(1);
        Assert.That(group.Completed, Is.False);
        Host.RunFrames(2);
        Assert.That((group.Completed, TakeHappened()), Is.EqualTo((true, "a ends")));
    }

    [Test]
    public void A_group_that_never_waits_ends_where_it_starts()
    {
        var group = new ExecuteParallel(() => [Steps("a").AsCommand(), Steps("b").AsCommand()]);
        Assert.That(CommandRegistry.GetPendingCommands(), Is.EqualTo(new[] { group }));
        CommandUtil.Execute(group);
        Assert.That((group.Completed, TakeHappened()), Is.EqualTo((true, "a, b")));
    }

    [Test]
    public void Staggered_starts_are_game_time_apart()
    {
        // Half a second is 15 frames here, so the starts fall on frames 0, 15 and 30.
        CommandUtil.Execute(new[] { "a", "b", "c" }.Select(name => Steps(name).AsCommand()).Parallel(0.5f));
        Host.RunFrames(14);
        Assert.That(TakeHappened(), Is.EqualTo("a"));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("b"));
        Host.RunFrames(15);
        Assert.That(TakeHappened(), Is.EqualTo("c"));
    }

    [Test]
    public void In_a_row_each_begins_in_the_step_in_which_the_one_before_ends()
    {
        var row = new ExecuteSerial(Steps("a", 1, 2, "a ends"), Steps("b"));
        // Driven by hand, without the host. The third MoveNext runs the first routine to its end,
        // runs the second in the same call and returns false, as that one yields nothing.
        Assert.That((row.MoveNext(), row.Current, row.MoveNext(), row.Current, row.MoveNext()), Is.EqualTo((true, 1, true, 2, false)));
        Assert.That(TakeHappened(), Is.EqualTo("a, a ends, b"));
    }

    /// <summary>
    /// After a good end the callback gets null, which leaves only the space behind the word.
    /// </summary>
    [TestCase(false, "callback ")]
    [TestCase(true, "callback Lost.")]
    public void A_safe_routine_tells_how_its_whole_nest_ended(bool throws, string expected)
    {
        CommandUtil.Execute(Steps(Steps(null, throws ? Throws() : new Noop()).AsCommand())
            .WithNestedExceptionHandling(failure => Happened.Add($"callback {failure?.Message}")));
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo(expected));
        Assert.That(Logged, Is.Empty);
    }

    private static AtomicAction Throws() => new(() => throw new InvalidOperationException("Lost."));
}
