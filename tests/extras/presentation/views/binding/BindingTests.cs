/*
 * Covers how entity views get bound and registered. A fresh mirror and an unbound view are made
 * before each test; the tests then bind the view through Init or an initializer and use Report to
 * announce changes. Repeated work shows up either as extra child views or as log output, which is
 * why several tests end by checking that the log is empty.
 */
using marro;
using Stage;

namespace Tests;

public sealed class BindingTests : TableTest
{
    private EntityView view = null!;

    [SetUp]
    public void MakeView()
    {
        MakeMirror("Hand: a b");
        view = new SceneObject("View").EnterScene().Add<EntityView>();
    }

    [Test]
    public void Views_inside_it_get_each_new_entity_once()
    {
        var inner = view.gameObject.Add(new SceneObject()).Add(new Row());
        view.gameObject.Add(new SubViewInitializer { subViews = [inner] });
        view.gameObject.Add(new PlaymatPileDataProvider { pileName = "Hand" });
        view.gameObject.Add(new EntityViewInitializer { views = [view] }).Init();
        Host.RunFrames();
        Assert.That((inner.views.Count, inner.parent), Is.EqualTo((2, view)));

        // Taking one card off makes a second binding visible: the count has to stay at 1 after the
        // report.
        inner.views[0].UnparentAndDespawn();
        Report(Mirror["Hand"]);
        Assert.That(inner.views, Has.Count.EqualTo(1), "not bound again");
    }

    [Test]
    public void A_view_registers_on_its_layer_again_after_a_clearing_and_only_once_after_being_disabled()
    {
        var registrar = view.gameObject.Add(new SetViewLayer { ViewLayer = ViewLayers.UI });
        view.Init(Mirror["a"], null);
        Host.RunFrames();

        // Clearing drops the registration while the view stays bound, so the next report has to
        // restore it.
        Views.Clear();
        Report(Mirror["a"]);
        Assert.That(Views.ViewFor(Mirror["a"], ViewLayers.UI), Is.SameAs(view));

        // A report to a disabled registrar must pass without a complaint in the log.
        registrar.enabled = false;
        Report(Mirror["a"]);
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_view_that_is_bound_as_it_is_placed_registers_once_although_it_hears_of_its_spawn_later()
    {
        var placed = new SceneObject { new RegisterEntityView() }.Add<EntityView>();
        placed.gameObject.EnterScene();
        // Init comes before any frame has run, so binding and the later spawn notice could each
        // try to register the view.
        placed.Init(Mirror["a"], null);

        Host.RunFrames();

        Assert.That(Views.ViewFor(Mirror["a"]), Is.SameAs(placed));
        Assert.That(Logged, Is.Empty);
    }
}
