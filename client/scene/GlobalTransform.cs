using Stage;

namespace zyv.core;

/// <summary>
/// A pose in the world, apart from any object: to be kept, compared, blended and written back later. The default value has
/// the scale 0; start from <see cref="IdentityTransform"/>.
/// </summary>
public struct GlobalTransform(Vector3 position, Vector3 scale, Quaternion rotation) : IEquatable<GlobalTransform>
{
    public static readonly GlobalTransform IdentityTransform = new(Vector3.Zero, Vector3.One, Quaternion.Identity);

    public Vector3 position = position;
    public Vector3 scale = scale;
    public Quaternion rotation = rotation;

    public GlobalTransform(Transform t) : this(t.Position, t.WorldScale, t.Rotation) { }

    internal readonly Matrix Matrix => Matrix.Pose(position, rotation, scale);

    /// <summary>Never beyond either end.</summary>
    public static GlobalTransform Lerp(GlobalTransform start, GlobalTransform end, float t) => new(
        Vector3.Lerp(start.position, end.position, t),
        Vector3.Lerp(start.scale, end.scale, t),
        Quaternion.Slerp(start.rotation, end.rotation, t));

    /// <summary>Writes only what differs, so an unchanged pose may be applied in every frame without a new picture being drawn.</summary>
    public readonly void ApplyToTransform(Transform t)
    {
        if (!t.Position.Approximately(position))
            t.Position = position;
        if (!t.Rotation.Approximately(rotation))
            t.Rotation = rotation;

        var parentScale = t.Parent.OrNone()?.WorldScale ?? Vector3.One;
        var localScale = parentScale == Vector3.Zero ? scale : scale.Unscaled(parentScale);
        if (!t.LocalScale.Approximately(localScale))
            t.LocalScale = localScale;
    }

    public readonly Vector3 TransformPoint(Vector3 localPoint) => position + rotation * (localPoint * scale);

    public readonly Vector3 TransformPoint(float x, float y, float z) => TransformPoint(new Vector3(x, y, z));

    public readonly Vector3 InverseTransformPoint(Vector3 globalPoint) => (rotation.Inverse * (globalPoint - position)).Unscaled(scale);

    /// <summary>What a child of <paramref name="context"/> needs in order to stand like this.</summary>
    public readonly LocalTransform ToLocal(Transform? context) => context.IsLive()
        ? new(context.PointToLocal(position), scale.Unscaled(context.WorldScale), context.Rotation.Inverse * rotation)
        : new(position, scale, rotation);

    public readonly bool Approximately(GlobalTransform other) =>
        position.Approximately(other.position) && scale.Approximately(other.scale) && rotation.Approximately(other.rotation);

    /// <summary>Forgives rounding, as <c>==</c> of vectors and quaternions does.</summary>
    public readonly bool Equals(GlobalTransform other) => position == other.position && scale == other.scale && rotation == other.rotation;

    public readonly bool Equals(Transform? t) => t.IsLive() && Equals(new GlobalTransform(t));

    public readonly override string ToString() => $"at {position}, scaled {scale}, turned {rotation}";
}
