using marro;
using Stage;
using zyv.core;

namespace obel.drisk;

/// <summary>
/// Draws the root towards where the unit began and where it is to end, by weights that the clip animates. What the two weights leave
/// of 1 stays with the root's own pose; if they exceed 1, they are scaled down for good.
/// </summary>
public class TransformBlendRootModule() : ObelRootModule(CoreExecutionLayers.Blend)
{
    [Authored] public float positionStartBlend;
    [Authored] public float positionEndBlend;
    [Authored] public float rotationStartBlend;
    [Authored] public float rotationEndBlend;
    [Authored] public float scaleStartBlend;
    [Authored] public float scaleEndBlend;

    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config)
    {
        var (start, end, pose) = (root.InitialConfig.Transform, config.Transform, new GlobalTransform(root.Transform));

        var pull = Limit(ref positionStartBlend, ref positionEndBlend);
        pose.position = (1 - pull) * pose.position + positionStartBlend * start.position + positionEndBlend * end.position;

        pull = Limit(ref rotationStartBlend, ref rotationEndBlend);
        if (pull > 0)
            pose.rotation = Quaternion.Slerp(Quaternion.Slerp(start.rotation, end.rotation, rotationEndBlend / pull), pose.rotation, 1 - pull);

        pull = Limit(ref scaleStartBlend, ref scaleEndBlend);
        if (pull > 0)
            pose.scale = Vector3.Lerp(Vector3.Lerp(start.scale, end.scale, scaleEndBlend / pull), pose.scale, 1 - pull);

        pose.ApplyToTransform(root.Transform);
    }

    /// <returns>Their sum afterwards.</returns>
    private static float Limit(ref float start, ref float end)
    {
        var sum = start + end;
        if (sum > 1)
            (start, end) = (start / sum, end / sum);
        return start + end;
    }
}
