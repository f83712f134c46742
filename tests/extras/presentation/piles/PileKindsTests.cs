/*
 * Checks where the different kinds of pile place their cards: in a row within a box, in slots
 * chosen by the number of children, or in slots that a layout makes when needed. Lay builds the
 * piles with the view that the test hands it, Aim asks where an arriving card would go, and the
 * routines for receiving and removing cards are started by hand. A frame has to run after such a
 * routine before the positions are read.
 */
using marro;
using Stage;

namespace Tests;

public sealed class PileKindsTests : PileKindTest
{
    /// <summary>
    /// Three cards at step 20 span 40 of the 100. Pivot 1 puts the box at 0 to 100 and pivot 0 at
    /// -100 to 0; align shares out the 60 left over, so 0.5 gives 30 to 70. Ten cards would need
    /// 180, so each gets a tenth of the box and lies in its middle, from 5 to 95.
    /// </summary>
    [TestCase("a b c", 1, 0.5f, 30, 70)]
    [TestCase("a b c", 1, 0, 0, 40)]
    [TestCase("a b c", 0, 1, -40, 0)]
    [TestCase("a b c d e f g h i j", 1, 0.5f, 5, 95)]
    public void A_row_keeps_its_step_while_it_fits_into_its_box(string cards, float pivot, float align, float first, float last)
    {
        Lay($"Hand: {cards}", _ => new PileView
        {
            step = new Vector3(20, 0, -1), bounds = new Vector3(100, 0, 0), pivot = Vector3.One * pivot, align = new Vector3(align, 0, 0),
        });

        var views = Pile("Hand").views;
        Assert.That(views[0].t.Position, Close.To(first, 0, 0));
        // The depth step of -1 per card is kept even when the row is squeezed.
        Assert.That(views[^1].t.Position, Close.To(last, 0, 1 - views.Count));
    }

    /// <summary>
    /// With no known size the row counts its own two cards, at -50 and 50. With five they lie from
    /// -200 to 200, so index 1 is at -100.
    /// </summary>
    [TestCase(MoveContext.UnknownSize, 50)]
    [TestCase(5, -100)]
    public void A_row_aims_a_card_at_where_it_will_lie_among_all_that_are_coming(int newSize, float x)
    {
        Lay("Hand: a b", _ => WideRow());
        Assert.That(Aim("Hand", newSize, 1)[0].position, Close.To(x, 0, 0));
    }

    [Test]
    public void A_row_makes_room_unless_told_otherwise_and_always_closes_its_gaps([Values] bool makesRoom)
    {
        Lay("Hand: a b, Deck: c", _ => WideRow());
        var hand = (PileView)Pile("Hand");
        hand.ignoreSecondaryMove = !makesRoom;

        // The newcomer takes index 0 of three, which moves a to the middle at 0; if the row
        // ignores the move, a stays at -50.
        hand.StartRoutine(hand.OnPrepareToReceiveEntities(new MoveContext([Card("c")], [0], Pile("Deck"), hand) { newSize = 3 }));
        Host.RunFrames();
        Assert.That(Card("a").t.Position.X, Is.EqualTo(makesRoom ? 0 : -50));

        // The card has to leave the pile before the routine runs, so that b is laid out as the
        // only one left, at 0.
        Card("a").UnparentAndDespawn();
        hand.StartRoutine(hand.OnEntitiesRemoved(new MoveContext([], [], hand, Pile("Deck"))));
        Host.RunFrames();
        Assert.That(Card("b").t.Position.X, Is.Zero);
    }

    [Test]
    public void The_number_of_children_chooses_the_set_of_slots_and_only_that_is_active()
    {
        var (usual, pair) = (Slots(1, 2, 3), Slots(10, 20));
        // Two children use the second entry, so b lies in the slot at 20. Three are more than the
        // list covers and fall back on the usual slots, as a null entry would not be needed for
        // that.
        Lay("Trick: a b, Hand: c", name => name == "Hand" ? null
            : new CountDependentSlottedPileView { slots = usual, countSlotOverrides = [null, new() { slots = pair }] });
        Assert.That((Card("b").t.Position.X, usual[0].gameObject.IsActive, pair[0].gameObject.IsActive), Is.EqualTo((20f, false, true)));

        Mirror["Trick"].AddChild(Mirror["c"]);

        // The tuple is evaluated from left to right, so Aim has switched the sets before the two
        // flags are read.
        Assert.That((Aim("Trick", 3, 2)[0].position.X, usual[0].gameObject.IsActive, pair[0].gameObject.IsActive), Is.EqualTo((3f, true, false)));
    }

    [TestCase(false, "c b a")]
    [TestCase(true, "a b c")]
    public void A_layout_seats_the_sorted_cards_in_slots_made_on_demand_and_keeps_those_that_fall_empty(bool reverse, string inSceneOrder)
    {
        // The prototype is inactive, yet the slots made from it must be active while they hold a
        // card.
        var prototype = new SceneObject("Slot", active: false);
        var layout = new OnDemandSlottedLayout { slotPrototype = prototype.transform, reverse = reverse };
        Lay("Hand: a b c", _ => new SceneObject { layout, new Backwards(), prototype }.Add<LayoutPileView>());
        Assert.That(Seated(), Is.EqualTo(inSceneOrder));

        Card("c").UnparentAndDespawn();
        Pile("Hand").StartRoutine(Pile("Hand").OnEntitiesRemoved(new MoveContext()));
        Host.RunFrames();

        // The third slot is switched off and not destroyed, so it is there for the next card.
        Assert.That(layout.slots.Select(slot => slot.gameObject.IsActive), Is.EqualTo([true, true, false]));
        Assert.That((Seated(), Shown), Is.EqualTo((reverse ? "a b" : "b a", "Hand: b a")));
        Assert.That(Logged, Is.Empty);

        // This reads the cards from the scene tree, so it gives the order of the slots, which
        // reverse turns round, while Shown stays b a in both cases.
        string Seated() => string.Join(' ', Pile("Hand").gameObject.GetAllBelow<UnitView>().Select(view => view.data!.EntityName));
    }

    private static PileView WideRow() => new() { step = new Vector3(100, 0, 0), bounds = new Vector3(1000, 0, 0), pivot = Vector3.One / 2 };

    private sealed class Backwards : Component, IViewSorter
    {
        /// <summary>
        /// The arguments are swapped, which sorts the names in descending order: c b a.
        /// </summary>
        public void SortViews(List<UnitView> views) => views.Sort((a, b) => string.CompareOrdinal(b.data!.EntityName, a.data!.EntityName));
    }
}
