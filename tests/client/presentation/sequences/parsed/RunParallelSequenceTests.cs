/*
 * Checks that RunParallelSequence launches inner sequences and loose commands together and stays
 * incomplete while they fly. The sequence is run through CommandUtil's queue, and frames are
 * counted by hand to look at it in mid-flight.
 */
using Vesk.utils.ids;
using vorn.src.match.sequences;
using vorn.src.match.sequences.marroCommands;
using zyv.core.commands;

namespace Tests;

public sealed class RunParallelSequenceTests : SequenceTest
{
    [Test]
    public void Inner_sequences_and_the_other_commands_set_out_together_and_it_waits_for_all()
    {
        Lay("Hand: a b c, Trick:, Won:, Deck:");
        var sequence = new RunParallelSequence(new SequenceID(), "RunParallel", [Inner("a>Trick0"), .. Commands("c>Deck0"), Inner("b>Won0")]);

        CommandUtil.Enqueue(sequence);
        Host.RunFrames(3);
        // c>Deck stands second in the list but is recorded last, after the moves of both inner
        // sequences.
        Assert.That((TakeHappened(), sequence.Completed), Is.EqualTo(("a>Trick, b>Won, c>Deck", false)));

        Host.RunUntil(() => sequence.Completed && PathCopies.Count == 0);
        Assert.That(Shown, Is.EqualTo("Hand:, Trick: a, Won: b, Deck: c"));
    }

    private GenericSequence Inner(string commands) => new(new SequenceID(), "Inner", Commands(commands));
}
