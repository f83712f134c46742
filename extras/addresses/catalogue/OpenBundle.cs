/*
 * Opens a bundle through the provider and counts its uses, so that Addresses can serve several
 * handles from one bundle. When the count runs out, the close handler gives the provider back the
 * same location and resource.
 */
using Stage;
using zyv.core.util;

namespace zyv.core.loader.addresses;

/// <summary>A bundle that all handles on its content share.</summary>
internal sealed class OpenBundle : RefCounted
{
    private readonly Bundle bundle;

    private OpenBundle(string id, Bundle bundle, CleanupHandler close) : base(close) => (this.id, this.bundle) = (id, bundle);

    /// <summary>None when the provider has no such bundle.</summary>
    public static OpenBundle? From(BundleProvider provider, string id, CleanupHandler closed)
    {
        var location = new BundleLocation(id);
        var opening = new BundleOpening(location);
        provider.Provide(opening);
        if (opening is not { Succeeded: true, Resource: { } resource } || resource.GetBundle() is not { } bundle)
            return null;

        return new OpenBundle(id, bundle, released =>
        {
            // The id leaves the table of Addresses before the bundle is unloaded, so a later load
            // opens it afresh.
            closed(released);
            provider.Release(location, resource);
        });
    }

    public T? Find<T>(string name) where T : class => bundle.Load(name).OrPart<T>();
}
