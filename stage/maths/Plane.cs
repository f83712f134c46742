namespace Stage;

/// <summary>An endless flat surface, such as the table that a card is dragged over.</summary>
public readonly struct Plane
{
    public Plane(Vector3 normal, Vector3 point)
    {
        Normal = normal.Normalized;
        Distance = -Vector3.Dot(Normal, point);
    }

    /// <param name="distance">How far the world origin lies before the plane, along the normal.</param>
    public Plane(Vector3 normal, float distance) => (Normal, Distance) = (normal.Normalized, distance);

    /// <summary>Points away from the front; has length 1.</summary>
    public Vector3 Normal { get; }

    public float Distance { get; }

    /// <summary>Positive before the plane, negative behind it.</summary>
    public float DistanceTo(Vector3 point) => Vector3.Dot(Normal, point) + Distance;

    public Vector3 ClosestPoint(Vector3 point) => point - Normal * DistanceTo(point);

    /// <summary>
    /// Whether the ray meets the plane ahead. The distance is set in either case: negative when the plane lies
    /// behind the ray, 0 when the two are parallel.
    /// </summary>
    public bool IsHitBy(Ray ray, out float distance)
    {
        var approach = -Vector3.Dot(Normal, ray.Direction);
        distance = MathF.Abs(approach) < 0.000001f ? 0 : DistanceTo(ray.Origin) / approach;
        return distance > 0;
    }

    /// <summary>Where the ray meets the plane ahead, or none.</summary>
    public Vector3? PointHitBy(Ray ray) => IsHitBy(ray, out var distance) ? ray.PointAt(distance) : null;

    public override string ToString() => $"{Normal} at {Distance}";
}
