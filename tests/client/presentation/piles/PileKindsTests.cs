/*
 * Checks the slotted, the hidden and the layout pile. Each test lays a table with a function that
 * picks the kind of pile by name, where null leaves the default, and then reads poses, active
 * flags or the log. Slots and Aim are inherited, and Hand moves a card from pile to pile and runs
 * a frame.
 */
using marro;
using Stage;
using zyv.core;

namespace Tests;

public sealed class PileKindsTests : PileKindTest
{
    [Test]
    public void Slots_give_their_whole_pose_and_the_cards_beyond_them_share_the_last()
    {
        var slots = Slots(10, 20);
        (slots[1].LocalEuler, slots[1].LocalScale) = (new Vector3(0, 0, 90), Vector3.One / 2);
        Lay("Trick: a b c", _ => new SlottedPileView { slots = slots });

        // With two slots for three cards the indices are 0, 1, 1, so b and c both get the turn and
        // the half scale of the second slot.
        Assert.That(Pile("Trick").views.Select(view => new LocalTransform(view.t)), Is.EqualTo(new[] { 0, 1, 1 }.Select(i => new LocalTransform(slots[i]))));
        Assert.That(Aim("Trick", 3, 1, 0, 2).Select(pose => pose.position.X), Is.EqualTo([20, 10, 20]));
        Assert.That(Logged.Single(), Does.Contain("Trick (SlottedPileView): 2 < 3"));
    }

    [Test]
    public void A_card_is_seen_until_it_has_landed_in_a_hidden_pile_and_again_when_it_leaves()
    {
        Lay("Hand: a, Deck: b", name => name == "Deck" ? new HiddenPile() : null);
        var (played, drawn) = (Card("a"), Card("b"));
        Assert.That(drawn.gameObject.IsActive, Is.False);

        // This request acts as a flight under way: the card stays visible in the hidden pile until
        // the request is removed.
        played.AddPosition(Pools.positions.Get().Init(this, LocalTransform.IdentityTransform, Managers.transform, MoveLayers.Moving));
        Hand(played, to: "Deck");
        Hand(drawn, to: "Hand");
        Assert.That((played.gameObject.IsActive, drawn.gameObject.IsActive), Is.EqualTo((true, true)));

        played.RemovePositionForRequester(this);
        Host.RunFrames();
        Assert.That(played.gameObject.IsActive, Is.False);
    }

    [Test]
    public void Without_a_layout_the_cards_lie_at_the_origin_and_the_log_says_why()
    {
        Lay("Hand: a", _ => new LayoutPileView());
        Assert.That(Card("a").t.Parent, Is.SameAs(Pile("Hand").t));
        Assert.That(Logged, Is.Not.Empty.And.All.Contain("No layout component connected for pile Hand"));
    }

    private void Hand(UnitView card, string to)
    {
        ((ContainerView)card.parent!).RemoveView(card);
        Pile(to).AddView(card, 0);
        Host.RunFrames();
    }
}
