/*
 * Checks the blend of a root between path, start and destination, and its turn among other
 * modules, by flying card "a" with the base class's Fly and then shifting the path.
 */
using obel.drisk;
using Stage;

namespace Tests;

public class TransformBlendRootModuleTests : RootModuleTest
{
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

        // The path gets the weight that start and end leave: for 0 and 0.5, x is halfway from 100
        // to 400, so 250, and the scale halfway from 1 to 4, so 2.5.
        Assert.That(Pose, Close.To(At(x, y, roll, scale).ToGlobal(null)));
        Assert.That(Scenes.Find<TransformBlendRootModule>()!.scaleEndBlend, Is.EqualTo(MathF.Min(end, 0.5f)));
    }

    /// <summary>
    /// Order 127 puts the other module before the blend, which halves the way from (100, 20) to
    /// (300, 0); order 129 puts it after, and (100, 20) stands.
    /// </summary>
    [TestCase(127, 200, 10)]
    [TestCase(129, 100, 20)]
    public void The_module_of_the_lower_order_runs_first(int orderOfOther, float x, float y)
    {
        var other = new AlongClip { executionOrder = orderOfOther };
        Fly(At(100, 0, roll: 90, scale: 2), At(300, 0), new TransformBlendRootModule { positionEndBlend = 0.5f }, other);

        MovePathTo(10, 0);

        Assert.That(Pose.position, Close.To(x, y, 0));
    }
}
