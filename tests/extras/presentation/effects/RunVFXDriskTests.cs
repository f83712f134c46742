/*
 * Plays the effect with templates that it can't use and expects it to end at once without
 * blocking, with one error logged, or none if there is no template.
 */
using marro;
using obel.drisk;
using Stage;
using Stage.Animation;

namespace Tests;

public class RunVFXDriskTests : EffectTest
{
    [TestCase("none", null)]
    [TestCase("a card path", "Tag every card path")]
    [TestCase("a rig without a root", "Give it an active ObelRenderRoot")]
    [TestCase("a rig that lacks its route's provider", "Could not find WaypointPathProvider")]
    public void Without_a_usable_rig_it_ends_at_once(string template, string? error)
    {
        var effect = Play(template switch
        {
            "none" => null,
            "a card path" => Straight(unblockAt: 0),
            "a rig without a root" => new SceneObject().Add<ObelRenderAnimator>(),
            _ => Rig(new AnimatorController(), new WaypointRootModule()),
        }, Carrying());

        Assert.That((effect.Blocking, effect.Completed), Is.EqualTo((false, true)));
        Host.RunFrames();
        // Without an expected error this looks for the empty string, which every line contains,
        // and Is.All also passes on an empty list. The count given to AssertAtRest is what settles
        // how many errors there were.
        Assert.That(Errors, Is.All.Contains(error ?? ""));
        AssertAtRest(error is null ? 0 : 1);
    }
}
