using Stage;

namespace zyv.core;

/// <summary>Beside a camera: answers in its place what lies under a point of the screen.</summary>
public interface IOverrideMouseManager : IGameObject
{
    /// <summary>Appends, in the order in which they shall count.</summary>
    void GetHits(Vector3 screenPosition, List<RayHit> hits);

    CameraRaycastHit? GetBestHit(Vector3 screenPosition);
}
