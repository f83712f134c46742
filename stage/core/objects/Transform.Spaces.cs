namespace Stage;

// Between the object's own space and the world, and turns given in either.
public partial class Transform
{
    /// <summary>Where its own x axis points in the world, with length 1.</summary>
    public Vector3 Right => Rotation * Vector3.Right;

    /// <summary>Where its own y axis points in the world, with length 1.</summary>
    public Vector3 Up => Rotation * Vector3.Up;

    /// <summary>Where it looks in the world: its own z axis, with length 1.</summary>
    public Vector3 Forward => Rotation * Vector3.Forward;

    public Vector3 PointToWorld(Vector3 localPoint) => LocalToWorld.TransformPoint(localPoint);

    public Vector3 PointToLocal(Vector3 worldPoint) => WorldToLocal.TransformPoint(worldPoint);

    /// <summary>Turned into the world; neither position nor scale count.</summary>
    public Vector3 DirectionToWorld(Vector3 localDirection) => Rotation * localDirection;

    /// <summary>Turned into its own space; neither position nor scale count.</summary>
    public Vector3 DirectionToLocal(Vector3 worldDirection) => Rotation.Inverse * worldDirection;

    /// <summary>Turns it in place about an axis of its own space.</summary>
    public void Turn(Vector3 localAxis, float degrees) =>
        LocalRotation *= Quaternion.AroundAxis(localAxis, degrees);

    /// <summary>Carries it round a point of the world like a hand round its clock, so that it turns as well.</summary>
    public void TurnAround(Vector3 worldPoint, Vector3 worldAxis, float degrees)
    {
        var turn = Quaternion.AroundAxis(worldAxis, degrees);
        var position = worldPoint + turn * (Position - worldPoint);
        Rotation = turn * Rotation;
        Position = position;
    }

    /// <summary>Turns it to look at a point of the world, with the head up.</summary>
    public void Face(Vector3 worldPoint) => Face(worldPoint, Vector3.Up);

    /// <summary>Turns it to look at a point of the world, with the head towards <paramref name="up"/>.</summary>
    public void Face(Vector3 worldPoint, Vector3 up)
    {
        var direction = worldPoint - Position;
        if (!direction.Normalized.Equals(Vector3.Zero))
            Rotation = Quaternion.LookAlong(direction, up);
    }
}
