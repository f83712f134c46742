/*
 * Checks which sequence type the factory makes for a name, and that the sequence runs its child
 * command and completes as soon as it is started.
 */
using Vesk.utils.ids;
using vorn.match;

namespace Tests;

public class ObelSequenceCommandsTests : SequenceTest
{
    /// <summary>
    /// SortHand has no type of its own here and gets the generic one.
    /// </summary>
    [TestCase("SortHand", "GenericSequence")]
    [TestCase("StartTurn", "StartTurnSequence")]
    public void The_name_of_a_sequence_chooses_its_road(string name, string expected)
    {
        Lay("Hand: a");

        var sequence = Start(new ObelSequenceCommands().Create(SequenceID.Empty, name, null, Commands("child"), isRoot: false));

        Assert.That((sequence.GetType().Name, sequence.Completed, TakeHappened()), Is.EqualTo((expected, true, "child")));
    }
}
