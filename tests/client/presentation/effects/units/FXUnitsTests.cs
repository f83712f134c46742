/*
 * Checks the life of effect units: how a helper spawns, keeps and drops them, whom they follow,
 * and what ends them. The base class has card "a" offer "Glow" through Helper, and each test asks
 * for effects and lets time run. Requests by FXSpawn and FXSpawnAndPersist are carried out in
 * later frames, whereas Spawn and SpawnInternal give the unit at once.
 */
using marro;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

public class FXUnitsTests : GlowTest
{
    [Test]
    public void An_effect_is_kept_once_however_often_it_is_asked_for_and_goes_by_its_exit()
    {
        Helper.FXSpawnAndPersist("Glow");
        Helper.FXSpawnAndPersist("Glow");
        Helper.FXSpawnAndPersist("Unknown");
        Assert.That(Effects, Is.Empty);
        Host.RunFrames(2);
        Helper.FXSpawnAndPersist("Glow");
        Host.RunSeconds(1);
        var unit = Effects.Single();
        Assert.That(Helper.GetSpawnedFXKeys(), Is.EqualTo(["Glow"]));

        // The helper forgets the unit as soon as it is told to go, so a second call gives null,
        // though the unit stays in the scene for its exit of 0.2 seconds.
        Assert.That(Helper.FXDespawnPersisted("Glow"), Is.SameAs(unit));
        Assert.That(Helper.FXDespawnPersisted("Glow"), Is.Null);
        Host.RunFrames(2);
        Assert.That(Effects, Is.Not.Empty);
        Host.RunSeconds(0.3f);
        Assert.That(Effects, Is.Empty);
    }

    [Test]
    public void Effects_go_with_their_card_and_are_forgotten_and_those_asked_for_never_come()
    {
        Helper.Persist("Kept", Helper.Spawn(Glow));
        // Still pending when the card goes; the two frames below would let it appear if the
        // request outlived the card.
        Helper.FXSpawn("Glow");
        var card = Card("a").poolable;

        card.Despawn();
        Host.RunFrames(2);

        Assert.That(Effects, Is.Empty);
        Assert.That((Helper.GetSpawnedFX("Kept"), card.HasChildren()), Is.EqualTo(((FXUnit?)null, false)));
    }

    [Test]
    public void A_fallback_lends_its_table_and_its_kept_effects_for_one_level()
    {
        var (near, far) = (Card("b").gameObject.Add<FXHelper>(), Card("b").gameObject.Add<FXHelper>());
        near.AddFallback(Helper);
        far.AddFallback(near);

        var unit = near.SpawnInternal("Glow")!;
        // The unit sits at the spawn point on card "a", yet counts as a child of card "b", whose
        // helper asked for it.
        Assert.That((unit.transform.Parent, Card("b").poolable.HasChildren()), Is.EqualTo((Card("a").t, true)));
        // ContainsKey looks at the helper's own table only, and "far" would need two steps to
        // reach "Glow".
        Assert.That((near.ContainsKey("Glow"), far.SpawnInternal<Animator>("Glow")), Is.EqualTo((false, (Animator?)null)));

        Helper.Persist("Glow", unit);
        Assert.That(near.FXDespawnPersisted("Glow"), Is.SameAs(unit));
        Assert.That(Helper.GetSpawnedFX("Glow"), Is.SameAs(unit));

        near.RemoveFallback();
        Assert.That(near.SpawnInternal("Glow"), Is.Null);
    }

    [TestCase(FXUnit.FXPosition.Local, 400, 90, 2)]
    [TestCase(FXUnit.FXPosition.Global, 0, 90, 2)]
    [TestCase(FXUnit.FXPosition.GlobalIndependent, 0, 0, 1)]
    public void An_effect_follows_its_spawn_point_or_stays(FXUnit.FXPosition position, float x, float roll, float scale)
    {
        var pile = Pile("Hand").t;
        (pile.LocalEuler, pile.LocalScale, Glow.position) = (new Vector3(0, 0, 90), Vector3.One * 2, position);
        var unit = Helper.Spawn(Glow);

        pile.LocalPosition = new Vector3(400, 0, 0);

        // Card "a" lies half a CardDistance left of the pile's middle; turned by 90 degrees and
        // doubled, that is (0, -CardDistance). Local moves on with the pile to x = 400, Global
        // keeps the pose it had at the spawn, and GlobalIndependent takes over the position alone.
        Assert.That(new GlobalTransform(unit.transform), Close.To(new GlobalTransform(new Vector3(x, -CardDistance, 0), Vector3.One * scale, Quaternion.FromEuler(0, 0, roll))));
    }

    [Test]
    public void A_timer_ends_only_the_life_for_which_it_was_set()
    {
        Glow.despawnAfter = 1;
        var unit = Helper.Spawn(Glow);
        Host.RunSeconds(0.6f);
        unit.FXDespawn();
        Assert.That(Helper.Spawn(Glow), Is.SameAs(unit));

        // This reaches 1.2 seconds, past the first life's timer at 1. The second life began at 0.6
        // and is due at 1.6, which the next wait passes.
        Host.RunSeconds(0.6f);
        Assert.That(Effects, Is.Not.Empty);
        Host.RunSeconds(0.6f);
        Assert.That(Effects, Is.Empty);
    }

    [Test]
    public void An_inactive_effect_is_despawned_at_once_and_one_without_a_pool_says_so()
    {
        var unit = Helper.Spawn(Glow);
        unit.gameObject.IsActive = false;
        // The delay of 5 seconds is not waited for, as the object is inactive.
        unit.DespawnAfter(5);
        Assert.That(unit.Get<PoolableItem>()!.IsSpawned(), Is.False);

        var loose = new SceneObject("Loose").EnterScene().Add<FXUnit>();
        loose.Init();
        loose.FXDespawn();
        Assert.That(Errors.Single(), Does.Contain("[FXUnit] Cannot despawn, no poolable on Loose"));
    }

    [Test]
    public void A_wait_ends_with_the_clips_signal_or_when_the_effect_has_gone_without_it()
    {
        var unit = Helper.Spawn(Glow);
        // Sent before either wait begins, so it must not count. The clip's own signal comes at 0.2
        // seconds, after the 3 frames below, which last 0.1.
        unit.AnimationSignal(Signals.Unblock);
        var (forSignal, inVain) = (Views.StartRoutine(unit.WaitForSignal(Signals.Unblock)), Views.StartRoutine(unit.WaitForSignal("Never")));

        Host.RunFrames(3);
        Assert.That(forSignal.IsDone, Is.False);
        Host.RunSeconds(0.2f);
        Assert.That((forSignal.IsDone, inVain.IsDone), Is.EqualTo((true, false)));

        unit.FXDespawn();
        Host.RunFrames();
        Assert.That(inVain.IsDone);
    }
}
