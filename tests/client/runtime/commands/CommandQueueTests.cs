/*
 * Checks in which order and in which frame CommandQueue runs its commands. Each test has a new
 * PausableQueue in the scene, enqueues commands made from Steps, runs an exact number of frames
 * and compares what was noted. In Steps a string is noted, a null waits for a frame and a nested
 * enumerator is run in place. An idle queue takes a command's first step within Enqueue, and
 * frames do the rest, so the frame counts are part of what is tested.
 */
using System.Collections;
using Stage;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.sequence.commands;

namespace Tests.Runtime.Commands;

public sealed class CommandQueueTests : ClientTest
{
    private PausableQueue queue = null!;

    [SetUp]
    public void MakeQueue()
    {
        queue = new PausableQueue();
        new SceneObject("Match") { queue }.EnterScene();
    }

    [Test]
    public void An_idle_queue_runs_a_command_within_the_call()
    {
        var command = Steps("a").AsCommand();
        queue.Enqueue(command);
        Assert.That(TakeHappened(), Is.EqualTo("a"));
        // The command has already ended, so the queue no longer holds it. Contains(null) must be
        // false although no command is current.
        Assert.That((queue.Active, queue.Contains(command), queue.Contains(null)), Is.EqualTo((false, false, false)));
    }

    [Test]
    public void The_first_yield_is_waited_for_once()
    {
        Host.RunFrames(3);
        queue.Enqueue(Steps("a", Wait.Seconds(1), "b").AsCommand());
        // The wait is still on after 30 frames and over in the 31st. Waiting twice for the same
        // yield would put b much later.
        Host.RunFrames(30);
        Assert.That(TakeHappened(), Is.EqualTo("a"));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("b"));
    }

    [Test]
    public void Those_that_wait_run_in_order_within_the_frame_in_which_the_one_before_ends()
    {
        // The first command runs at once, so only three are counted as waiting. Its first null
        // lasts into the second frame and the other takes one more, so it ends in frame 3. The
        // others follow in that frame until "fourth" meets its own null; "fourth ends" would need
        // a further frame.
        Enqueue(Steps(null, null, "first ends"), Steps("second"), Steps(Steps("third"), "third ends"), Steps("fourth", null, "fourth ends"));
        Assert.That(queue.Count, Is.EqualTo(3));
        Host.RunFrames(1);
        Assert.That(Happened, Is.Empty);
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("first ends, second, third, third ends, fourth"));
    }

    [Test]
    public void A_command_that_fails_is_logged_and_dropped()
    {
        // The first failure happens inside Enqueue on an idle queue, the other when its turn comes
        // in a frame. Both times the next command still runs.
        Enqueue(Throws(), Steps(null, "a"), Throws(), Steps("b"));
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
        Assert.That(Logged, Has.Exactly(2).EndsWith("InvalidOperationException: Lost."));
    }

    [Test]
    public void What_the_first_step_enqueues_waits_for_its_end()
    {
        // The inner Enqueue comes while the outer one is still starting its command. The queue
        // must already count as busy, or "second" would run at once.
        queue.Enqueue(new Runs(() => queue.Enqueue(Steps("second").AsCommand()), Steps(null, "first ends")));
        Assert.That(Happened, Is.Empty);
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("first ends, second"));
    }

    [Test]
    public void A_paused_queue_ends_what_runs_and_holds_the_rest()
    {
        Enqueue(Steps(null, "running"), Steps("waiting"));
        queue.IsPaused = true;
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("running"));
        // Nothing runs any more, but the queue stays active because a command is still waiting.
        Assert.That((queue.CurrentCommand, queue.Active), Is.EqualTo(((Command?)null, true)));

        queue.IsPaused = false;
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("waiting"));

        // The pause only holds back commands that wait in line; an idle queue still starts a new
        // one at once.
        queue.IsPaused = true;
        Enqueue(Steps("meets an idle queue", null, "ends"));
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("meets an idle queue, ends"));
    }

    [Test]
    public void Clearing_leaves_the_running_command_alone()
    {
        Enqueue(Steps(null, "running"), Steps("waiting"));
        queue.Clear();
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("running"));
    }

    [Test]
    public void One_that_is_ended_from_outside_makes_room()
    {
        Enqueue(Steps(null, "never"), Steps("next"));
        // The command is disposed while it waits on its null, so "never" is not noted and the next
        // starts in the following frame.
        queue.CurrentCommand!.Dispose();
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("next"));
    }

    [Test]
    public void The_end_of_its_object_ends_what_it_runs()
    {
        // The first null lasts into the second frame, so two frames reach "still running" and the
        // destruction falls on the second null.
        Enqueue(Steps("running", null, "still running", null, "never"), Steps("never"));
        var running = queue.CurrentCommand!;
        Host.RunFrames(2);
        queue.gameObject.DestroyNow();
        Host.RunFrames(2);
        Assert.That(running.Completed);
        Assert.That(TakeHappened(), Is.EqualTo("running, still running"));
    }

    [Test]
    public void So_does_an_end_before_its_first_frame()
    {
        var running = new Until(() => false);
        queue.Enqueue(running);
        // No frame has run yet, so the command has only had its start within Enqueue, and it must
        // be completed all the same.
        queue.gameObject.DestroyNow();
        Assert.That(running.Completed);
    }

    [Test]
    public void A_failure_while_asking_for_a_pause_is_logged_and_holds_nothing()
    {
        Enqueue(Steps(null, "running"), Steps("waiting"));
        // From here on the pause check throws. The queue treats that as not paused, so "waiting"
        // still runs, and logs the failure a single time.
        queue.Failure = new InvalidOperationException("Lost.");
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("running, waiting"));
        Assert.That(Logged, Has.Exactly(1).EndsWith("InvalidOperationException: Lost."));
    }

    [Test]
    public void Starts_are_logged_on_demand_and_sequences_as_a_tree()
    {
        CommandExecutor.Get().LogExecutions = true;
        queue.Enqueue(new Noop());
        // The tree is built from the lists of children, two spaces for each level. The children
        // themselves are not run here, since executeSequence returns just a Noop.
        queue.Enqueue(new Deal("Deal", [new Noop(), new Deal("Turn up", [new Noop()])]));
        Assert.That(Logged, Is.EqualTo(new[]
        {
            "Log: Executing: zyv.core.commands.Noop.",
            "Log: Executing:\nDeal\n  Noop\n  Deal\n    Noop",
        }));
    }

    private void Enqueue(params IEnumerator[] commands)
    {
        foreach (var command in commands)
            queue.Enqueue(command.AsCommand());
    }

    private static IEnumerator Throws() => new AtomicAction(() => throw new InvalidOperationException("Lost."));

    private sealed class PausableQueue : CommandQueue
    {
        public bool IsPaused { get; set; }

        public Exception? Failure { get; set; }

        protected override bool getIsDequeuePaused() => Failure is null ? IsPaused : throw Failure;
    }

    private sealed class Runs(Action first, IEnumerator then) : Command
    {
        protected override IEnumerator execute()
        {
            // There is no yield in this method, so first runs as soon as execute is called, before
            // any step of then.
            first();
            return then;
        }
    }

    private sealed class Deal(string name, List<Command> children) : SequenceCommand(SequenceID.Empty, name, children)
    {
        protected override IEnumerator executeSequence() => new Noop();
    }
}
