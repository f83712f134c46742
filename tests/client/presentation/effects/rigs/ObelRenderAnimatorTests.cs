/*
 * Plays rigs whose clips, modules or anchor place a unit, and checks where cards and units come to
 * be. One test hands a rig to the table as the path of real moves; the others call Play with a
 * context and look at the scene after some frames. Rigs are set up before they are played.
 */
using marro;
using obel.drisk;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

public class ObelRenderAnimatorTests : EffectTest
{
    /// <summary>
    /// The start's weight of 1 gives way to the destination's within a second. The second move
    /// starts after 10 frames, a third of the way through the first flight, so card "a" has to
    /// follow its slot without a jump while the pile makes room.
    /// </summary>
    [Test]
    public void As_the_path_of_a_move_it_follows_a_slot_that_shifts_for_the_next_card()
    {
        var glide = new Clip().On("Root")
            .At(0).Set<TransformBlendRootModule>(blend => blend.positionStartBlend, 1).Call<ObelRenderAnimator>(static rig => rig.Event_Unblock())
            .At(1).Set<TransformBlendRootModule>(blend => blend.positionStartBlend, 0).Set<TransformBlendRootModule>(blend => blend.positionEndBlend, 1)
            .Call<ObelRenderAnimator>(static rig => rig.Event_Complete());
        Flights.Path = Rig(new AnimatorController().State("Glide", glide), new TransformBlendRootModule(), new OnRoot());
        SecondaryMoves.Path = Straight(unblockAt: 0, seconds: 0.3f);

        RunSmoothly(10, first: () => Start(Group("Hand", "Trick", "a0")));
        RunSmoothly(2 * FramesOfAFlight, first: () => Start(Group("Hand", "Trick", "b1")));

        AssertAtRest();
    }

    [Test]
    public void The_unit_sits_below_root_or_destination_and_follows_a_destination_that_moves_until_it_is_destroyed()
    {
        var anchor = new SceneObject("Anchor").EnterScene().transform;
        Play(Rig(new AnimatorController()), new FlavoredVFXMoveContext { FXAnchorTransform = anchor });
        // Taken before the second rig plays, since Single fails once there are two units.
        var onRoot = Units.Single();
        var sitting = Rig(new AnimatorController());
        sitting.parentToDestination = true;
        Play(sitting, new FlavoredVFXMoveContext { FXAnchorTransform = anchor });

        (anchor.Position, anchor.LocalEuler, anchor.LocalScale) = (new Vector3(30, 40, 0), new Vector3(0, 0, 20), Vector3.One * 2);
        // Kept as a value, because the anchor is destroyed before the last comparison.
        var pose = new GlobalTransform(anchor);
        Host.RunFrames();
        Assert.That(Units.Select(unit => unit.t.Parent!.Name), Is.EquivalentTo(["Root", "Anchor"]));
        Assert.That(Units.Select(unit => new GlobalTransform(unit.t)), Has.All.Matches(Close.To(pose)));

        // The unit below the root has to keep the last pose it took from the anchor, and to lose
        // the anchor without an error.
        anchor.gameObject.Destroy();
        Host.RunFrames(2);
        Assert.That(new GlobalTransform(onRoot.t), Close.To(pose));
        Assert.That(Errors, Is.Empty);
    }

    [Test]
    public void A_root_that_nothing_moves_stands_where_the_card_was()
    {
        var rig = Rig(new AnimatorController(), new OnRoot());
        rig.gameObject.GetBelow<ObelRenderRoot>(includeInactive: true)!.staticPath = null;

        Play(rig, Carrying("c"));
        Host.RunFrames(2);

        Assert.That(Card("c").t.Position, Close.To(CardDistance, 0, 0));
    }

    [Test]
    public void A_unit_can_grow_out_of_nothing()
    {
        var grow = new Clip().On("Path").At(0).Scale(0).At(0.2f).Scale(0).At(0.4f).Scale(2);
        Play(Rig(new AnimatorController().State("Grow", grow), new AlongClip(), new OnRoot()), Carrying("c"));

        // Two frames are well within the 0.2 seconds at scale zero. The card must keep its place
        // meanwhile, and a division by that scale would spoil the position compared here.
        Host.RunFrames(2);
        Assert.That((Card("c").t.WorldScale, Card("c").t.Position), Is.EqualTo((Vector3.Zero, new Vector3(CardDistance, 0, 0))));

        Host.RunSeconds(0.5f);
        Assert.That(Card("c").t.WorldScale, Close.To(2, 2, 2));
    }

    [Test]
    public void Carrying_a_card_allocates_nothing()
    {
        Play(Lifting(), Carrying("a"));
        // Lets the start of the rig pass first, so that only the steady frames are measured, and
        // only on this thread.
        Host.RunFrames(3);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.RunFrames(10);

        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);
    }
}
