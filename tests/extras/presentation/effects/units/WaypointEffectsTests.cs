/*
 * Follows a glow through the flight of a card: the take-off event spawns it on the card and sets
 * the card's trigger, and the landing event detaches it so that it goes out by itself.
 */
using marro;
using Stage.Animation;

namespace Tests;

public class WaypointEffectsTests : GlowTest
{
    [Test]
    public void Waypoints_light_a_flying_card_set_its_trigger_and_leave_the_light_behind()
    {
        var (path, spawner, flipper) = (Straight(unblockAt: 1), new SpawnEffectObel { fxPrefab = Glow }, new SetTriggerObel { trigger = "Flip" });
        path.gameObject.Add(spawner);
        path.gameObject.Add(flipper);
        path.OnTakeOff.Call(spawner, static spawner => spawner.OnWaypointReached()).Call(flipper, static flipper => flipper.OnWaypointReached());
        path.OnLanding.Call(spawner, static spawner => spawner.DetachAndTransitionOut());
        Flights.Path = path;
        var card = Card("b");
        // The controller has no transition that would use up the trigger, so it can still be read
        // some frames later.
        card.Animator = card.gameObject.Add(new Animator { Controller = new AnimatorController().Trigger("Flip") });

        var move = Start(Group("Hand", "Trick", "b0"));
        Host.RunFrames(5);
        Assert.That((Effects.Single().transform.Parent, card.GetBool("Flip")), Is.EqualTo((card.t, true)));

        Host.RunUntil(() => move.Completed);
        // The card has arrived, but the glow is still going out, now without a parent; the second
        // that follows lets it finish.
        Assert.That(Effects.Single().transform.Parent, Is.Null);
        Host.RunSeconds(1);
        Assert.That(Effects, Is.Empty);
        AssertAtRest();
    }
}
