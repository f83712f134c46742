using Stage;

namespace zyv.core.input;

/// <summary>One look at a pointer: when, where on the screen, and what lay under it.</summary>
public readonly record struct InputSample(float UnscaledTime, Vector2 Position, InputHit? Hit)
{
    /// <summary>Whether it lies over that transform, or over something that is seen in it.</summary>
    public bool IsOver(Transform? transform) => Hit is { } hit && hit.Transforms.Contains(transform);

    public bool Equals(InputSample other) => UnscaledTime == other.UnscaledTime && Position == other.Position && Hit == other.Hit;

    public override int GetHashCode() => HashCode.Combine(UnscaledTime, Position);

    public override string ToString() => $"[InputSample {Position}]";
}

/// <summary>What lay under a pointer.</summary>
/// <param name="Transforms">The object that was hit, then all that it is seen in. The list never changes.</param>
public readonly record struct InputHit(Camera Camera, RayHit Hit, IReadOnlyList<Transform> Transforms)
{
    public bool Equals(InputHit other) =>
        Camera == other.Camera && Hit.Collider == other.Hit.Collider && Hit.Point == other.Hit.Point
        && (Transforms == other.Transforms || (Transforms ?? []).SequenceEqual(other.Transforms ?? []));

    public override int GetHashCode() => Hit.GetHashCode();
}
