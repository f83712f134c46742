/*
 * Checks that MatchCommandQueue holds back waiting commands as long as one registered pauser asks
 * for it, and that commands can be removed during the pause.
 */
using vorn.match;
using zyv.core.commands;

namespace Tests;

public sealed class MatchCommandQueueTests : ClientTest
{
    [Test]
    public void Commands_wait_while_any_pauser_asks_also_when_some_are_removed_meanwhile()
    {
        var queue = Managers.Add(new MatchCommandQueue());
        var (first, second) = (new Pauser(), new Pauser());
        var dropped = Steps("dropped").AsCommand();
        queue.Register(first);
        queue.Register(second);
        foreach (var command in new[] { Steps("a", null, "b").AsCommand(), Steps("c").AsCommand(), dropped, Steps("d").AsCommand() })
            queue.Enqueue(command);
        Host.RunFrames(5);

        // The predicate names the commands that stay: c and d are kept and only dropped goes.
        queue.RemoveWhere(command => command != dropped);
        first.PauseDequeue = false;
        Host.RunFrames(5);
        // The first command has run although second was asking all along, while c and d still
        // wait.
        Assert.That(TakeHappened(), Is.EqualTo("a, b"));

        queue.Unregister(second);
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("c, d"));
    }

    private sealed class Pauser : IPauseCommandQueue
    {
        public bool PauseDequeue { get; set; } = true;
    }
}
