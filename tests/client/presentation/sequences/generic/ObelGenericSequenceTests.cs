/*
 * Plays an ObelGenericSequence on a small table and checks the order of what it shows, the moment
 * the mirror changes and the way errors travel. LayTable lays the same three piles before each
 * test, and Sequence wraps parsed commands for Play or Start to run. Results are read from the
 * happenings, the mirror's text or the piles shown.
 */
using marro;
using Vesk.utils.ids;
using zyv.core.commands;

namespace Tests;

public class ObelGenericSequenceTests : SequenceTest
{
    [SetUp]
    public void LayTable() => Lay("Hand: a b, Trick: c, Won:");

    [Test]
    public void Effects_and_inner_sequences_show_themselves_at_their_place_after_all_changes_of_state()
    {
        var inner = Sequence("Inner", Commands("second *glow c>Won0"));

        // Inner sits between Outer's commands, so its plain "second" runs between "first" and
        // "third"; the effects and flights come only after all three, again in list order.
        Play(Sequence("Outer", [.. Commands("*spark a>Trick1 first"), inner, .. Commands("third *bell")]));

        Assert.That(TakeHappened(), Is.EqualTo("first, second, third, *spark of Outer, a>Trick, *glow of Inner, c>Won, *bell of Outer"));
        AssertAtRest();
    }

    [Test]
    public void The_mirror_learns_of_a_move_only_as_its_group_sets_out()
    {
        // Only a has left its pile so far: c stays in the mirror's Trick until the first flight is
        // over and its own group sets out.
        Start(Sequence("Play", Commands("a>Trick1 c>Won0")));
        Assert.That(Mirror.ToString(), Is.EqualTo("Hand: b, Trick: c a, Won:"));

        Host.RunFrames(FramesOfAFlight);
        Assert.That(Mirror.ToString(), Is.EqualTo("Hand: b, Trick: a, Won: c"));
    }

    [Test]
    public void An_error_in_an_inner_sequence_costs_no_move_and_the_first_error_is_passed_on()
    {
        Host.SkipsAnimations = true;
        var outer = Sequence("Outer", [Sequence("Inner", Commands("!first a>Trick1")), .. Commands("!second b>Won0")]);

        // With animations skipped, one MoveNext performs both moves and then throws "first";
        // "second" is only logged.
        Assert.That(() => outer.MoveNext(), Throws.InvalidOperationException.With.Message.EqualTo("first"));

        Assert.That(Shown, Is.EqualTo("Hand:, Trick: c a, Won: b"));
        Assert.That(Errors.Single(), Does.Contain("second"));
    }

    [Test]
    public void A_card_that_moves_twice_leaves_no_gap_in_the_pile_between()
    {
        Start(Sequence("Play", Commands("a>Trick1 a>Won0")));
        Host.RunFrames(3 * FramesOfAFlight);

        Assert.That(Shown, Is.EqualTo("Hand: b, Trick: c, Won: a"));
        AssertAtRest();
    }

    private static ObelGenericSequence Sequence(string name, List<Command> commands) => new(SequenceID.Empty, name, commands);
}
