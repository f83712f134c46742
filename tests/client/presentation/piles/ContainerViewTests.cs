/*
 * Checks how a ContainerView holds its cards: binding to the mirror, adding and removing views,
 * layout, despawning, telling observers and finding a path. The tests lay a table from a line such
 * as "Hand: a b, Trick: c", act on the piles or the mirror, and mostly compare Shown, which writes
 * the table back in that form. RequestsOut is expected to be two for each card still shown, so a
 * request that is never given back fails the test. Work that the piles put off needs
 * Host.RunFrames before it can be checked.
 */
using marro;
using Stage;

namespace Tests;

public sealed class ContainerViewTests : TableTest
{
    [Test]
    public void A_bound_pile_shows_its_children_in_order_and_registers_them_and_itself()
    {
        Lay("Hand: a b c, Trick: d");

        Assert.That(Shown, Is.EqualTo("Hand: a b c, Trick: d"));
        Assert.That(Views.TryContainerViewFor(Mirror["Hand"].EntityID), Is.SameAs(Pile("Hand")));
        // A row is centred on its pile, so the first of three cards lies one CardDistance to the
        // left and a lone card lies in the middle.
        Assert.That(Card("a").t.Position, Close.To(-CardDistance, 0, 0));
        Assert.That(Card("d").t.Position, Close.To(0, RowDistance, 0));
        Assert.That(Logged, Is.Empty);
    }

    [TestCase(0, "Hand: b, Trick: a c d")]
    [TestCase(1, "Hand: b, Trick: c a d")]
    [TestCase(99, "Hand: b, Trick: c d a")]
    public void A_card_changes_piles_without_a_jump_and_takes_its_slot_at_the_next_layout(int slot, string expected)
    {
        Lay("Hand: a b, Trick: c d");
        var (card, before) = (Card("a"), Card("a").t.Position);

        // These two calls only change who holds the card. It keeps its place until LayoutViews has
        // been called and a frame has run.
        Pile("Hand").RemoveView(card);
        Pile("Trick").AddView(card, slot);
        Assert.That(card.t.Position, Close.To(before));

        Pile("Trick").LayoutViews();
        Host.RunFrames();
        Assert.That(Shown, Is.EqualTo(expected));
        // Trick now holds three cards, at -1, 0 and 1 times CardDistance. Slot 99 counts as the
        // end: Min(99, 2) - 1 = 1.
        Assert.That(card.t.Position, Close.To((Math.Min(slot, 2) - 1) * CardDistance, RowDistance, 0));
        Assert.That((card.parent, RequestsOut), Is.EqualTo((Pile("Trick"), 8)));
    }

    [Test]
    public void A_pile_that_is_bound_again_shows_the_mirror_as_it_is_now()
    {
        Lay("Hand: a b, Trick: c");
        // Puts a behind b in the mirror, an order that the views must take over when OnDeserialize
        // binds them again.
        Mirror["Hand"].AddChild(Mirror["a"]);

        Views.OnDeserialize();

        Assert.That((Shown, RequestsOut), Is.EqualTo(("Hand: b a, Trick: c", 6)));
        Assert.That(Card("a").data, Is.SameAs(Mirror["a"]));
    }

    [Test]
    public void A_card_that_somebody_else_despawns_leaves_its_pile_and_answers_no_longer_for_its_entity()
    {
        Lay("Hand: a b");

        Card("a").DestroyNow();

        Assert.That((Shown, RequestsOut), Is.EqualTo(("Hand: b", 2)));
        Assert.That(Pile("Hand").ViewForComponent(Mirror["a"]), Is.Null);
        Assert.That(Views.HasViewFor(Mirror["a"]), Is.False);
    }

    [Test]
    public void A_despawned_pile_takes_along_the_cards_that_it_holds_and_none_that_have_left()
    {
        Lay("Hand: a b, Trick:");
        var (hand, gone, held) = (Pile("Hand"), Card("a"), Card("b"));
        hand.RemoveView(gone);
        Pile("Trick").AddView(gone, 0);

        hand.DestroyNow();
        Host.RunFrames();

        // The held card is live but not spawned, so it went back to the pool and wasn't destroyed.
        // The two requests that remain belong to the card that left in time.
        Assert.That((gone.poolable.IsSpawned(), held.poolable.IsSpawned(), held.IsLive()), Is.EqualTo((true, false, true)));
        Assert.That((RequestsOut, Views.HasViewFor(Mirror["b"])), Is.EqualTo((2, false)));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Mistakes_of_a_caller_leave_the_piles_as_they_were()
    {
        Lay("Hand: a, Trick: b");

        Pile("Trick").RemoveView(Card("a"));
        Assert.That(() => Pile("Trick").AddView(Card("a"), -1), Throws.InstanceOf<ArgumentException>());

        Assert.That((Shown, RequestsOut), Is.EqualTo(("Hand: a, Trick: b", 4)));
        Assert.That(Logged.Single(), Does.Contain("[ContainerView] Error view does not exist in positionMap : Card"));
    }

    [Test]
    public void Its_observers_run_once_for_all_the_cards_that_came_and_went_in_a_frame()
    {
        Lay("Hand: a b c");
        var counter = Pile("Hand").gameObject.Add(new SceneObject()).Add(new Counter { Heard = Happened });
        Host.RunFrames();

        Card("a").UnparentAndDespawn();
        Card("b").UnparentAndDespawn();
        Host.RunFrames(2);
        // The counter goes before the last card does, so a "0" in the list would mean that a
        // destroyed observer was still called. The single "1" is the count after a and b had both
        // left.
        counter.DestroyNow();
        Card("c").UnparentAndDespawn();
        Host.RunFrames();

        Assert.That(TakeHappened(), Is.EqualTo("1"));
    }

    [Test]
    public void Paths_come_from_the_piles_template_else_from_beside_it_else_from_the_view_manager()
    {
        UsePaths(new Staggering { Seconds = 1 });
        // Beside has a provider on its own scene object and Template has one in pathGroup. Plain
        // has neither and falls back to the one given to UsePaths.
        Lay("Plain:, Beside:, Template:", name => name switch
        {
            "Beside" => new SceneObject { new Staggering { Seconds = 2 } }.Add<ContainerView>(),
            "Template" => new ContainerView { pathGroup = new SceneObject().Add(new Staggering { Seconds = 3 }) },
            _ => null,
        });
        // Binds the piles a second time. A provider that was initialised again would give double
        // its seconds, for example 2 for Plain.
        Views.OnDeserialize();

        Assert.That(new[] { "Plain", "Beside", "Template" }.Select(StaggerFrom), Is.EqualTo([1, 2, 3]));

        float StaggerFrom(string pile)
        {
            var move = new MoveContext();
            Pile(pile).AddPathToContext(move);
            return move.GetStagger();
        }
    }

    private sealed class Counter : ContainerViewObserver
    {
        public List<string> Heard { get; init; } = [];

        public override void DirtyUpdate() => Heard.Add($"{parent!.views.Count}");
    }

    /// <summary>Gives its seconds only if it was initialised exactly once.</summary>
    private sealed class Staggering : PathProvider
    {
        [Authored]
        public float Seconds;

        private int inits;

        public override void Init() => inits++;

        public override void AddPathToContext(MoveContext context) => context.SetPath(null, Seconds * inits);
    }
}
