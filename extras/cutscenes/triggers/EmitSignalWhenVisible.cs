using Stage;
using zyv.core;

namespace marro;

/// <summary>Sends a signal to the cut-scenes each time the camera has moved and its object is in view.</summary>
public sealed class EmitSignalWhenVisible : Component, IOnStarted, IOnDestroyed
{
    [Authored]
    public string signal = "";

    private CameraUpdateManager? cm;
    private CutSceneManager csm = null!;

    void IOnStarted.OnStarted()
    {
        (cm, csm) = (Finder.FindOrThrow<CameraUpdateManager>(), Finder.FindOrThrow<CutSceneManager>());
        cm.onCameraUpdate.Add(EmitIfVisible);
    }

    void IOnDestroyed.OnDestroyed() => cm?.onCameraUpdate.Remove(EmitIfVisible);

    private void EmitIfVisible()
    {
        if (Camera.Main?.WorldToViewportPoint(transform.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 })
            csm.vv.AnimationSignal(signal);
    }
}
