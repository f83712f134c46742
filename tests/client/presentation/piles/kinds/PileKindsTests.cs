/*
 * Checks where each kind of pile puts its cards: the plain row, the slotted pile, the hidden pile
 * and the pile that needs a layout. The tests lay a table with a function that builds the pile
 * under test, then read the cards' transforms, their active flags or the log. Aim asks a pile for
 * the poses of cards that are still to come, without moving any. Hand takes a card out of its
 * present pile, puts it at slot 0 of another and runs a frame.
 */
using marro;
using Stage;
using zyv.core;

namespace Tests;

public sealed class PileKindsTests : TableTest
{
    /// <summary>
    /// Three cards at step 20 span 40. In a box from 0 to 100 (pivot 1) align 0.5 puts them at 30
    /// to 70 and align 0 at 0 to 40; with pivot 0 the box runs from -100 to 0. Ten cards would span
    /// 180, so the step shrinks to 100 / 10 = 10 and the row lies at 5 to 95.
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
        // The z step of -1 isn't squeezed, though the box has no depth: the last of ten cards lies
        // at 1 - 10 = -9.
        Assert.That(views[^1].t.Position, Close.To(last, 0, 1 - views.Count));
    }

    /// <summary>
    /// An unknown size means the two cards that are there, at -50 and 50, so slot 1 is at 50. Among
    /// five the places run from -200 to 200 and slot 1 is at -100.
    /// </summary>
    [TestCase(MoveContext.UnknownSize, 50)]
    [TestCase(5, -100)]
    public void A_row_aims_a_card_at_where_it_will_lie_among_all_that_are_coming(int newSize, float x)
    {
        Lay("Hand: a b");
        Assert.That(Aim("Hand", newSize, 1)[0].position, Close.To(x, 0, 0));
    }

    [Test]
    public void Slots_give_their_whole_pose_and_the_cards_beyond_them_share_the_last()
    {
        var slots = Slots(10, 20);
        (slots[1].LocalEuler, slots[1].LocalScale) = (new Vector3(0, 0, 90), Vector3.One / 2);
        Lay("Trick: a b c", _ => new SlottedPileView { slots = slots });

        Assert.That(Pile("Trick").views.Select(view => new LocalTransform(view.t)), Is.EqualTo(new[] { 0, 1, 1 }.Select(i => new LocalTransform(slots[i]))));
        // Poses come back in the order of the slots asked for, and slot 2 falls back to the last
        // transform, at 20.
        Assert.That(Aim("Trick", 3, 1, 0, 2).Select(pose => pose.position.X), Is.EqualTo([20, 10, 20]));
        Assert.That(Logged.Single(), Does.Contain("Trick (SlottedPileView): 2 < 3"));
    }

    [Test]
    public void A_card_is_seen_until_it_has_landed_in_a_hidden_pile_and_again_when_it_leaves()
    {
        Lay("Hand: a, Deck: b", name => name == "Deck" ? new HiddenPile() : null);
        var (played, drawn) = (Card("a"), Card("b"));
        Assert.That(drawn.gameObject.IsActive, Is.False);

        played.AddPosition(Pools.positions.Get().Init(this, LocalTransform.IdentityTransform, Managers.transform, MoveLayers.Moving));
        Hand(played, to: "Deck");
        Hand(drawn, to: "Hand");
        Assert.That((played.gameObject.IsActive, drawn.gameObject.IsActive), Is.EqualTo((true, true)));

        // With the request gone the card counts as landed, and the pile hides it by the next
        // frame.
        played.RemovePositionForRequester(this);
        Host.RunFrames();
        Assert.That(played.gameObject.IsActive, Is.False);
    }

    [Test]
    public void Without_a_layout_the_cards_lie_at_the_origin_and_the_log_says_why()
    {
        Lay("Hand: a", _ => new LayoutPileView());
        Assert.That(Card("a").t.Parent, Is.SameAs(Pile("Hand").t));
        // All would also pass on an empty log, hence the check for Not.Empty.
        Assert.That(Logged, Is.Not.Empty.And.All.Contain("No layout component connected for pile Hand"));
    }

    private static Transform[] Slots(params float[] xs) =>
        [.. xs.Select(x => new SceneObject { new Transform { LocalPosition = new Vector3(x, 0, 0) } }.EnterScene().transform)];

    private LocalTransform[] Aim(string pile, int newSize, params int[] slots)
    {
        var poses = new LocalTransform[slots.Length];
        Pile(pile).GetPositionsFor(new MoveContext { newSize = newSize, slots = [.. slots] }, poses);
        return poses;
    }

    private void Hand(UnitView card, string to)
    {
        ((ContainerView)card.parent!).RemoveView(card);
        Pile(to).AddView(card, 0);
        Host.RunFrames();
    }
}
