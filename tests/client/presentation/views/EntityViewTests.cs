/*
 * Checks how an EntityView binds to an entity, which changes wake its observers, and how routines
 * wait for its signals. MakeView builds a mirror and a view with a Naming observer in a child
 * object; Naming records the name of the bound entity whenever it updates. Watched turns that
 * record into a list of the cards whose changes reach the view. Bindings and reports take effect
 * as frames run, so the tests run frames before they look.
 */
using marro;
using Stage;
using Stage.Animation;

namespace Tests;

public sealed class EntityViewTests : TableTest
{
    private EntityView view = null!;

    [SetUp]
    public void MakeView()
    {
        MakeMirror("Hand: a b, Trick: c");
        view = new SceneObject("View") { new SceneObject { new Naming(Happened) } }.EnterScene().Add<EntityView>();
        Host.RunFrames();
        // Whatever the observer recorded before the first binding is dropped, so each test starts
        // with an empty list.
        Happened.Clear();
    }

    [Test]
    public void Observers_follow_the_entity_that_the_view_is_bound_to_and_no_other()
    {
        view.Init(Mirror["a"], null);
        Host.RunFrames();
        view.Init(Mirror["b"], null);
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
        // a was bound first but must no longer wake the observer after the view went over to b.
        Assert.That(Watched(), Is.EqualTo("b"));

        view.gameObject.DestroyNow();
        Assert.That(Updates.GetStatistics(), Does.Contain("Observers:0"));
    }

    [Test]
    public void Watched_children_come_and_go_but_the_views_own_entity_stays_watched()
    {
        view.Init(Mirror["a"], null);
        view.ObserveParentAndChildren(Mirror["Hand"]);
        Assert.That(Watched(), Is.EqualTo("a b"));

        Mirror["Trick"].AddChild(Mirror["a"]);
        Mirror["Trick"].AddChild(Mirror["b"]);
        Mirror["Hand"].AddChild(Mirror["c"]);
        // Only Hand is reported after the three moves. The view then lets go of b and takes up c,
        // but keeps a, which has left Hand too, because a is its own entity.
        Report(Mirror["Hand"]);
        Assert.That(Watched(), Is.EqualTo("a c"));
    }

    /// <summary>
    /// Without a provider the offered entity is taken, and with none offered the earlier binding to
    /// c stays. An empty pile name means the playmat, a known one that pile, and an unknown one is
    /// logged and falls back to the offered a.
    /// </summary>
    [TestCase(null, "a", "a")]
    [TestCase(null, null, "c")]
    [TestCase("", "a", "Playmat")]
    [TestCase("Hand", "a", "Hand")]
    [TestCase("Nowhere", "a", "a")]
    public void A_provider_goes_before_the_context_and_with_neither_the_binding_stays(string? pileName, string? offered, string expected)
    {
        view.Init(Mirror["c"], null);
        if (pileName is not null)
            view.gameObject.Add(new PlaymatPileDataProvider { pileName = pileName });

        view.InitFromContext(new EntityInitializationContext(Mirror, offered is null ? null : Mirror[offered]));

        Assert.That(view.data!.EntityName, Is.EqualTo(expected));
        Assert.That(Logged, pileName == "Nowhere" ? Has.One.Contain("Could not find playmat pile Nowhere") : Is.Empty);
    }

    [Test]
    public void A_strategy_lets_an_inactive_observer_see_the_entity_at_once()
    {
        var asleep = view.gameObject.Add(new SceneObject(active: false)).Add(new Naming(Happened));
        // The null entry checks that gaps in the list are tolerated. No frame is run before the
        // result is read, so the inactive observer must be called within Init.
        view.initStrategy = view.gameObject.Add(new ObserverInitStrategy { observersToInit = [null, asleep] });

        view.Init(Mirror["a"], null);

        Assert.That(TakeHappened(), Is.EqualTo("a"));
    }

    [Test]
    public void A_wait_ends_with_exactly_its_signal_which_a_clip_may_send_and_a_view_pass_on()
    {
        // The trigger leads from Rest to Hop, whose clip sends the signal at 0.2 seconds; the half
        // second run below is enough to reach it.
        var controller = new AnimatorController()
            .State("Rest").State("Hop", new Clip().At(0.2f).Signal(ObelView.Unblock)).Go("Rest", "Hop", When.Triggered("Hop"));
        var card = new SceneObject { new Animator { Controller = controller } }.Add<ObelView>().Copy();
        // This signal comes before anybody waits and must not be remembered for the wait that
        // follows.
        view.AnimationSignal(ObelView.Unblock);
        var wait = view.StartRoutine(view.WaitForSignal(ObelView.Unblock));
        // From here on the card passes its signal on to the view, where the routine is waiting.
        card.BubbleUpSignal(ObelView.Unblock, view);

        // Neither this similar text nor the empty trigger may end the wait, even after a whole
        // second.
        view.AnimationSignal("unblock");
        card.PlayTrigger("");
        Host.RunSeconds(1);
        Assert.That(wait.IsDone, Is.False);

        card.PlayTrigger("Hop");
        Host.RunSeconds(0.5f);
        Assert.That(wait.IsDone);
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Nobody_waits_for_ever_on_a_destroyed_view()
    {
        // The routine runs on the update manager and not on the view, so it outlives the view and
        // has to end by itself.
        var wait = Updates.StartRoutine(view.WaitForSignal(ObelView.Unblock));
        view.DestroyNow();
        Host.RunFrames(2);
        Assert.That((view.IsLive(), wait.IsDone), Is.EqualTo((false, true)));
    }

    /// <summary>The cards whose changes let the view's observers run.</summary>
    private string Watched()
    {
        // Pending updates are run first, so that they are not taken for an answer to the first
        // report. Then each card is reported alone, with the list emptied before, and counts as
        // watched if anything was heard. Happened is overwritten on the way, so read it before
        // calling this.
        Host.RunFrames();
        return string.Join(' ', "a b c".Split(' ').Where(name =>
        {
            Happened.Clear();
            Report(Mirror[name]);
            return Happened.Count > 0;
        }));
    }

    private sealed class Naming(List<string> heard) : Observer
    {
        public override void DirtyUpdate() => heard.Add(parent?.data?.EntityName ?? "nothing");
    }
}
