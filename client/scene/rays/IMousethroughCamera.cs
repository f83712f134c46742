using Stage;

namespace zyv.core;

/// <summary>Above a scene that an <see cref="IMousethroughArea"/> shows: the way back out.</summary>
public interface IMousethroughCamera : IGameObject
{
    /// <summary>Carries the area. It must not lie in the scene that it shows.</summary>
    Transform VirtualParent { get; }

    Camera Camera { get; }

    CameraRaycastHit[]? GetMousethroughHits(Vector2 screenPosition);

    CameraRaycastHit? GetBestHit(Vector2 screenPosition);
}
