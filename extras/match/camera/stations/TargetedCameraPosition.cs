using Stage;

namespace marro;

/// <summary>A station that keeps its height, and goes to wherever it sees its target at a given slant.</summary>
public sealed class TargetedCameraPosition : EnvironmentCameraPosition
{
    /// <summary>Degrees from the target's up axis towards the near edge of the table.</summary>
    [Authored]
    public float viewAngle = 30;

    [Authored]
    private Transform? viewTarget;

    /// <summary>Setting it moves the station at once. It doesn't follow the target afterwards.</summary>
    public Transform? ViewTarget
    {
        get => viewTarget;
        set
        {
            viewTarget = value;
            if (value.IsLive())
                MoveAbove(value);
        }
    }

    private Plane ceilingPlane => new(Vector3.Down, transform.Position);

    private void MoveAbove(Transform target)
    {
        var upwards = new Ray(target.Position, Quaternion.AroundAxis(Vector3.Left, viewAngle) * target.Up);
        if (ceilingPlane.PointHitBy(upwards) is { } point)
            transform.Position = new Vector3(point.X, transform.Position.Y, point.Z);
    }
}
