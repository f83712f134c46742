/*
 * Checks that CommandRegistry lists commands from their construction to their end, newest first,
 * without keeping them alive or blocking others during a walk.
 */
using System.Runtime.CompilerServices;
using zyv.core.commands;

namespace Tests.Runtime.Commands;

public sealed class CommandRegistryTests : ClientTest
{
    [Test]
    public void Commands_are_listed_newest_first_until_they_end()
    {
        // Constructing a command is enough to list it as pending; its first MoveNext turns it into
        // a running one.
        Command a = new While(() => true), b = new While(() => true), c = new While(() => true);
        Assert.That(CommandRegistry.GetPendingCommands(), Is.EqualTo(new[] { c, b, a }));

        b.MoveNext();
        Assert.That(CommandRegistry.GetRunningCommands(), Is.EqualTo(new[] { b }));
        Assert.That(CommandRegistry.GetPendingCommands(), Is.EqualTo(new[] { c, a }));
        // b is the only While that runs, so leaving it out gives false.
        Assert.That((CommandRegistry.IsRunning<While>(), CommandRegistry.IsRunning<While>(except: b)), Is.EqualTo((true, false)));

        b.Dispose();
        Assert.That(CommandRegistry.GetAllCommands(), Is.EqualTo(new[] { c, a }));
    }

    [Test]
    public void It_keeps_none_alive()
    {
        for (var i = 0; i < 1000; i++)
            Drop();
        GC.Collect();
        Assert.That(CommandRegistry.GetAllCommands(), Is.Empty);
    }

    [Test]
    public void A_walk_that_is_left_half_done_holds_nobody_up()
    {
        var kept = new Noop();
        using var walk = CommandRegistry.GetAllCommands().GetEnumerator();
        Assert.That(walk.MoveNext());

        // The walk is still open while another thread registers a command. The time limit turns a
        // deadlock into a failed test.
        var elsewhere = Task.Run(() => new Noop());
        Assert.That(elsewhere.Wait(TimeSpan.FromSeconds(10)));
        Assert.That(CommandRegistry.GetAllCommands(), Is.EqualTo(new[] { elsewhere.Result, kept }));
    }

    /// <summary>
    /// Not inlined, so that no reference lingers in the caller's frame and the collector can take
    /// the command.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Drop() => _ = new Noop();
}
