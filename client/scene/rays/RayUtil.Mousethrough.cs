using Stage;

namespace zyv.core;

// Scenes that are shown inside others: rays on their way in, parents and corners on their way out.
public static partial class RayUtil
{
    /// <summary>The innermost thing seen through what was hit; none if that is no area, or shows nothing there.</summary>
    public static CameraRaycastHit? GetSingleMousethroughHit(RayHit baseHit) =>
        baseHit.Collider.Get<IMousethroughArea>()?.GetBestHit(baseHit) is { } inner ? GetSingleMousethroughHit(inner.Hit) ?? inner : null;

    /// <summary>Appends the transform and all that it is seen in: its parents, and above an inner scene the area that shows it.</summary>
    public static void GetVisualHierarchy(Transform? transform, List<Transform> hierarchy)
    {
        for (; transform.IsLive(); transform = VisualParentOf(transform))
            hierarchy.Add(transform);
    }

    internal static Transform? VisualParentOf(Transform transform) =>
        transform.Get<IMousethroughCamera>() is { } inner ? inner.VirtualParent : transform.Parent;

    private static void getMousethroughCameraHits(RayHit hit, List<CameraRaycastHit> results)
    {
        if (hit.Collider.Get<IMousethroughArea>()?.GetMousethroughHits(hit) is not { } seen)
            return;

        foreach (var inner in seen)
            getMousethroughCameraHits(inner.Hit, results);
        results.AddRange(seen);
    }

    /// <summary>Moves points of an inner scene onto the area that shows them. False if its camera doesn't show them all.</summary>
    private static bool globalTransformThroughViewport(IMousethroughCamera mousethrough, Span<Vector3> corners)
    {
        var area = mousethrough.VirtualParent.GetMonoInterfaceOrThrow<IMousethroughArea>();
        if (!worldToScreenPoints(mousethrough.Camera, corners))
            return false;

        foreach (ref var corner in corners)
            corner = area.MousethroughScreenToGlobalPoint(corner.XY);
        return true;
    }
}
