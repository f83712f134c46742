/*
 * Turns a share of the way into a position, rotation, speed factor and scale. PlaceOf splits the
 * share into a waypoint index and a remainder t, SegmentAt fetches the waypoints on both sides,
 * and Bezier blends them. Nothing here changes state, so the sample table can ask for points the
 * card has not reached.
 */
using Stage;

namespace marro;

// What the path says at a point between 0 and 1, in its own space. Every segment takes an equal share of that range.
public partial class PathObel
{
    private int SegmentCount => Loop ? waypoints.Length : waypoints.Length - 1;

    private int EndIndex => Loop ? 0 : waypoints.Length - 1;

    /// <summary>The waypoint at which the segment begins that holds this point.</summary>
    public int GetWaypointFromPos(float pos) => waypoints.Length == 0 ? 0 : Wrap((int)MathF.Floor(pos * SegmentCount));

    public virtual Vector3 computePositionAtPos(float pos)
    {
        if (waypoints.Length == 0)
            return Vector3.Zero;
        var (from, to, t) = SegmentAt(pos);
        return Bezier.Vector3Bezier(from.Position, from.Position + from.OutTangent, to.Position + to.InTangent, to.Position, t);
    }

    public Quaternion computeRotationAtPos(float pos)
    {
        if (GlobalFollowPath)
            return GetFaceForwardForPos(pos);
        if (GlobalLookAt.IsLive())
            return Looking(computePositionAtPos(pos), GlobalLookAt);
        if (waypoints.Length == 0)
            return Quaternion.Identity;

        var (index, t) = PlaceOf(pos);
        // Neighbours are counted round even on an open path: with four waypoints, the first
        // segment takes waypoint 3 as the one behind it.
        return t == 0
            ? GetWaypointRotation(index)
            : Bezier.QuaternionBezier(GetWaypointRotation(index), GetWaypointRotation(index - 1), GetWaypointRotation(index + 1), GetWaypointRotation(index + 2), t);
    }

    /// <summary>The factor on the speed.</summary>
    public float computeVelocityAtPos(float pos)
    {
        if (waypoints.Length == 0)
            return 1;
        var (from, to, t) = SegmentAt(pos);
        return Bezier.FloatBezier(from.Velocity, Handle(from.OutVariation, from, to), Handle(to.InVariation, to, from), to.Velocity, t);

        // From speed 1 to 3, Slow puts the first handle at 1, so the change begins gently; Fast
        // puts it at 3, anything else at 2.
        static float Handle(VelocityVariation variation, Waypoint near, Waypoint far) => variation switch
        {
            VelocityVariation.Slow => near.Velocity,
            VelocityVariation.Fast => far.Velocity,
            _ => (near.Velocity + far.Velocity) / 2,
        };
    }

    /// <summary>
    /// Halfway from scale 1 to 2, with the curve at 0.5, Multiply gives 1.5 × 0.5 = 0.75 and Lerp
    /// 1.5. Under Multiply, only a curve that ends at 1 lands on endScale.
    /// </summary>
    public virtual Vector3 computeScaleAtPos(float pos) => scaleCurveMode == ScaleCurveMode.Multiply
        ? Vector3.Lerp(startScale, endScale, pos) * scaleCurve.At(pos)
        : Vector3.LerpFree(startScale, endScale, scaleCurve.At(pos));

    /// <summary>An index outside the path is counted round.</summary>
    public Quaternion GetWaypointRotation(int index)
    {
        if (waypoints.Length == 0)
            return Quaternion.Identity;
        var waypoint = waypoints[Wrap(index)];
        return waypoint.LookAt.IsLive() ? Looking(waypoint.Position, waypoint.LookAt) : Quaternion.FromEuler(waypoint.Rotation);
    }

    /// <summary>The rotation that looks along the path.</summary>
    public Quaternion GetFaceForwardForPos(float pos)
    {
        if (waypoints.Length < 2)
            return Quaternion.Identity;

        if (Loop)
        {
            // The remainder carries the look across the seam: from 0.9995, a bias of 0.001 looks
            // at 0.0005.
            var round = pos <= 0 ? pos + 1 : pos;
            return Quaternion.LookAlong(computePositionAtPos((round + GlobalFollowPathBias) % 1) - computePositionAtPos(round));
        }

        var (here, ahead) = (computePositionAtPos(pos), computePositionAtPos(Scalar.Clamp01(pos + GlobalFollowPathBias)));
        // At the end the clamped point ahead is the point itself and gives no direction, so the
        // last waypoint's tangents do.
        return Quaternion.LookAlong(ahead != here ? ahead - here : waypoints[^1].OutTangent - waypoints[^1].InTangent);
    }

    /// <summary>The waypoints before and behind a point, and how far it lies between them. There must be a waypoint.</summary>
    private protected (Waypoint From, Waypoint To, float T) SegmentAt(float pos)
    {
        var (index, t) = PlaceOf(pos);
        return (waypoints[index], waypoints[Wrap(index + 1)], t);
    }

    private (int Index, float T) PlaceOf(float pos)
    {
        // No segment begins at the end of an open path, so t is 0 there. Earlier, 0.5 on four open
        // waypoints makes 1.5 segments: index 1, t 0.5.
        if (pos >= 1 || waypoints.Length == 1)
            return (EndIndex, 0);
        var segments = pos * SegmentCount;
        return (GetWaypointFromPos(pos), segments - MathF.Floor(segments));
    }

    /// <summary>
    /// The remainder of a negative index is negative, hence the second round: of four, -1 becomes
    /// 3. Callers rule out an empty path, which would divide by zero.
    /// </summary>
    private int Wrap(int index) => (index % waypoints.Length + waypoints.Length) % waypoints.Length;

    private Quaternion Looking(Vector3 from, Transform at) => Quaternion.LookAlong(transform.PointToLocal(at.Position) - from);
}
