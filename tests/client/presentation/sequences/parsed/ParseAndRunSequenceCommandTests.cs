/*
 * Checks how ParseAndRunSequenceCommand gathers moves into flights, and that its parallel sibling
 * launches the groups together. Each test starts from the table of LayTable, runs a command list
 * and compares the recorded flights with the mirror or the piles shown. The mirror may run ahead
 * of the flights, so the two are checked separately.
 */
using Vesk.utils.ids;
using vorn.src.match.sequences;
using vorn.src.match.sequences.vornCommands;
using zyv.core.commands;

namespace Tests;

public class ParseAndRunSequenceCommandTests : SequenceTest
{
    [SetUp]
    public void LayTable() => Lay("Hand: a b c, Trick: d, Won:");

    [Test]
    public void A_command_that_waits_holds_the_flights_back_and_the_mirror_is_final_before_the_first()
    {
        // The move of a stands before the waiting command, yet flies only after "handed over". By
        // then the mirror already has d in Won, although d's flight has not been recorded.
        var sequence = Start(new ParseAndRunSequenceCommand([.. Commands("a>Trick1"), Steps(null, "handed over").AsCommand(), .. Commands("d>Won0")], "Pass"));
        Assert.That(Happened, Is.Empty);

        Host.RunFrames(2);

        Assert.That((TakeHappened(), Mirror.ToString()), Is.EqualTo(("handed over, a>Trick", "Hand: b c, Trick: a, Won: d")));
        Assert.That(sequence.ToString(), Does.StartWith("[ParseAndRunSequenceCommand sequenceName:Pass, subCommand:[EntitiesMovedGroupCommand"));
    }

    [Test]
    public void A_move_to_the_present_slot_or_of_a_card_without_a_view_flies_nothing()
    {
        // x exists in the mirror alone, so it has no view to fly; b already lies in slot 1 of
        // Hand. With nothing to wait for, the first MoveNext returns false.
        AddToMirror("x", "Hand");

        Assert.That(new ParseAndRunSequenceCommand(Commands("b>Hand1 x>Won0"), "Play").MoveNext(), Is.False);

        Assert.That(Mirror.ToString(), Is.EqualTo("Hand: a b c, Trick: d, Won: x"));
        Assert.That(Logged.Concat(Happened), Is.Empty);
    }

    [Test]
    public void A_new_card_that_moves_on_flies_only_once()
    {
        // x is created in Won and moved on in the same list, and the only flight recorded is the
        // one to Trick.
        Play(new ParseAndRunSequenceCommand(Commands("+x:Won x>Trick0"), "Play"));

        Assert.That((TakeHappened(), Shown), Is.EqualTo(("x>Trick", "Hand: a b c, Trick: x d, Won:")));
        AssertAtRest();
    }

    [Test]
    public void Cards_that_were_gathered_before_an_inner_sequence_fly_before_its_own()
    {
        var inner = new GenericSequence(SequenceID.Empty, "Inner", Commands("a>Won0"));

        // The outer move of a must fly before Inner starts; otherwise a would go to Won first and
        // end in Trick.
        Play(new ParseAndRunSequenceCommand([.. Commands("a>Trick1"), inner, .. Commands("b>Trick0")], "Outer"));

        Assert.That((TakeHappened(), Shown), Is.EqualTo(("a>Trick, a>Won, b>Trick", "Hand: c, Trick: b d, Won: a")));
        AssertAtRest();
    }

    [Test]
    public void Piles_whose_ids_have_the_same_hash_are_told_apart()
    {
        EntityID[] twins = [new(new Guid("00000001-0000-0000-0000-000000000000")), new(new Guid("00000000-0000-0001-0000-000000000000"))];
        // This guards the premise: only if the two different ids collide does the test show that
        // piles are compared by more than their hash.
        Assert.That(twins[0].GetHashCode(), Is.EqualTo(twins[1].GetHashCode()));
        // The views are cleared before the piles get new ids and built again afterwards, so that
        // they are registered under the twins.
        Views.Clear();
        Mirror.MapEntityID(Id("Trick"), twins[0]);
        Mirror.MapEntityID(Id("Won"), twins[1]);
        Views.OnDeserialize();
        Host.RunFrames();

        Play(new ParseAndRunSequenceCommand(Commands("a>Trick1 b>Won0"), "Play"));

        Assert.That(TakeHappened(), Is.EqualTo("a>Trick, b>Won"));
        AssertAtRest();
    }

    [Test]
    public void In_parallel_all_groups_set_out_at_once()
    {
        Start(new ParseAndRunParallelCommand(Commands("a>Won0 d>Won1"), "Play"));

        // No frame has been run since Start, so both flights must have set out in the first step.
        Assert.That(TakeHappened(), Is.EqualTo("a>Won, d>Won"));
        Host.RunFrames(2 * FramesOfAFlight);
        AssertAtRest();
    }
}
