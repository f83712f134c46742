/*
 * Runs the commands that move and introduce groups of cards, and checks that the table ends up as
 * the mirror has it. Moved and Introduced change the mirror as soon as they build a command, while
 * the views follow only once Start runs it. RunSmoothly watches for jumps on the way, and
 * AssertAtRest compares the outcome with the mirror.
 */
using marro;

namespace Tests;

public class MoveCommandsTests : FlightTest
{
    /// <summary>
    /// Slots count at the moment of each single move, so later ones can shift earlier cards: "a0 c0
    /// b4" makes "x y" into "c a x y b", where "a" ends in slot 1.
    /// </summary>
    [TestCase("Trick", "a0 c0 b4")]
    [TestCase("Hand", "c3 a3 d3 b3")]
    public void Moved_cards_fly_to_the_slots_that_they_end_up_in(string to, string moves)
    {
        Lay("Hand: a b c d, Trick: x y");

        RunSmoothly(FramesOfAFlight + 1, () => Start(Moved("Hand", to, moves)));

        AssertAtRest();
    }

    [Test]
    public void A_move_takes_the_size_of_its_pile_when_it_runs()
    {
        Lay("Hand: a, Deck: b, Trick:");
        // Both commands are built while Trick shows no card, so the second doesn't know of "a"
        // yet. It has to find the right size when it starts, or "b" would miss its place in the
        // row of two.
        var (first, second) = (Moved("Hand", "Trick", "a0"), Moved("Deck", "Trick", "b1"));

        RunSmoothly(FramesOfAFlight, () => Start(first));
        RunSmoothly(FramesOfAFlight + 1, () => Start(second));

        AssertAtRest();
    }

    [Test]
    public void Cards_that_only_shift_keep_their_order_and_fly_on_the_given_layer()
    {
        Lay("Hand: a b");
        // Slots 1 and 2 of 3 leave slot 0 free. The row is centred, so "a" goes to the middle at 0
        // and "b" one CardDistance further.
        var context = new MoveContext([Card("a"), Card("b")], [1, 2], Pile("Hand"), Pile("Hand")) { newSize = 3, MoveLayer = MoveLayers.SecondaryMove };

        var move = Start(new EntitiesMovedGroupCommand(context));
        Assert.That((Card("a").currentPosition!.MoveLayer, Card("a").currentPosition!.Requester), Is.EqualTo((MoveLayers.SecondaryMove, (object)move)));
        RunSmoothly(FramesOfAFlight + 1);

        Assert.That(Shown, Is.EqualTo("Hand: a b"));
        Assert.That(Card("a").t.Position, Close.To(0, 0, 0));
        Assert.That(Card("b").t.Position, Close.To(CardDistance, 0, 0));
    }

    [Test]
    public void A_card_is_taken_from_the_pile_that_holds_it_and_goes_to_the_end_without_a_slot()
    {
        Lay("Hand:, Deck: a, Trick: x");
        MoveInMirror("Trick", "a1");

        // The context names Hand as the source although Deck holds the card, and gives no slots,
        // so the card has to land behind "x".
        RunSmoothly(FramesOfAFlight + 1, () => Start(new EntitiesMovedGroupCommand(new MoveContext([Card("a")], null, Pile("Hand"), Pile("Trick")))));

        AssertAtRest();
    }

    [Test]
    public void Without_a_path_cards_are_placed_at_once()
    {
        Flights.Path = SecondaryMoves.Path = null;
        Lay("Hand: a b, Trick: x");

        Assert.That(Start(Moved("Hand", "Trick", "a0")).Completed);
        Assert.That(Start(Introduced("Trick", "n")).Completed);

        Host.RunFrames();
        Assert.That(Card("n").gameObject.IsActive);
        AssertAtRest();
    }

    [Test]
    public void Introduced_cards_are_hidden_until_their_flights_begin()
    {
        Flights.Stagger = 0.2f;
        Lay("Hand: x");
        var introduction = Introduced("Hand", "a", "b");
        // "x" has a view already and must not get a second one, which AssertAtRest would find.
        introduction.CreateView(Mirror["x"]);
        Host.RunFrames();
        Assert.That(Seen("a", "b"), Is.EqualTo((false, false)));

        RunSmoothly(1, () => Start(introduction));
        Assert.That(Seen("a", "b"), Is.EqualTo((true, false)));

        // The second flight starts 0.2 seconds after the first and ends at 1.2, so one flight's
        // frames would be too few.
        RunSmoothly(2 * FramesOfAFlight);
        AssertAtRest();
    }

    [Test]
    public void An_introduction_leaves_hidden_only_the_cards_that_the_next_move_carries()
    {
        Lay("Deck:, Hand:");
        var introduction = Introduced("Deck", "a", "b");
        var move = Moved("Deck", "Hand", "a0");
        (introduction.nextMove, move.prevMove) = (move, introduction);

        Assert.That(Start(introduction).Completed);
        Host.RunFrames();
        // "a" waits unseen for the move that will carry it; "b" has no such move and shows at
        // once, without a flight.
        Assert.That((Shown, Seen("a", "b"), PathCopies.Count), Is.EqualTo(("Deck: a b, Hand:", (false, true), 0)));

        RunSmoothly(FramesOfAFlight + 1, () => Start(move));
        Assert.That(Seen("a", "b"), Is.EqualTo((true, true)));
        AssertAtRest();
    }

    private EntitiesMovedGroupCommand Moved(string from, string to, string cardsAndSlots)
    {
        // The size is read from the views, which the mirror's moves below leave untouched until
        // the command runs.
        var move = new EntitiesMovedGroupCommand(new MoveContext([], [], Pile(from), Pile(to)) { newSize = Pile(to).views.Count });
        foreach (var (card, slot) in MoveInMirror(to, cardsAndSlots))
            move.AddView(slot, Card(card));
        return move;
    }

    private EntitiesIntroducedGroupCommand Introduced(string pile, params string[] cards)
    {
        var introduction = new EntitiesIntroducedGroupCommand(new MoveContext { dest = Pile(pile), newSize = Pile(pile).views.Count });
        foreach (var card in cards)
            introduction.CreateView(AddToMirror(card, pile));
        return introduction;
    }

    private (bool, bool) Seen(string first, string second) => (Card(first).gameObject.IsActive, Card(second).gameObject.IsActive);
}
