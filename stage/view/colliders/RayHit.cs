namespace Stage;

/// <summary>Where a ray struck a collider.</summary>
/// <param name="Normal">Points out of the face that was struck.</param>
/// <param name="Distance">From the start of the ray.</param>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, BoxCollider Collider)
{
    public Transform Transform => Collider.transform;

    /// <summary>A collider stands in for what its object shows, and is sorted like that.</summary>
    internal int SortingOrder => Collider.GetBelow<ISheet>()?.SortingOrder ?? 0;

    /// <summary>Whether it is nearer. In one plane, such as a fan of cards, whether it is painted later.</summary>
    public bool IsInFrontOf(in RayHit other)
    {
        if (!AreInOnePlane(Distance, other.Distance))
            return Distance < other.Distance;
        if (Collider == other.Collider)
            return false;
        return SortingOrder.CompareTo(other.SortingOrder) is var order and not 0 ? order > 0 : PaintOrder.ComesBefore(other.Transform, Transform);
    }

    internal static bool AreInOnePlane(float distance, float other) => MathF.Abs(distance - other) <= PaintOrder.SamePlane * MathF.Max(distance, other);
}
