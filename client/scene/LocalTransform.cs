using Stage;

namespace zyv.core;

/// <summary>A pose relative to a parent, apart from any object; the twin of <see cref="GlobalTransform"/>.</summary>
public struct LocalTransform(Vector3 position, Vector3 scale, Quaternion rotation) : IEquatable<LocalTransform>
{
    public static readonly LocalTransform IdentityTransform = new(Vector3.Zero, Vector3.One, Quaternion.Identity);

    public Vector3 position = position;
    public Vector3 scale = scale;
    public Quaternion rotation = rotation;

    public LocalTransform(Transform t) : this(t.LocalPosition, t.LocalScale, t.LocalRotation) { }

    /// <summary>Without a parent the two kinds of pose are the same, and compare and blend alike.</summary>
    private readonly GlobalTransform Unparented => new(position, scale, rotation);

    public static bool operator ==(LocalTransform rhs, LocalTransform lhs) => rhs.Equals(lhs);
    public static bool operator !=(LocalTransform rhs, LocalTransform lhs) => !(rhs == lhs);

    /// <inheritdoc cref="GlobalTransform.Lerp"/>
    public static LocalTransform Lerp(LocalTransform start, LocalTransform end, float t) =>
        GlobalTransform.Lerp(start.Unparented, end.Unparented, t).ToLocal(null);

    public readonly void ApplyToTransform(Transform t) => (t.LocalPosition, t.LocalRotation, t.LocalScale) = (position, rotation, scale);

    /// <summary>How a child of <paramref name="context"/> with this pose stands in the world. A mirroring is lost on the way.</summary>
    public readonly GlobalTransform ToGlobal(Transform? context)
    {
        if (!context.IsLive())
            return Unparented;

        // A pose whose rotation was never set has no scale either, and must not shrink its object to nothing.
        return TakeApart(context.LocalToWorld * (isValidRotation(rotation) ? Unparented.Matrix : Matrix.Translation(position)));
    }

    /// <inheritdoc cref="ToGlobal(Transform)"/>
    public readonly GlobalTransform ToGlobal(GlobalTransform context) => TakeApart(context.Matrix * Unparented.Matrix);

    public readonly bool Approximately(LocalTransform other) => Unparented.Approximately(other.Unparented);

    /// <inheritdoc cref="GlobalTransform.Equals(GlobalTransform)"/>
    public readonly bool Equals(LocalTransform t) => Unparented.Equals(t.Unparented);

    public readonly bool Equals(Transform? t) => t.IsLive() && Equals(new LocalTransform(t));

    public readonly override bool Equals(object? obj) => obj is LocalTransform other && Equals(other);

    public readonly override int GetHashCode() => position.GetHashCode() ^ scale.GetHashCode() ^ rotation.GetHashCode();

    public readonly override string ToString() => Unparented.ToString();

    private static bool isValidRotation(Quaternion rot) => rot is not { X: 0, Y: 0, Z: 0, W: 0 };

    internal static GlobalTransform TakeApart(in Matrix pose)
    {
        var (right, up, forward) = (pose.Column(0).XYZ, pose.Column(1).XYZ, pose.Column(2).XYZ);
        return new GlobalTransform(pose.Origin, new Vector3(right.Length, up.Length, forward.Length), Quaternion.LookAlong(forward, up));
    }
}
