namespace Stage;

/// <summary>Where a ray struck a collider.</summary>
/// <param name="Normal">Points out of the face that was struck.</param>
/// <param name="Distance">From the start of the ray.</param>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, BoxCollider Collider)
{
    public Transform Transform => Collider.transform;
}
