/*
 * Checks when two kinds of observer act again: ObserveOnce, which repeats a deed until it
 * succeeds, and VersionedDataComponentObserver, which follows the version of a part. Each test
 * adds a recording observer to the pooled view, binds it to a or b and sometimes sends the view
 * through the pool.
 */
using marro;
using Stage;
using zyv.core.data;

namespace Tests;

public sealed class ObserversTests : ObserverTest
{
    [Test]
    public void A_single_deed_is_tried_until_it_succeeds_and_done_again_for_a_new_entity_or_spawn()
    {
        View.gameObject.Add(new SucceedingAtSecondTry(Happened));
        Bind("a");
        // The first try, at the binding, fails and this report brings the second, which succeeds.
        // From then on tries is at least 2, so b is recorded just once for each binding.
        Report(Mirror["a"]);
        Assert.That(TakeHappened(), Is.EqualTo("a, a"));

        Bind("b");
        Respawn();
        Bind("b");
        Assert.That(TakeHappened(), Is.EqualTo("b, b"));
    }

    [Test]
    public void A_versioned_observer_redraws_for_a_new_or_changed_part_even_when_the_pool_brings_the_same_entity_again()
    {
        var name = Mirror["a"].Add(new BasicName("Fox"));
        Mirror["b"].Add(new BasicName("Swan"));
        View.gameObject.Add(new Naming(Happened));

        Bind("b");
        Bind("a");
        // Nothing about the name has changed, so this report adds no second Fox.
        Report(Mirror["a"]);
        name.SetName("Witch");
        Report(Mirror["a"]);
        Assert.That(TakeHappened(), Is.EqualTo("Swan, Fox, Witch"));

        Respawn();
        // Entity, part and version are the same as before the respawn, yet the name must be drawn
        // again.
        Bind("a");
        Assert.That(TakeHappened(), Is.EqualTo("Witch"));
    }

    [Test]
    public void A_versioned_observer_without_a_view_says_so()
    {
        new SceneObject("Stray") { new Naming(Happened) }.EnterScene();
        Host.RunFrames();
        Assert.That(Logged.Single(), Does.Contain("EntityView parent of Stray is null."));
    }

    private void Respawn()
    {
        View.DestroyNow();
        // The observers were added to this very view, so the tests depend on the pool handing the
        // same one out again.
        Assert.That(Pools.Spawn(CardTemplate), Is.SameAs(View));
    }

    private sealed class SucceedingAtSecondTry(List<string> heard) : ObserveOnce
    {
        private int tries;

        protected override bool Initialize()
        {
            heard.Add(parent!.data!.EntityName!);
            return ++tries >= 2;
        }
    }

    private sealed class Naming(List<string> heard) : VersionedDataComponentObserver<BasicName>
    {
        protected override void versionChanged() => heard.Add(Model!.Name!);
    }
}
