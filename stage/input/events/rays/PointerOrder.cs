namespace Stage.Events;

/// <summary>
/// The painter's order at one point, backwards: overlays before cameras, cameras by depth, then the sorting order, then what is
/// nearer, then what comes later in the scene.
/// </summary>
internal static class PointerOrder
{
    /// <summary>Stable, and quick for the few things that lie at one point.</summary>
    public static void Sort(List<PointerHit> hits)
    {
        for (var index = 1; index < hits.Count; index++)
        {
            for (var place = index; place > 0 && Covers(hits[place], hits[place - 1]); place--)
                (hits[place - 1], hits[place]) = (hits[place], hits[place - 1]);
        }
    }

    private static bool Covers(in PointerHit hit, in PointerHit other)
    {
        if (hit.Sheet is not null && hit.Sheet == other.Sheet)
            return PaintOrder.ComesBefore(other.Target!.transform, hit.Target!.transform);
        if (hit.Camera != other.Camera)
            return hit.Camera is null || (other.Camera is not null && IsPaintedLater(hit.Camera, other.Camera));
        if (hit.SortingOrder != other.SortingOrder)
            return hit.SortingOrder > other.SortingOrder;
        if (hit.Camera is null)
            return hit.Sheet?.InstanceId > other.Sheet?.InstanceId;
        if (!RayHit.AreInOnePlane(hit.Distance, other.Distance))
            return hit.Distance < other.Distance;
        return PaintOrder.ComesBefore(PlaceOf(other), PlaceOf(hit));
    }

    private static bool IsPaintedLater(Camera camera, Camera other) =>
        camera.Depth != other.Depth ? camera.Depth > other.Depth : camera.InstanceId > other.InstanceId;

    private static Transform PlaceOf(in PointerHit hit) => hit.Sheet?.transform ?? hit.Target!.transform;
}
