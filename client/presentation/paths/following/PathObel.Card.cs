using Stage;
using zyv.core;

namespace marro;

// The card that it carries, and how the path is bent from there to the destination.
public partial class PathObel
{
    private protected GlobalTransform start;
    private protected GlobalTransform dest;

    private Transform? destParent;
    private LocalTransform destLT;
    private Spot? origin;
    private UnitView? unitView;
    private UnitPosition? unitPosition;

    /// <summary>Whether the waypoints are bent towards a destination.</summary>
    public bool IsWeighted { get; set; }

    /// <summary>The flight begins where the view stands, and the destination is relative to the view's present parent.</summary>
    public override void InitWithContext(UnitView unitView, UnitPosition unitPosition, LocalTransform destLocalTransform)
    {
        (this.unitView, this.unitPosition, IsWeighted) = (unitView, unitPosition, true);
        (destParent, destLT) = (unitView.t.Parent, destLocalTransform);
        var startLT = new LocalTransform(unitView.t);
        (start, dest) = (startLT.ToGlobal(destParent), destLT.ToGlobal(destParent));
        PlaceFrame(startLT);

        (Target, currentPos, LastPassedWayponint) = (null, 0, NoWaypoint);
        startScale = start.scale;
        foreach (var waypoint in waypoints)
            (waypoint.PositionCache, waypoint.DestinationDelta) = (waypoint.Position, waypoints[^1].Position - waypoint.Position);
        updateWeights(force: true);

        foreach (var passenger in gameObject.GetAll<EntityObel>())
            passenger.Init(unitView);
    }

    /// <summary>From now on the start goes along with that transform, as the destination does with its parent.</summary>
    internal void TieStartTo(Transform pile) => origin = new Spot(pile, start.ToLocal(pile));

    /// <summary>Bends the waypoints anew if either end has moved.</summary>
    protected virtual void updateWeights(bool force)
    {
        if (!IsWeighted || (RelativeMode && !force))
            return;

        if (Aim is not null)
            destLT = Aim();
        var present = destParent is { IsDestroyed: true } ? dest : destLT.ToGlobal(destParent);
        if (!FollowOrigin() && !force && present.Equals(dest))
            return;

        // A window of another size scales the table as well as moving its piles.
        (dest, endScale) = (present, present.scale);
        BendTowards(transform.PointToLocal(dest.position));
        if (PresampledPath)
            UpdatePathSamples();
    }

    /// <param name="goal">The destination, in the path's own space.</param>
    private protected virtual void BendTowards(Vector3 goal)
    {
        foreach (var waypoint in waypoints)
        {
            var pull = Vector3.Max(waypoint.Weight, Vector3.Zero);
            waypoint.Position = waypoint.PositionCache + (goal - waypoint.PositionCache) * pull - waypoint.DestinationDelta * waypoint.DeltaWeight;

            var own = Quaternion.FromEuler(waypoint.Rotation);
            var end = waypoint.RotationWeight > 0 ? dest : start;
            waypoint.Rotation = (RelativeMode ? transform.Rotation * own : Quaternion.Slerp(own, end.rotation, MathF.Abs(waypoint.RotationWeight))).Euler;
        }
    }

    /// <returns>Whether the start has moved.</returns>
    private bool FollowOrigin()
    {
        if (origin is not { Parent.IsDestroyed: false } spot)
            return false;
        var present = spot.Pose.ToGlobal(spot.Parent);
        if (present.Equals(start))
            return false;

        (start, startScale, transform.Position) = (present, present.scale, present.position);
        return true;
    }

    /// <summary>Waypoints are authored as seen from the card: its start is their origin, and z points level at the destination.</summary>
    private void PlaceFrame(LocalTransform startLT)
    {
        if (RelativeMode)
        {
            transform.SetParent(destParent, keepWorldPose: false);
            (LocalTransform.IdentityTransform with { position = startLT.position }).ApplyToTransform(transform);
            return;
        }

        transform.Position = start.position;
        transform.Face(dest.position with { Y = transform.Position.Y });
    }

    private void Carry(GlobalTransform pose)
    {
        if (unitPosition is null || !unitView.IsLive())
            return;

        // While a higher request is shown, the view may sit below another parent than this request names.
        unitPosition.Position = pose.ToLocal(unitPosition.Parent ?? unitView.t.Parent);
        unitView.UpdatePosition(unitPosition);
    }

    private void LetGoOfCard() => (unitView, unitPosition, Aim) = (null, null, null);
}
