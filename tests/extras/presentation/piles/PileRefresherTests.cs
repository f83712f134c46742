/*
 * Checks how a pile view with a PileRefresher keeps up with its entity in the mirror. Each test
 * lays a table, binds a separate row to the same entity, changes the mirror or the pooled views,
 * then calls Report to trigger the refresh.
 */
using marro;
using Stage;

namespace Tests;

public sealed class PileRefresherTests : TableTest
{
    [Test]
    public void An_unregistered_pile_follows_its_entity_in_order_and_a_registered_one_waits_for_moves()
    {
        Lay("Hand: a b, Deck: c");
        // The table's own pile gets a refresher too, yet it must still show the old cards after
        // Report.
        Pile("Hand").gameObject.Add<PileRefresher>();
        var copy = new SceneObject { new PileRefresher() }.EnterScene().Add(new Row());
        copy.Init(Mirror["Hand"], null);
        Host.RunFrames();

        Mirror["Deck"].AddChild(Mirror["a"]);
        Mirror["Hand"].AddChild(Mirror["c"]);
        Report(Mirror["Hand"]);

        // Two cards sit centred around zero, 100 apart, hence -50 and 50.
        Assert.That(copy.views.Select(view => (view.data!.EntityName, view.t.Position.X)), Is.EqualTo([("b", -50f), ("c", 50f)]));
        Assert.That((Shown, RequestsOut), Is.EqualTo(("Hand: a b, Deck: c", 10)));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void It_leaves_a_card_alone_that_the_pool_has_handed_to_another_pile_meanwhile()
    {
        Lay("Hand: a, Deck: b");
        var copy = new SceneObject { new PileRefresher() }.EnterScene().Add(new Row());
        copy.Init(Mirror["Hand"], null);
        Host.RunFrames();
        var reused = copy.views[0];
        reused.DestroyNow();
        // The second row draws the view just given back, so the refresh must not take it away
        // again.
        var other = new SceneObject().EnterScene().Add(new Row());
        other.Init(Mirror["Deck"], null);

        Report(Mirror["Hand"]);

        Assert.That(other.views, Is.EqualTo([reused]));
        Assert.That(copy.views.Single().data, Is.SameAs(Mirror["a"]));
    }
}
