/*
 * Checks how the modules of a rig work out the pose of the root that carries card "a". Fly gives
 * the card a request and plays a copied rig between two poses; MovePathTo then shifts the static
 * path and lets the frame run, and Pose is compared with values reckoned by hand. Fly comes first
 * in each test, because MovePathTo needs a path in the scene.
 */
using marro;
using obel.drisk;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

/// <summary>Each test puts the static path by hand where a clip would, and looks where card "a" comes to be.</summary>
public class RootModulesTests : EffectTest
{
    private static Transform Path => Scenes.Find<ObelStaticPath>()!.transform;

    private GlobalTransform Pose => new(Card("a").t);

    /// <summary>
    /// What start and end leave over belongs to the path at (100, 100): with 0.25 each, x is 0.5 *
    /// 100 + 0.25 * 0 + 0.25 * 400 = 150. Weights of 0.75 each add up to more than 1 and count as
    /// 0.5 each, so x is 200.
    /// </summary>
    [TestCase(0, 0, 100, 100, 0, 1)]
    [TestCase(1, 0, 0, 0, 20, 2)]
    [TestCase(0, 0.5f, 250, 50, 40, 2.5f)]
    [TestCase(0.25f, 0.25f, 150, 50, 25, 2)]
    [TestCase(0.75f, 0.75f, 200, 0, 50, 3)]
    public void A_blend_draws_the_root_towards_start_and_end(float start, float end, float x, float y, float roll, float scale)
    {
        var blend = new TransformBlendRootModule
        {
            positionStartBlend = start, rotationStartBlend = start, scaleStartBlend = start,
            positionEndBlend = end, rotationEndBlend = end, scaleEndBlend = end,
        };
        Fly(At(0, 0, roll: 20, scale: 2), At(400, 0, roll: 80, scale: 4), blend);

        MovePathTo(100, 100);

        Assert.That(Pose, Close.To(At(x, y, roll, scale).ToGlobal(null)));
        Assert.That(Scenes.Find<TransformBlendRootModule>()!.scaleEndBlend, Is.EqualTo(MathF.Min(end, 0.5f)));
    }

    /// <summary>
    /// The offset turns the path's (10, 0) by the start's 90 degrees and doubles it, which gives
    /// (100, 20). With 127 the blend then goes halfway to (300, 0), hence (200, 10); with 129 the
    /// offset comes last and discards the blend's result.
    /// </summary>
    [TestCase(127, 200, 10)]
    [TestCase(129, 100, 20)]
    public void The_lower_order_runs_first_and_an_offset_counts_from_the_start(int offsetOrder, float x, float y)
    {
        var offset = new OffsetWithPathRootModule { executionOrder = offsetOrder };
        Fly(At(100, 0, roll: 90, scale: 2), At(300, 0), new TransformBlendRootModule { positionEndBlend = 0.5f }, offset);

        MovePathTo(10, 0);

        Assert.That(Pose.position, Close.To(x, y, 0));
    }

    private static LocalTransform At(float x, float y, float roll = 0, float scale = 1) =>
        new(new Vector3(x, y, 0), Vector3.One * scale, Quaternion.FromEuler(0, 0, roll));

    /// <summary>The module that attaches the card stands first in the rig, and must run last all the same.</summary>
    private void Fly(LocalTransform from, LocalTransform to, params ObelRootModule[] modules)
    {
        var request = new UnitPosition().Init(this, from, parent: null, MoveLayers.Moving);
        Card("a").AddPosition(request);
        var rig = Rig(new AnimatorController(), [new AttachUnitRootModule(), .. modules]).Copy();
        rig.InitWithContext(Card("a"), request, to);
        rig.Play();
    }

    private void MovePathTo(float x, float y, float z = 0)
    {
        Path.LocalPosition = new Vector3(x, y, z);
        Host.RunFrames();
    }
}
