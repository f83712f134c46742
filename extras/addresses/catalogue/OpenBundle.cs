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
            closed(released);
            provider.Release(location, resource);
        });
    }

    /// <summary>A picture, a text, a panel or a component on the panel, whichever fits first.</summary>
    public T? Find<T>(string name) where T : class
    {
        if (typeof(T).IsAssignableFrom(typeof(Sprite)) && bundle.FindPicture(name) is { } picture)
            return picture as T;
        if (typeof(T).IsAssignableFrom(typeof(TextAsset)) && bundle.FindText(name) is { } text)
            return new TextAsset(name, text) as T;
        if (typeof(Asset).IsAssignableFrom(typeof(T)))
            return null;
        return bundle.FindPanel(name) is { } panel ? panel as T ?? panel.Get<T>() : null;
    }
}
