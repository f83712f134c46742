/*
 * Runs the same promises against both sequence types, which NUnit passes in as the fixture's type
 * argument. A test writes its commands as a line, Sequence turns them into a command of that type,
 * and Happened collects plain commands and the groups of cards in the order in which they set out.
 * Play runs a sequence until its cards have landed, while tests that look at a moment in between
 * start it and count frames themselves. AssertAtRest then checks the end state.
 */
using marro;
using Vesk.utils.ids;
using vorn.src.match.sequences;
using zyv.core.commands;

namespace Tests;

/// <summary>What a sequence promises, by whichever of the two roads it is played.</summary>
[TestFixture(typeof(ObelGenericSequence))]
[TestFixture(typeof(GenericSequence))]
public class BothPipelinesTests(Type pipeline) : SequenceTest
{
    [SetUp]
    public void LayTable() => Lay("Hand: a b c, Trick: d, Won:");

    /// <summary>
    /// Neighbours share a flight only if both source and destination match: in the second line d's
    /// move parts a from b. A command that moves nothing, such as score, doesn't part them and runs
    /// before the flights. In the fifth line the new cards x and y have no pile to come from, so
    /// they don't fly with a.
    /// </summary>
    [TestCase("a>Trick1 b>Trick0 d>Won0", "ab>Trick, d>Won", "Hand: c, Trick: b a, Won: d")]
    [TestCase("a>Trick1 d>Won0 b>Trick1", "a>Trick, d>Won, b>Trick", "Hand: c, Trick: a b, Won: d")]
    [TestCase("a>Trick1 d>Hand0 b>Trick0", "a>Trick, d>Hand, b>Trick", "Hand: d c, Trick: b a, Won:")]
    [TestCase("a>Trick1 score b>Trick2", "score, ab>Trick", "Hand: c, Trick: d a b, Won:")]
    [TestCase("+x:Won +y:Won a>Won2", "xy>Won, a>Won", "Hand: b c, Trick: d, Won: x y a")]
    [TestCase("b>Hand2 c>Hand2 a>Hand2", "bca>Hand", "Hand: b c a, Trick: d, Won:")]
    public void Neighbours_that_go_the_same_way_fly_together_after_all_else_has_run(string commands, string happened, string table)
    {
        Play(Sequence(commands));

        Assert.That((TakeHappened(), Shown), Is.EqualTo((happened, table)));
        AssertAtRest();
    }

    [Test]
    public void One_that_shows_nothing_ends_in_its_first_step()
    {
        var sequence = Sequence("tricks points leader");

        // Calls MoveNext directly, because one false from the first call proves that no frame is
        // spent.
        Assert.That(sequence.MoveNext(), Is.False);
        Assert.That(TakeHappened(), Is.EqualTo("tricks, points, leader"));
    }

    [Test]
    public void It_ends_when_its_cards_have_unblocked_and_they_fly_on()
    {
        var sequence = Start(Sequence("a>Won0"));

        // After a third of a flight the cards still block the sequence. After two thirds it has
        // ended, although a is still on the Moving layer.
        Host.RunFrames(FramesOfAFlight / 3);
        Assert.That(sequence.Completed, Is.False);
        Host.RunFrames(FramesOfAFlight / 3);
        Assert.That((sequence.Completed, Card("a").currentPosition!.MoveLayer), Is.EqualTo((true, MoveLayers.Moving)));
    }

    /// <summary>
    /// The third line fails twice, once for a card and once for a pile that the mirror doesn't
    /// know, and c stays in the hand.
    /// </summary>
    [TestCase("a>Trick1 !first b>Won0 last", 1)]
    [TestCase("!first a>Trick1 !second b>Won0 last", 2)]
    [TestCase("a>Trick1 stranger>Trick0 c>Nowhere0 b>Won0 last", 2)]
    public void A_command_that_fails_holds_up_no_other_and_no_error_is_lost(string commands, int errors)
    {
        Play(Sequence(commands));

        Assert.That((TakeHappened(), Shown), Is.EqualTo(("last, a>Trick, b>Won", "Hand: c, Trick: d a, Won: b")));
        AssertAtRest(errors);
    }

    [Test]
    public void Between_piles_that_are_not_shown_only_the_mirror_changes()
    {
        var (bag, box) = (AddToMirror("Bag", "Playmat"), AddToMirror("Box", "Playmat"));
        var card = AddToMirror("x", "Bag");

        Assert.That(Sequence("x>Box0").MoveNext(), Is.False);

        Assert.That((card.Parent, bag.Children.Count), Is.EqualTo((box, 0)));
        Assert.That(Logged.Concat(Happened), Is.Empty);
    }

    [Test]
    public void Stopped_it_starts_no_further_group()
    {
        var sequence = Start(Sequence("a>Trick1 d>Won0"));
        Host.RunFrames(2);

        sequence.Dispose();
        // Long enough for two flights, so the second group would have set out by now if disposing
        // hadn't stopped it.
        Host.RunFrames(2 * FramesOfAFlight);

        Assert.That(TakeHappened(), Is.EqualTo("a>Trick"));
    }

    /// <summary>
    /// The seed fixes the moves and the pauses, so a failing case can be run again by its number.
    /// </summary>
    [Test]
    public void However_cards_are_sent_to_and_fro_the_piles_end_up_like_the_mirror([Range(1, 20)] int seed)
    {
        string[] piles = ["Hand", "Trick", "Won"];
        var random = new Random(seed);
        for (var turn = 0; turn < 6; turn++)
        {
            // One sequence sits inside another, and the random pause lets new ones arrive while
            // earlier ones are still flying.
            CommandUtil.Enqueue(Sequence([.. Moves(), Sequence(Moves()), .. Moves()]));
            Host.RunFrames(random.Next(2 * FramesOfAFlight));
        }
        // Six turns of at most nine moves make 54, so 60 flights are enough even if each card flew
        // alone.
        Host.RunFrames(60 * FramesOfAFlight);

        AssertAtRest();

        List<Command> Moves() => Commands(string.Join(' ', Enumerable.Range(0, random.Next(1, 4)).Select(_ =>
            $"{"abcd"[random.Next(4)]}>{piles[random.Next(3)]}{random.Next(4)}")));
    }

    private Command Sequence(string commands) => Sequence(Commands(commands));

    /// <summary>
    /// Both types need a constructor that takes an id, a name and a list of commands; a mismatch
    /// shows only when the test runs.
    /// </summary>
    private Command Sequence(List<Command> commands) => (Command)Activator.CreateInstance(pipeline, SequenceID.Empty, "Play", commands)!;
}
