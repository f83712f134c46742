using Stage;

namespace marro;

/// <summary>Tells those who depend on the view when the main camera has moved or zoomed, so that they needn't look in every frame.</summary>
public sealed class CameraUpdateManager : Component, IOnStarted, IAfterEveryFrame
{
    /// <summary>Also in the first frame. A camera that only turns doesn't raise it.</summary>
    [Authored]
    public readonly WiredEvent onCameraUpdate = new();

    private Camera? cam;
    private Vector3 cachedPosition;
    private float cachedFieldOfView;

    void IOnStarted.OnStarted() => cam = Camera.Main;

    void IAfterEveryFrame.AfterEveryFrame()
    {
        if (!cam.IsLive())
            return;
        if (cam.transform.Position != cachedPosition || cam.FieldOfView != cachedFieldOfView)
            onCameraUpdate.Raise();
        (cachedPosition, cachedFieldOfView) = (cam.transform.Position, cam.FieldOfView);
    }
}
