using ravirorade.ui;
using Stage;
using zyv.core;

namespace marro;

/// <summary>Beside a <see cref="DirtySelectableValidator"/>: keeps the focus off a piece that the camera has left behind.</summary>
public sealed class OnScreenSelectableValidator : DirtyBehaviour, IDirtyValidator, IOnCreated, IOnDestroyed
{
    /// <summary>Without one, that of its own object.</summary>
    [Authored]
    public BoxCollider? visibilityCollider;

    private UpdateManager? updateManager;
    private CameraUpdateManager? cameraUpdates;
    private Camera? mainCam;

    /// <summary>The last answer of <see cref="Validate"/>.</summary>
    public bool valid { get; private set; }

    /// <summary>False while it is not spawned.</summary>
    public bool Validate() => valid = mainCam.IsLive() && visibilityCollider.IsLive() && mainCam.Sees(visibilityCollider.Bounds);

    void IOnCreated.OnCreated()
    {
        var poolable = this.GetComponentForced<PoolableItem>();
        poolable.OnSpawn.Add(_ => WatchCamera());
        poolable.OnDespawn.Add(_ => ForgetCamera());
    }

    void IOnDestroyed.OnDestroyed() => ForgetCamera();

    private void WatchCamera()
    {
        updateManager = Finder.FindOrThrow<UpdateManager>();
        cameraUpdates = Finder.FindOrThrow<CameraUpdateManager>();
        cameraUpdates.onCameraUpdate.Add(ReportChange);
        mainCam = Finder.FindOrThrow<EnvironmentCameraManager>().cam;

        visibilityCollider = visibilityCollider.OrNone() ?? Get<BoxCollider>();
        if (visibilityCollider is null)
            Log.Error("[OnScreenSelectable] No Collider set to use for visibility. This component will noop", this);
    }

    private void ForgetCamera()
    {
        mainCam = null;
        cameraUpdates?.onCameraUpdate.Remove(ReportChange);
    }

    private void ReportChange() => updateManager!.Add(this);
}
