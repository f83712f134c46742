/*
 * Checks that the name given to Create decides the type of sequence: SortHand and PassToPlayer run
 * their child command at once, while GeneralEvent completes without running it, so nothing is
 * recorded for it.
 */
using ravirorade.obel;
using Vesk.utils.ids;

namespace Tests;

public class ZOVObelSequenceCommandsTests : SequenceTest
{
    [TestCase("SortHand", "ObelGenericSequence", "child")]
    [TestCase("PassToPlayer", "PassToPlayerSequence", "child")]
    [TestCase("GeneralEvent", "GeneralEventSequence", "")]
    public void The_name_of_a_sequence_chooses_its_road(string name, string expected, string happened)
    {
        Lay("Hand: a");

        var sequence = Start(new ZOVObelSequenceCommands().Create(SequenceID.Empty, name, null, Commands("child"), isRoot: false));

        Assert.That((sequence.GetType().Name, sequence.Completed, TakeHappened()), Is.EqualTo((expected, true, happened)));
    }
}
