/*
 * Turns an address into a loaded asset, a copy of a template or a sprite, and ties the result to
 * an owner. The public methods check the address with the AssetRequester, then build a fresh
 * loader, run it and return its Asset, which is null when the load failed or gave another type.
 * The context becomes the owner in getReferenceTracker, and the loader passes that on to the
 * AssetCacheProvider. The sync methods finish within the call, while the async ones await the
 * loader's steps. Nothing is kept here between calls.
 */
using Stage;
using zyv.core.commands;
using zyv.core.loader.caching;
using zyv.core.loader.loaders;

namespace zyv.core.loader;

/// <summary>
/// What the catalogues of <see cref="addresses.Addresses"/> list. It holds an asset for as long as the <c>context</c> lives, and
/// without one until the <see cref="AssetCacheProvider"/> is disabled.
/// </summary>
public sealed class OmbrexLoadSource : Asset, ISyncLoadAssetSource, IAsyncLoadAssetSource
{
    public T? LoadSync<T>(string asset, object? context) where T : class
    {
        if (!IsValid(asset))
            return null;

        var loader = new BundleLoader<T>(getReferenceTracker(asset, context));
        loader.LoadAsset(asset);
        return loader.Asset;
    }

    public async Task<T?> LoadAsync<T>(string asset, object? context) where T : class
    {
        if (!IsValid(asset))
            return null;

        var loader = new BundleLoader<T>(getReferenceTracker(asset, context));
        await loader.LoadAndWait(asset);
        return loader.Asset;
    }

    public T? LoadAndInstantiateSync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class
    {
        if (!IsValid(asset))
            return null;

        var loader = PrefabLoaderFor<T>(asset, parent, worldPositionStays, context);
        loader.LoadAsset(asset);
        return loader.Asset;
    }

    public async Task<T?> LoadAndInstantiateAsync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class
    {
        if (!IsValid(asset))
            return null;

        var loader = PrefabLoaderFor<T>(asset, parent, worldPositionStays, context);
        await loader.LoadAndWait(asset);
        return loader.Asset;
    }

    /// <summary>A sprite with an address of its own comes before one of that name in a sheet, and that before one in an atlas.</summary>
    public Sprite? LoadSprite(string asset, string? crop, object? context)
    {
        if (string.IsNullOrEmpty(asset))
            return null;

        var key = KeyOf(asset, crop);
        if (IsValid(key))
        {
            var single = new SingleSpriteBundleLoader(getReferenceTracker(key, context));
            single.LoadAsset(key);
            return single.Asset;
        }
        // Without a crop the key was the asset itself, which has just proved unknown. With one,
        // the containing asset needs an address.
        if (string.IsNullOrEmpty(crop) || !IsValid(asset))
            return null;

        var sheet = new SpriteBundleLoader(getReferenceTracker(key, context));
        // The names go in as a pair, "gem" within "icons". With formatting on, the loader would
        // look for "icons[gem]" inside "icons".
        sheet.LoadAsset(crop, asset, useSpriteNameFormating: false);
        if (sheet.Asset is not null)
            return sheet.Asset;

        // A loader keeps the one kind of reference it got first, so the atlas needs a loader of
        // its own.
        var atlas = new SpriteAtlasLoader(getReferenceTracker(key, context));
        atlas.LoadAsset(crop, asset, useSpriteNameFormating: false);
        return atlas.Asset;
    }

    /// <summary>Here a sprite of a sheet or an atlas needs an address too, such as "icons[gem]".</summary>
    public async Task<Sprite?> LoadSpriteAsync(string asset, string? crop, object? context)
    {
        var key = KeyOf(asset, crop);
        // The asset is tested apart from the key, because an empty asset with crop "gem" gives the
        // key "[gem]", which is not empty.
        if (string.IsNullOrEmpty(asset) || !IsValid(key))
            return null;
        if (string.IsNullOrEmpty(crop))
        {
            var single = new SingleSpriteBundleLoader(getReferenceTracker(key, context));
            await single.LoadAndWait(key);
            return single.Asset;
        }

        var sheet = new SpriteBundleLoader(getReferenceTracker(key, context));
        await sheet.LoadAndWait(crop, asset, useSpriteNameFormating: false);
        if (sheet.Asset is not null)
            return sheet.Asset;

        var atlas = new SpriteAtlasLoader(getReferenceTracker(key, context));
        await atlas.LoadAndWait(crop, asset, useSpriteNameFormating: false);
        return atlas.Asset;
    }

    private static bool IsValid(string asset) => !string.IsNullOrEmpty(asset) && AssetRequester.Find().IsAddressValid(asset);

    private static string KeyOf(string asset, string? crop) => string.IsNullOrEmpty(crop) ? asset : $"{asset}[{crop}]";

    /// <summary>
    /// A null context stays null here instead of becoming a tracker, because PrefabLoader kills the
    /// reference of an ownerless copy that lacks the wanted part, and it knows such a copy by the
    /// missing tracker.
    /// </summary>
    private static PrefabLoader<T> PrefabLoaderFor<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class =>
        new(parent, worldPositionStays, refTracker: context is null ? null : getReferenceTracker(asset, context));

    /// <summary>
    /// The order matters: a component is also a LiveObject, so its case must come first to get a
    /// ComponentTracker. A destroyed one fails IsLive and ends up with the weak tracker.
    /// </summary>
    private static IReferenceTracker getReferenceTracker(string asset, object? context) => context switch
    {
        null => new ManualReferenceTracker(new BaseReferenceTracker(asset)),
        IReferenceTracker tracker => tracker,
        Component component when component.IsLive() => new ComponentTracker(component),
        Command command => new CommandTracker(command),
        LiveObject obj when obj.IsLive() => new ObjectTracker(obj),
        _ => new WeakReferenceTracker(context),
    };
}
