/*
 * Reads a bundle from a file path and unloads it when its last use ends. Provide makes one
 * resource per opening, which reports back through Complete; OpenBundle keeps it and hands it to
 * Release, which recognises it by its type.
 */
using Stage;
using zyv.core.loader.addresses;

/// <summary>Opens bundles that lie on this machine, within the call. Their locations are paths.</summary>
public sealed class SyncBundleProvider : BundleProvider
{
    public override void Provide(BundleOpening handle) => new SyncAssetBundleResource().Start(handle);

    public override void Release(BundleLocation location, object? asset)
    {
        ArgumentNullException.ThrowIfNull(location);
        switch (asset)
        {
            case null:
                Log.Warning($"Releasing null asset bundle from location {location}.  This is an indication that the bundle failed to load.");
                break;
            case SyncAssetBundleResource resource:
                resource.Unload();
                break;
            default:
                Log.Error($"Attemping to release an asset that we did not load {location}");
                break;
        }
    }

    private sealed class SyncAssetBundleResource : IBundleResource
    {
        private Bundle? bundle;

        public Bundle? GetBundle() => bundle;

        public void Start(BundleOpening handle)
        {
            bundle = Bundle.ReadFile(handle.Location.InternalId);
            if (bundle is null)
                Log.Error($"the bundle failed {handle.Location.InternalId}");
            // Complete is called after a failed read too, with succeeded false, and
            // OpenBundle.From then returns null.
            handle.Complete(this, succeeded: bundle is not null);
        }

        public void Unload()
        {
            bundle?.Unload();
            // Once cleared, a second Unload does nothing and GetBundle returns null.
            bundle = null;
        }
    }
}
