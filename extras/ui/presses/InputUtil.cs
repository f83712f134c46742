using System.Runtime.InteropServices;
using Stage;

namespace zyv.core.input;

/// <summary>Takes samples, each with one ray through all cameras.</summary>
public static class InputUtil
{
    private static readonly List<Transform> hierarchy = [];

    /// <param name="allowOffCameraRectHits">Whether a camera also answers for points outside its part of the screen.</param>
    public static InputSample GetSample(Vector2 screenPosition, bool allowOffCameraRectHits = false) =>
        GetSample(screenPosition, allowOffCameraRectHits, before: null);

    /// <param name="before">What the same pointer hit last. While it stays over that, its samples share one list and cost no memory.</param>
    internal static InputSample GetSample(Vector2 screenPosition, bool allowOffCameraRectHits, InputHit? before)
    {
        InputHit? hit = RayUtil.GetSingleHitInAllCameras(screenPosition, allowOffCameraRectHits) is var (camera, struck)
            ? new InputHit(camera, struck, HierarchyOf(struck.Transform, before?.Transforms as Transform[]))
            : null;
        return new InputSample(Clock.UnscaledTime, screenPosition, hit);
    }

    private static Transform[] HierarchyOf(Transform target, Transform[]? known)
    {
        try
        {
            RayUtil.GetVisualHierarchy(target, hierarchy);
            return known is not null && CollectionsMarshal.AsSpan(hierarchy).SequenceEqual(known) ? known : [.. hierarchy];
        }
        finally
        {
            hierarchy.Clear();
        }
    }
}

public static class GameObjectInputUtil
{
    /// <summary>The first on the object that was hit, or on one that it is seen in.</summary>
    public static T? GetInterfaceFromSample<T>(InputSample sample) where T : class =>
        sample.Hit is { } hit ? GameObjectUtil.GetInterfaceInVisualAncestry<T>(hit.Transforms) : null;
}
