/*
 * Checks in which order FlavoredSelectionNodeCommandFactory runs the commands of selection nodes,
 * and that it lets go of them afterwards. The nested Server is the command for the kinds Suit and
 * Rank, and its coroutines write what they do into the shared list of steps. OpenOffer makes an
 * offer with one node of each kind; StepsAfter empties the list, makes the moves, runs four frames
 * and returns what was written.
 */
using System.Collections;
using Networking.selection.messages;
using Networking.selection.targetinformation;
using Vesk.messages.sequence;
using vorn.src.matchMaking.messages;
using vorn.src.vorn.match;
using zyv.core.data;
using zyv.core.match.selection;

namespace Tests.match.selection;

public sealed class FlavoredSelectionNodeCommandFactoryTests : OfferTest
{
    /// <summary>
    /// Static because the factory creates the commands, so a test has no instance to hand a list
    /// to. MakeFactory empties it, or steps of an earlier test would remain.
    /// </summary>
    private static readonly List<string> steps = [];

    private FlavoredSelectionNodeCommandFactory factory = null!;

    [SetUp]
    public void MakeFactory()
    {
        steps.Clear();
        factory = Selection.gameObject!.Add(new FlavoredSelectionNodeCommandFactory());
        Host.RunFrames(2);
    }

    [Test]
    public void A_command_leaves_its_node_before_the_next_one_enters_and_hears_which_way_the_player_went()
    {
        OpenOffer();
        Assert.That(StepsAfter("p >"), Is.EqualTo("enter Suit, idle"));
        // The finally block of idle writes "end" first; then Suit has to finish its exit before
        // Rank enters.
        Assert.That(StepsAfter("a >"), Is.EqualTo("end, exit Suit, enter Rank, idle"));
        Assert.That(StepsAfter("<"), Is.EqualTo("end, back out of Rank, back in Suit, idle"));

        // The node that comes and goes within a frame is passed over.
        Assert.That(StepsAfter("b > d >"), Is.EqualTo("end, exit Suit"));
        Assert.That(factory.CurrentCommand, Is.InstanceOf<NullSelectionCommand>());
    }

    [Test]
    public void What_the_table_shows_waits_for_the_choice_until_the_player_has_resigned()
    {
        var queue = new PredictPlayQueue();
        Assert.That(queue.Blocking, Is.False);

        OpenOffer();
        StepsAfter("p >");
        Assert.That(queue.Blocking);

        // No frame runs between this and the check, so the resignation has to lift the block at
        // once.
        queue.Enqueue(new SequenceMessage(null, new ResignedFromGame()), out var error);
        Assert.That((queue.Blocking, error.Succeeded), Is.EqualTo((false, true)));
    }

    [Test]
    public void An_offer_that_ends_silently_leaves_no_command_behind_and_neither_does_the_table()
    {
        var served = Serve();
        Selection.EndOfferSilently();
        Assert.That(StepsAfter(""), Is.EqualTo("end, exit Suit"));
        // Collects only after the exit has run, since until then the factory still needs the
        // command.
        GC.Collect();
        Assert.That(served.IsAlive, Is.False);

        OpenOffer();
        StepsAfter("p >");
        factory.gameObject!.Destroy();
        // Destroying the object ends idle, whose finally block still writes "end", but no exit
        // runs, so "exit Suit" is missing here.
        Assert.That(StepsAfter(""), Is.EqualTo("end"));

        // A method of its own, so that no local variable of the test keeps the command alive when
        // the collector runs.
        WeakReference Serve()
        {
            OpenOffer();
            StepsAfter("p >");
            return new WeakReference(factory.CurrentCommand);
        }
    }

    private static EntityListTargetInformation OfKind(string kind, EntityListTargetInformation step)
    {
        step.OverrideKind = kind;
        return step;
    }

    private void OpenOffer()
    {
        // The offer has one source, p, with two steps: a or b for Suit, then c or d for Rank.
        Open(new SelectionWithTargetsRequired { TargetMap = { [Id('p')] = [OfKind("Suit", Step("ab")), OfKind("Rank", Step("cd"))] } });
        Host.RunFrames(3);
    }

    private string StepsAfter(string moves)
    {
        steps.Clear();
        Do(moves);
        Host.RunFrames(4);
        return string.Join(", ", steps);
    }

    [FlavoredClass("Suit", "Rank")]
    public sealed class Server(SelectionCommand previous, bool fromCancel) : SelectionCommand(previous, fromCancel)
    {
        /// <summary>
        /// Noted on entry, so that the exits name the kind that was entered without asking Node
        /// again.
        /// </summary>
        private string? kind;

        protected override IEnumerator enterFromAdvance() => Note($"enter {kind = Node!.Kind}");

        protected override IEnumerator exitFromAdvance() => Note($"exit {kind}");

        protected override IEnumerator enterFromCancel() => Note($"back in {kind = Node!.Kind}");

        protected override IEnumerator exitFromCancel() => Note($"back out of {kind}");

        protected override IEnumerator idle()
        {
            steps.Add("idle");
            try
            {
                // Goes on frame by frame until Finished is set. The finally block also writes
                // "end" if the coroutine is disposed of before that.
                while (!Finished)
                    yield return null;
            }
            finally
            {
                steps.Add("end");
            }
        }

        private static IEnumerator Note(string step)
        {
            // Writes a frame late on purpose: a command that started before the last one had
            // finished its exit would show up in the order of the steps.
            yield return null;
            steps.Add(step);
        }
    }
}
