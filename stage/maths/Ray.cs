namespace Stage;

/// <summary>A half-line, as a pointer casts it into the world; its direction always has length 1.</summary>
public readonly struct Ray(Vector3 origin, Vector3 direction)
{
    public Vector3 Origin { get; } = origin;
    public Vector3 Direction { get; } = direction.Normalized;

    public Vector3 PointAt(float distance) => Origin + Direction * distance;

    public override string ToString() => $"from {Origin} along {Direction}";
}
