using Stage;
using Stage.Input;

namespace zyv.core;

/// <summary>
/// Finds what lies under a point of the screen through all cameras, the one on top first, and where on the screen something
/// is shown. Pointers ask in every frame, so it works in shared lists: a hook must not ask all cameras while it is being asked.
/// </summary>
public static partial class RayUtil
{
    private static readonly Comparison<RayHit> RaycastDistanceSort = SortHitsByDistance;
    private static readonly Comparison<Camera> CameraDepthSort = SortCamerasByDepth;
    private static readonly List<Camera> cachedCameras = [];
    private static readonly List<RayHit> cachedRayHitsInAllCameras = [];
    private static readonly RayHit[] raycastBuffer = new RayHit[64];

    /// <summary>The topmost thing there, or none.</summary>
    /// <param name="allowOffCameraRectHits">Whether a camera also answers for points outside its part of the screen.</param>
    public static CameraRaycastHit? GetSingleHitInAllCameras(Vector2 screenPosition, bool allowOffCameraRectHits)
    {
        try
        {
            foreach (var camera in CamerasFromTheTop())
            {
                if (Answers(camera, screenPosition, allowOffCameraRectHits) && GetSingleHit(camera, screenPosition) is { } hit)
                    return hit;
            }
            return null;
        }
        finally
        {
            cachedCameras.Clear();
        }
    }

    /// <summary>Everything under the mouse.</summary>
    public static RaycastQueryData RacastQueryInAllCameras() => RacastQueryInAllCameras(Mouse.Position, allowOffCameraRectHits: true);

    /// <summary>Appends everything there: camera by camera, the nearest first. What is seen through an area comes before the area.</summary>
    /// <inheritdoc cref="GetSingleHitInAllCameras"/>
    public static RaycastQueryData RacastQueryInAllCameras(Vector2 screenPosition, bool allowOffCameraRectHits, List<CameraRaycastHit>? raycastList = null)
    {
        raycastList ??= [];
        try
        {
            foreach (var camera in CamerasFromTheTop())
            {
                if (Answers(camera, screenPosition, allowOffCameraRectHits))
                    AddAllHits(camera, screenPosition, raycastList);
            }
            return new RaycastQueryData(raycastList);
        }
        finally
        {
            cachedCameras.Clear();
            cachedRayHitsInAllCameras.Clear();
        }
    }

    /// <summary>Adds what one camera shows there, and sorts the whole list; or leaves both to its <see cref="IOverrideMouseManager"/>.</summary>
    public static void RaycastAllSorted(Camera camera, Vector2 screenPoint, List<RayHit> hits)
    {
        if (camera.OrNone() is { enabled: true } && camera.Get<IOverrideMouseManager>() is { } manager)
        {
            manager.GetHits(screenPoint.ToV3(), hits);
            filterSafeRaycasts(hits);
        }
        else
        {
            RaycastAllSortedIgnoreOverride(camera, screenPoint.ToV3(), hits);
        }
    }

    /// <summary>Adds what one camera shows there, and sorts the whole list.</summary>
    public static void RaycastAllSortedIgnoreOverride(Camera camera, Vector3 screenPosition, List<RayHit> hits) =>
        RaycastAllSortedIgnoreOverride(camera, screenPosition, Layers.HitByPointers, hits);

    /// <inheritdoc cref="RaycastAllSortedIgnoreOverride(Camera, Vector3, List{RayHit})"/>
    public static void RaycastAllSortedIgnoreOverride(Camera camera, Vector3 screenPosition, int layerMask, List<RayHit> hits)
    {
        ArgumentNullException.ThrowIfNull(camera.OrNone(), nameof(camera));
        if (camera.enabled)
        {
            var count = RayCast.All(camera.ScreenToRay(screenPosition.XY), raycastBuffer, camera.Far - camera.Near, layerMask & camera.CullingMask);
            hits.AddRange(raycastBuffer.AsSpan(0, count));
            Array.Clear(raycastBuffer, 0, count);
        }
        filterSafeRaycasts(hits);
        if (camera.enabled)
            hits.Sort(RaycastDistanceSort);
    }

    /// <summary>The nearest first; of equally near ones, the one that is painted on top.</summary>
    public static int SortHitsByDistance(RayHit x, RayHit y) => x.IsInFrontOf(y) ? -1 : y.IsInFrontOf(x) ? 1 : 0;

    /// <summary>The one that draws last comes first, missing ones at the end.</summary>
    public static int SortCamerasByDepth(Camera? x, Camera? y)
    {
        if (!x.IsLive() || !y.IsLive())
            return y.IsLive().CompareTo(x.IsLive());
        return y.Depth.CompareTo(x.Depth) is var order and not 0 ? order : x.InstanceId - y.InstanceId;
    }

    private static List<Camera> CamerasFromTheTop()
    {
        Camera.GetAll(cachedCameras);
        cachedCameras.Sort(CameraDepthSort);
        return cachedCameras;
    }

    private static bool Answers(Camera camera, Vector2 screenPosition, bool alsoOutside) => alsoOutside || camera.PixelRect.Contains(screenPosition);

    private static CameraRaycastHit? GetSingleHit(Camera camera, Vector2 screenPosition)
    {
        if (camera.Get<IOverrideMouseManager>() is { } manager)
            return manager.GetBestHit(screenPosition.ToV3());

        return RayCast.Nearest(camera.ScreenToRay(screenPosition), out var hit, camera.Far - camera.Near, camera.CullingMask & Layers.HitByPointers)
            ? GetSingleMousethroughHit(hit) ?? new CameraRaycastHit(camera, hit)
            : null;
    }

    private static void AddAllHits(Camera camera, Vector2 screenPosition, List<CameraRaycastHit> results)
    {
        cachedRayHitsInAllCameras.Clear();
        RaycastAllSorted(camera, screenPosition, cachedRayHitsInAllCameras);
        foreach (var hit in cachedRayHitsInAllCameras)
        {
            getMousethroughCameraHits(hit, results);
            results.Add(new CameraRaycastHit(camera, hit));
        }
    }

    /// <summary>Hits of an override, or left in the caller's list, may be stale.</summary>
    private static void filterSafeRaycasts(List<RayHit> hits) =>
        hits.RemoveAll(static hit => hit.Collider is not { IsDestroyed: false, enabled: true, gameObject.IsActive: true });
}
