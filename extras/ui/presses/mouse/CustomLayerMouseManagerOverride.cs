using Stage;

namespace zyv.core.input;

/// <summary>Beside a camera: pointers hit only the chosen layers through it.</summary>
public sealed class CustomLayerMouseManagerOverride : Component, IOverrideMouseManager
{
    /// <summary>The one beside it, if none.</summary>
    [Authored] internal Camera? cam;

    [Authored] internal int layersToInclude;

    private Camera Camera => cam ??= this.GetComponentOrThrow<Camera>();

    public void GetHits(Vector3 screenPosition, List<RayHit> hits) => RayUtil.RaycastAllSortedIgnoreOverride(Camera, screenPosition, layersToInclude, hits);

    /// <summary>Also on a layer that the camera doesn't show.</summary>
    public CameraRaycastHit? GetBestHit(Vector3 screenPosition) =>
        RayCast.Nearest(Camera.ScreenToRay(screenPosition.XY), out var hit, Camera.Far - Camera.Near, layersToInclude) ? new CameraRaycastHit(Camera, hit) : null;
}
