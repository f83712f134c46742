/*
 * Runs the same check against two sequence registries, so their differences show side by side. The
 * registry type is created by reflection, asked for a sequence by name, and the result is started
 * with one child command.
 */
using ravirorade.obel;
using Vesk.utils.ids;
using vorn.match;
using zyv.core.match.commands;

namespace Tests;

public class ParseAndRunSequenceCommandTests : SequenceTest
{
    [SetUp]
    public void LayTable() => Lay("Hand: a b c, Trick: d, Won:");

    /// <summary>
    /// SortHand gives a different generic type in each registry. GeneralEvent completes without
    /// running its child, so nothing is recorded.
    /// </summary>
    [TestCase(typeof(ZOVObelSequenceCommands), "SortHand", "ObelGenericSequence", "child")]
    [TestCase(typeof(ZOVObelSequenceCommands), "PassToPlayer", "PassToPlayerSequence", "child")]
    [TestCase(typeof(ZOVObelSequenceCommands), "StartTurn", "StartTurnSequence", "child")]
    [TestCase(typeof(ZOVObelSequenceCommands), "GeneralEvent", "GeneralEventSequence", "")]
    [TestCase(typeof(ObelSequenceCommands), "SortHand", "GenericSequence", "child")]
    public void The_name_of_a_sequence_chooses_its_road(Type registry, string name, string expected, string happened)
    {
        // Activator needs a public parameterless constructor on each registry.
        var factory = (ISequenceToCommandFactory)Activator.CreateInstance(registry)!;

        var sequence = Start(factory.Create(SequenceID.Empty, name, null, Commands("child"), isRoot: false)!);

        Assert.That((sequence.GetType().Name, sequence.Completed, TakeHappened()), Is.EqualTo((expected, true, happened)));
    }
}
