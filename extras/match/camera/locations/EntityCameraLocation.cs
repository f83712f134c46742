using marro;
using Stage;
using Vesk.utils.ids;
using zyv.core;

namespace ravirorade.camera;

/// <summary>Within a view: a place from which to see its entity, known to the <see cref="CameraLocationManager"/> while the view has one.</summary>
public sealed class EntityCameraLocation : Observer, IOnDestroyed
{
    /// <summary>Tells several locations of one entity apart.</summary>
    [Authored]
    public string? flavor;

    private CameraLocationManager? locationManager;

    public string Flavor => string.IsNullOrEmpty(flavor) ? CameraLocationManager.DefaultFlavor : flavor;

    /// <summary>The one under which it is registered.</summary>
    public EntityID? EntityID { get; private set; }

    public override void OnStarted()
    {
        base.OnStarted();

        // A view that is despawned doesn't tell its observers.
        GetPoolable()?.OnDespawn.Add(_ => RegisterAs(null));
    }

    public override void DirtyUpdate() => RegisterAs(parent?.EntityId());

    void IOnDestroyed.OnDestroyed() => RegisterAs(null);

    private void RegisterAs(EntityID? id)
    {
        if (id == EntityID)
            return;

        locationManager?.Unregister(this);
        EntityID = id;
        if (id is null)
            return;
        locationManager = Finder.FindOrThrow<CameraLocationManager>();
        locationManager.Register(this);
    }
}
