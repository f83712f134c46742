/*
 * Checks the order in which Updates runs behaviours that are marked dirty, and when a mark counts.
 * Tests build runners with Runner, mark them or register them as observers of model or of each
 * other, run frames and compare the names noted in Happened. A runner notes its name each time its
 * DirtyUpdate is called, so the joined text shows both the order and any repeated run. The last
 * test instead measures a table with nothing to do.
 */
using marro;
using Stage;
using Stage.Drawing;

namespace Tests;

public sealed class UpdateManagerTests : TableTest
{
    private readonly object model = new();

    [Test]
    public void Observers_run_before_the_marked_and_nobody_runs_twice()
    {
        // c is both observer and marked, b is marked twice and model is added twice. The observer
        // round takes c first, then the marks follow in the order they were set, b and a. The
        // second frame shows that nothing is left over.
        var (a, b, c) = (Runner("a"), Runner("b"), Runner("c"));
        Updates.UpdateMeWhenThisIsDirty(c, model);
        Updates.MarkDirty(b);
        Updates.MarkDirty(c);
        Updates.MarkDirty(a);
        Updates.MarkDirty(b);
        Updates.Add(model);
        Updates.Add(model);

        Host.RunFrames(2);

        Assert.That(TakeHappened(), Is.EqualTo("c, b, a"));
    }

    [TestCase(true, "a, follower, b")]
    [TestCase(false, "a, b")]
    public void A_chained_observer_is_followed_at_once_by_its_own_and_the_first_registration_decides(bool chain, string expected)
    {
        var a = Runner("a");
        Updates.UpdateMeWhenThisIsDirty(a, model, chain);
        // The opposite flag must change nothing. With chain true first, follower runs between a
        // and b; with false first, the run of a is not passed on and follower stays out.
        Updates.UpdateMeWhenThisIsDirty(a, model, !chain);
        Updates.UpdateMeWhenThisIsDirty(Runner("b"), model);
        Updates.UpdateMeWhenThisIsDirty(Runner("follower"), a);

        Updates.Add(model);
        Host.RunFrames();

        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void Consequences_settle_in_the_same_pass_but_a_mark_on_one_that_has_run_is_lost()
    {
        // The run of a adds model, which brings b into the same pass. b then marks a, which has
        // already run, so that mark is dropped and the next frame stays empty.
        var a = Runner("a", () => Updates.Add(model));
        Updates.UpdateMeWhenThisIsDirty(Runner("b", () => Updates.MarkDirty(a)), model);
        Updates.MarkDirty(a);

        Updates.LateCoroutineUpdate();
        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
        Host.RunFrames();
        Assert.That(Happened, Is.Empty);
    }

    [TestCase("a", "a, b, c, a")]
    [TestCase("b", "a, b, c")]
    [TestCase("c", "a, b, d, c")]
    public void The_walk_goes_on_when_the_one_that_runs_takes_a_mark_back_and_sets_it_anew(string renewed, string expected)
    {
        var runners = new Dictionary<string, IAmDirty>();
        // Names come sorted from the expected text, so "a, b, d, c" still marks a, b, c, d in that
        // order. Taking c back during b's run puts it behind d.
        foreach (var name in expected.Split(", ").Distinct().Order())
            Updates.MarkDirty(runners[name] = Runner(name, name == "b" ? Renew : null));

        Host.RunFrames();

        Assert.That(TakeHappened(), Is.EqualTo(expected));

        void Renew()
        {
            // Without the removal, a mark on one that has already run would be lost. With it a
            // runs a second time, while b, renewed during its own run, does not.
            Updates.RemoveDirty(runners[renewed]);
            Updates.MarkDirty(runners[renewed]);
        }
    }

    [Test]
    public void One_that_fails_or_is_destroyed_holds_up_nobody()
    {
        var destroyed = Runner("destroyed");
        Updates.MarkDirty(Runner("a", () => throw new InvalidOperationException("broken")));
        Updates.MarkDirty(destroyed);
        Updates.MarkDirty(Runner("b"));
        destroyed.DestroyNow();

        Host.RunFrames();

        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
        Assert.That(Logged.Single(), Does.Contain("broken"));
    }

    [Test]
    public void Of_those_that_watch_the_same_entities_one_that_fails_holds_up_nobody_either()
    {
        var observer = new EntitiesObserver();
        observer.AddNotifier(Runner("a", () => throw new InvalidOperationException("broken")));
        observer.AddNotifier(Runner("b"));
        // Only the observer is marked; a and b are reached through it, so the failure of a happens
        // inside the observer's single update.
        Updates.MarkDirty(observer);

        Host.RunFrames();

        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
        Assert.That(Logged.Single(), Does.Contain("broken"));
    }

    [Test]
    public void A_mark_that_an_earlier_scene_never_reached_does_not_swallow_the_next()
    {
        var survivor = Runner("survivor");
        // This manager is given no frame to run, so its mark stays open when Updates sets its own.
        new UpdateManager().MarkDirty(survivor);

        Updates.MarkDirty(survivor);
        Host.RunFrames();

        Assert.That(TakeHappened(), Is.EqualTo("survivor"));
    }

    [Test]
    public void A_table_at_rest_allocates_nothing_and_asks_for_no_picture()
    {
        Lay("Hand: a b c");
        _ = Card("a").t.Position;
        Host.TakeWishToDraw();

        Assert.That(Allocations.Of(() => Host.RunFrames(10)), Is.Zero);
        Pile("Hand").LayoutViews();
        Host.RunFrames();
        Assert.That(Host.TakeWishToDraw(), Is.False, "not even for a layout that moves nothing");
    }

    /// <summary>
    /// The name is noted before then is invoked, so a runner that throws still appears in Happened.
    /// </summary>
    private Noting Runner(string name, Action? then = null) =>
        new SceneObject(name).EnterScene().Add(new Noting(() =>
        {
            Happened.Add(name);
            then?.Invoke();
        }));

    private sealed class Noting(Action run) : DirtyBehaviour
    {
        public override void DirtyUpdate() => run();
    }
}
