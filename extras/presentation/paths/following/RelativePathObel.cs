using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// A path whose waypoints are offsets: with negative weights from the card as it stands, otherwise from the destination. It moves
/// with the card's parent, and each waypoint says how large the card is there.
/// </summary>
public class RelativePathObel : PathObel
{
    /// <summary>Above this squared length, the negative weights of a waypoint tie it to the start.</summary>
    private const float LeastPullToStart = 0.1f;

    private Matrix startMatrix;
    private Quaternion startRot;

    public override void InitWithContext(UnitView unitView, UnitPosition unitPosition, LocalTransform destLocalTransform)
    {
        RelativeMode = true;
        startRot = unitView.t.Rotation;
        var goal = destLocalTransform.ToGlobal(unitView.t.Parent);
        startMatrix = Matrix.Pose(Vector3.Zero, startRot * goal.rotation.Inverse, unitView.t.WorldScale / (goal.scale.X == 0 ? 1 : goal.scale.X));
        base.InitWithContext(unitView, unitPosition, destLocalTransform);
    }

    public override Vector3 computeScaleAtPos(float pos)
    {
        if (waypoints.Length == 0)
            return startScale;

        var (from, to, t) = SegmentAt(pos);
        var progress = Bezier.FloatBezier(from.scalePos, from.scalePos, to.scalePos, to.scalePos, t);
        var factor = Bezier.Vector3Bezier(from.scaleMultiplier, from.scaleMultiplier, to.scaleMultiplier, to.scaleMultiplier, t);
        return Vector3.Lerp(startScale, endScale, progress) * factor;
    }

    private protected override void BendTowards(Vector3 goal)
    {
        foreach (var waypoint in waypoints)
        {
            var pullToStart = -Vector3.Min(waypoint.Weight, Vector3.Zero);
            waypoint.Position = pullToStart.SquaredLength > LeastPullToStart
                ? startMatrix.TransformPoint(waypoint.PositionCache * pullToStart)
                : goal + Vector3.Max(waypoint.Weight, Vector3.Zero) * waypoint.PositionCache;

            var turn = Quaternion.Slerp(Quaternion.Identity, Quaternion.FromEuler(waypoint.Rotation), MathF.Abs(waypoint.RotationWeight));
            waypoint.Rotation = waypoint.RotationWeight switch
            {
                < 0 => (startRot * turn).Euler,
                > 0 => (dest.rotation * turn).Euler,
                _ => Vector3.Zero,
            };
        }
    }
}
