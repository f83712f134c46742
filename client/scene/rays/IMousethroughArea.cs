using Stage;

namespace zyv.core;

/// <summary>Beside a collider that shows what another camera sees, like a window: pointers reach through it into that scene.</summary>
public interface IMousethroughArea : IGameObject
{
    /// <summary>What is seen at the point where the area was struck.</summary>
    CameraRaycastHit[]? GetMousethroughHits(RayHit hit);

    CameraRaycastHit? GetBestHit(RayHit hit);

    Vector3 MousethroughScreenToLocalPoint(Vector2 screenPoint);

    /// <summary>The point of the area that shows this point of the inner camera's picture.</summary>
    Vector3 MousethroughScreenToGlobalPoint(Vector2 screenPoint);
}
