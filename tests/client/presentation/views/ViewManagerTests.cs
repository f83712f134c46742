/*
 * Checks the register of views by entity and layer, the clearing and laying of the whole table,
 * and binding spread over several steps. The tests lay a table or build only a mirror, then call
 * the view manager directly and look at views, pools and its two state events.
 */
using marro;
using Stage;
using Vesk.utils.ids;

namespace Tests;

public sealed class ViewManagerTests : TableTest
{
    [Test]
    public void Each_layer_has_one_view_for_an_entity_and_a_miss_names_the_entity()
    {
        Lay("Hand: a");
        var (id, stranger) = (Mirror["a"].EntityID, new EntityID());
        // Laying the table has already given a its view in the default layer; a second one is
        // accepted here because the layer differs.
        Views.AddView(Card("a"), ViewLayers.UI);

        Assert.That(() => Views.AddView(Card("a"), ViewLayers.UI), Throws.Exception.Message.EqualTo($"View already registered for {id}"));
        // For an entity that the mirror knows, the message gives its path as well as its id; for a
        // stranger it has the id alone.
        Assert.That(() => Views.ViewFor(id, ViewLayers.Wyl), Throws.Exception.Message.EqualTo($"View Not Found For Playmat.Hand.a. : {id}"));
        Assert.That(() => Views.ViewFor(stranger), Throws.Exception.Message.EqualTo($"View Not Found For {stranger}"));
    }

    [Test]
    public void Clearing_takes_all_cards_back_even_from_a_pile_that_left_the_default_layer_and_the_table_can_be_laid_again()
    {
        Lay("Hand: a b, Trick: c");
        Views.OnStateUninitialize.Add(() => Happened.Add("cleared"));
        Views.OnStateInitialize.Add(() => Happened.Add("laid"));
        var hand = Pile("Hand");
        // The pile view is no longer found by its entity, but still holds two cards that Clear has
        // to take back. The reference in hand was fetched before, to inspect the view afterwards.
        Views.RemoveView(Mirror["Hand"].EntityID);

        Views.Clear();
        Assert.That((hand.data, hand.views.Count, RequestsOut), Is.EqualTo(((object?)null, 0, 0)));
        Assert.That(Views.HasContainerViewFor(Mirror["Hand"].EntityID), Is.False);
        Assert.That(Pools.GetStatistics(), Does.StartWith("Spawned Items:0"));

        Views.OnDeserialize();
        Host.RunFrames();
        Assert.That((Shown, TakeHappened()), Is.EqualTo(("Hand: a b, Trick: c", "cleared, laid")));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Binding_over_time_does_five_views_in_a_frame_and_announces_the_end_once()
    {
        MakeMirror("Hand:");
        var views = Enumerable.Range(0, 12).Select(_ => new SceneObject { new PlaymatViewDataProvider() }.EnterScene().Add<EntityView>()).ToList();
        Views.OnStateInitialize.Add(() => Happened.Add("laid"));

        var steps = Views.DeserializeOverTime();
        // Of the 12 views, 5 are bound after the first step and 10 after the second. The last 2
        // are bound in the step that returns false, so no "12" is recorded, only "laid".
        while (steps.MoveNext())
            Happened.Add($"{views.Count(view => view.data == Mirror.Playmat)}");

        Assert.That(TakeHappened(), Is.EqualTo("5, 10, laid"));
        Assert.That(views[^1].data, Is.SameAs(Mirror.Playmat));
    }
}
