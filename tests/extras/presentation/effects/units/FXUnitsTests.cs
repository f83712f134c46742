/*
 * Sends a card along a path whose take-off spawns a pooled glow on it and sets its trigger, and
 * whose landing lets the glow go. OfferGlow builds the glow, makes its pool known and lays the
 * table before each test. The glow then lives by its own animator: once told to go out it plays
 * its last clip, and the end of that clip despawns it.
 */
using marro;
using Stage;
using Stage.Animation;

namespace Tests;

/// <summary>Card "a" offers the pooled effect "Glow", which signals after a fifth of a second and needs as long to go out.</summary>
public class FXUnitsTests : FlightTest
{
    private FXUnit glow = null!;
    private FXHelper helper = null!;

    /// <summary>
    /// The template is never put into the scene, so this finds the spawned glows and not the
    /// template.
    /// </summary>
    private static List<FXUnit> Effects => [.. Scenes.FindAll<FXUnit>()];

    [SetUp]
    public void OfferGlow()
    {
        // In plays first and signals Unblock at 0.2 s. The trigger Out leads to the second clip,
        // whose call at 0.2 s hands the unit back; without that call the glow would stay in the
        // scene.
        var clips = new AnimatorController().Bool("Bright")
            .State("In", new Clip().At(0.2f).Signal(Signals.Unblock))
            .State("Out", new Clip().At(0.2f).Call<FXUnit>(static unit => unit.FXDespawn()))
            .Go("In", "Out", When.Triggered("Out"));
        glow = new SceneObject("Glow") { new Animator { Controller = clips } }.Add<FXUnit>();
        Pools.AddDefinitionFor(glow.gameObject.Add<PoolableItem>());
        Lay("Hand: a b, Trick:");
        helper = Card("a").gameObject.Add(new SceneObject("Effects")).Add(new FXHelper { spawns = [new() { key = "Glow", unit = glow, spawnPoint = Card("a").t }] });
    }

    [Test]
    public void Waypoints_light_a_flying_card_set_its_trigger_and_leave_the_light_behind()
    {
        var (path, spawner, flipper) = (Straight(unblockAt: 1), new SpawnEffectObel { fxPrefab = glow }, new SetTriggerObel { trigger = "Flip" });
        path.gameObject.Add(spawner);
        path.gameObject.Add(flipper);
        // Both components react to the same take-off, but only the spawner has work at the
        // landing, as a set trigger needs no undoing.
        path.OnTakeOff.Call(spawner, static spawner => spawner.OnWaypointReached()).Call(flipper, static flipper => flipper.OnWaypointReached());
        path.OnLanding.Call(spawner, static spawner => spawner.DetachAndTransitionOut());
        Flights.path = path;
        var card = Card("b");
        card.Animator = card.gameObject.Add(new Animator { Controller = new AnimatorController().Trigger("Flip") });

        var move = Start(Group("Hand", "Trick", "b0"));
        Host.RunFrames(5);
        Assert.That((Effects.Single().transform.Parent, card.GetBool("Flip")), Is.EqualTo((card.t, true)));

        Host.RunUntil(() => move.Completed);
        // Detached, the glow has no parent but is still there, because its last clip has yet to
        // play.
        Assert.That(Effects.Single().transform.Parent, Is.Null);
        // One second is well over the 0.2 s that the glow needs to go out.
        Host.RunSeconds(1);
        Assert.That(Effects, Is.Empty);
        AssertAtRest();
    }
}
