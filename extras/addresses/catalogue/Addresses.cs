using Stage;

namespace zyv.core.loader.addresses;

/// <summary>
/// Loads what the catalogues list, within the call. Every load has a handle of its own. The last one to be released closes a
/// bundle, and destroys what came from it; the engine's assets are shared with those who need no address, so they stay.
/// Main thread only.
/// </summary>
public static class Addresses
{
    private static readonly List<IReadOnlyDictionary<string, Address>> catalogues = [];
    private static readonly Dictionary<string, OpenBundle> openBundles = [];

    static Addresses() => Host.Made += static () =>
    {
        catalogues.Clear();
        openBundles.Clear();
        (BundleProvider, HandleCount) = (new SyncBundleProvider(), 0);
    };

    /// <summary>Opens and closes the bundles.</summary>
    public static BundleProvider BundleProvider { get; set; } = new SyncBundleProvider();

    /// <summary>Of two catalogues that list the same address, the first one counts.</summary>
    public static IReadOnlyList<IReadOnlyDictionary<string, Address>> Catalogues => catalogues;

    /// <summary>How many are not released yet.</summary>
    public static int HandleCount { get; private set; }

    /// <summary>For all who start later: an <see cref="loaders.AssetRequester"/> reads the catalogues once.</summary>
    public static void Add(IReadOnlyDictionary<string, Address> catalogue) => catalogues.Add(catalogue);

    public static AddressHandle<T> Load<T>(string key) where T : class
    {
        if (catalogues.Find(catalogue => catalogue.ContainsKey(key))?[key] is not { } address)
            return new AddressHandle<T>(failed: true);
        return address.Bundle is null ? LoadShared<T>(address.Asset) : LoadFromBundle<T>(address.Asset, address.Bundle);
    }

    /// <summary>A copy of the template at that address. Releasing its handle destroys it.</summary>
    /// <param name="key">The address.</param>
    /// <param name="parent">None puts the copy at the top of the scene.</param>
    /// <param name="inPlace">It stays where the template stands in the world, whatever its parent.</param>
    public static AddressHandle<SceneObject> Instantiate(string key, Transform? parent, bool inPlace)
    {
        var template = Load<SceneObject>(key);
        if (template.Result is null)
            return template;

        var copy = inPlace ? template.Result.CopyInPlace(parent) : template.Result.Copy(parent);
        return new AddressHandle<SceneObject>(copy, () =>
        {
            copy.Destroy();
            template.Release();
        });
    }

    private static AddressHandle<T> LoadShared<T>(string name) where T : class =>
        Assets.Load<T>(name) is { } asset ? Hold(asset, static () => { }) : new AddressHandle<T>(failed: Assets.Load<LiveObject>(name) is null);

    private static AddressHandle<T> LoadFromBundle<T>(string name, string bundle) where T : class
    {
        if (Open(bundle) is not { } source)
            return new AddressHandle<T>(failed: true);
        if (source.Find<T>(name) is { } asset)
            return Hold(asset, source.DecrementAndCleanup);

        var isMissing = source.Find<LiveObject>(name) is null;
        source.DecrementAndCleanup();
        return new AddressHandle<T>(isMissing);
    }

    private static AddressHandle<T> Hold<T>(T asset, Action release) where T : class
    {
        HandleCount++;
        return new AddressHandle<T>(asset, () =>
        {
            HandleCount--;
            release();
        });
    }

    private static OpenBundle? Open(string id)
    {
        if (openBundles.TryGetValue(id, out var open))
        {
            open.IncrementRefCount();
            return open;
        }

        open = OpenBundle.From(BundleProvider, id, released => openBundles.Remove(released.id));
        if (open is not null)
            openBundles.Add(id, open);
        return open;
    }
}
