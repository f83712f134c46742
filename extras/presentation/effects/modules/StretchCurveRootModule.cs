using marro;
using Stage;
using zyv.core;

namespace obel.drisk;

/// <summary>
/// Carries a flight that was authored between two fixed points onto the unit's real way. It takes y for height above a level table,
/// so it doesn't suit one that faces the screen.
/// </summary>
public class StretchCurveRootModule() : ObelRootModule(CoreExecutionLayers.Stretch), IAfterEveryFrame
{
    /// <summary>How much the height above the straight line grows with the way's length: 1 in proportion, 0 not at all.</summary>
    [Authored]
    public float stretchHeight = 1;

    /// <summary>The same for the swing to the side.</summary>
    [Authored]
    public float stretchWidth = 1;

    private Vector3 animationStartPoint;
    private Transform animatorRoot = null!;
    private bool lateStarted;

    public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config)
    {
        if (!lateStarted)
        {
            root.InitialConfig.Transform.ApplyToTransform(root.Transform);
            return;
        }

        var authored = animatorRoot.PointToWorld(root.StaticPathFor(this).AnimationEndPoint) - animationStartPoint;
        var level = Level(authored);
        if (level == Vector3.Zero)
            return;

        var offset = root.Transform.Position - animationStartPoint;
        var progress = Vector3.Dot(offset, level) / level.SquaredLength;
        var (swing, height) = (Vector3.Dot(offset, SideOf(level)), offset.Y - authored.Y * progress);

        var start = root.InitialConfig.Transform.position;
        var way = config.Transform.position - start;
        var ratio = Level(way).Length / level.Length;
        root.Transform.Position = start + progress * way
            + swing * Scalar.Lerp(1, ratio, stretchWidth) * SideOf(way)
            + height * Scalar.Lerp(1, ratio, stretchHeight) * Vector3.Up;
    }

    void IAfterEveryFrame.AfterEveryFrame()
    {
        if (lateStarted)
            return;
        animatorRoot = GetAbove<ObelRenderAnimator>()!.transform;
        animationStartPoint = GetAbove<ObelRenderRoot>()!.StaticPathFor(this).transform.Position;
        lateStarted = true;
    }

    private static Vector3 Level(Vector3 way) => way with { Y = 0 };

    private static Vector3 SideOf(Vector3 way) => Vector3.Cross(way, Vector3.Up).Normalized;
}
