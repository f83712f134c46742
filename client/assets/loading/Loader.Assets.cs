/*
 * Finds an asset by asking the loaders of one strategy in turn until one gives a live result. The
 * short methods fill in the default strategy and lead to their With forms, which settle the modes
 * allowed; one private method for each kind of request then hands getAsync a synchronous and an
 * asynchronous way to ask a loader. Immediate and awaitable methods thus share one search and
 * differ only in which loaders it may ask.
 */
using Stage;

namespace zyv.core.loader;

// Assets, templates and sprites. What no loader of the strategy finds is none, without a word. A "context" is the owner on
// whose behalf a source may hold the asset; a "crop" names one sprite of an atlas.
public sealed partial class Loader
{
    public static T? Load<T>(string asset, object? context = null) where T : class => LoadWith<T>(asset, DefaultLoadStrategyName, context);

    /// <summary>
    /// Passes over loaders in the asynchronous mode, so an asset that only they can deliver is null
    /// here, though LoadAsync would find it.
    /// </summary>
    public static T? LoadWith<T>(string asset, string strategyName, object? context = null) where T : class =>
        AtOnce(loadAsync<T>(asset, strategyName, context, LoaderMode.Synchronous));

    public static Task<T?> LoadAsync<T>(string asset, object? context = null, bool forceAsync = false) where T : class =>
        LoadAsyncWith<T>(asset, DefaultLoadStrategyName, context, forceAsync);

    /// <summary>
    /// Unless forceAsync is set, synchronous loaders take part too. Those reached before the first
    /// real wait do their work inside this call, so the task may be complete on return.
    /// </summary>
    public static Task<T?> LoadAsyncWith<T>(string asset, string strategyName, object? context = null, bool forceAsync = false) where T : class =>
        loadAsync<T>(asset, strategyName, context, ModesFor(forceAsync));

    public static T? LoadAndInstantiate<T>(string asset, Transform? parent = null, bool worldPositionStays = false, object? context = null)
        where T : class =>
        LoadAndInstantiateWith<T>(asset, DefaultLoadStrategyName, parent, worldPositionStays, context);

    public static T? LoadAndInstantiateWith<T>(
        string asset, string strategyName, Transform? parent = null, bool worldPositionStays = false, object? context = null) where T : class =>
        AtOnce(loadAndInstantiateAsync<T>(asset, strategyName, parent, worldPositionStays, LoaderMode.Synchronous, context));

    public static Task<T?> LoadAndInstantiateAsync<T>(
        string asset, Transform? parent = null, bool worldPositionStays = false, bool forceAsync = false, object? context = null) where T : class =>
        LoadAndInstantiateAsyncWith<T>(asset, DefaultLoadStrategyName, parent, worldPositionStays, forceAsync, context);

    public static Task<T?> LoadAndInstantiateAsyncWith<T>(
        string asset, string strategyName, Transform? parent = null, bool worldPositionStays = false, bool forceAsync = false, object? context = null)
        where T : class =>
        loadAndInstantiateAsync<T>(asset, strategyName, parent, worldPositionStays, ModesFor(forceAsync), context);

    public static Sprite? LoadSprite(string asset, string? crop = null, object? context = null) =>
        LoadSpriteWith(asset, DefaultLoadStrategyName, crop, context);

    public static Sprite? LoadSpriteWith(string asset, string strategyName, string? crop = null, object? context = null) =>
        AtOnce(loadSpriteAsync(asset, strategyName, crop, context, LoaderMode.Synchronous));

    public static Task<Sprite?> LoadSpriteAsync(string asset, string? crop = null, object? context = null, bool forceAsync = false) =>
        LoadSpriteAsyncWith(asset, DefaultLoadStrategyName, crop, context, forceAsync);

    public static Task<Sprite?> LoadSpriteAsyncWith(string asset, string strategyName, string? crop = null, object? context = null, bool forceAsync = false) =>
        loadSpriteAsync(asset, strategyName, crop, context, ModesFor(forceAsync));

    /// <summary>
    /// Forcing leaves synchronous loaders out; it doesn't move their work to the background. With a
    /// synchronous loader A before an asynchronous B, false asks A and then B, while true asks B
    /// alone and misses what only A has.
    /// </summary>
    private static LoaderMode ModesFor(bool forceAsync) => forceAsync ? LoaderMode.Asynchronous : LoaderMode.Synchronous | LoaderMode.Asynchronous;

    /// <summary>Never blocks: a look-up that tries only synchronous loaders is done when it returns.</summary>
    private static T AtOnce<T>(Task<T> lookup) => lookup.GetAwaiter().GetResult();

    private static Task<T?> loadAsync<T>(string asset, string strategyName, object? context, LoaderMode mode) where T : class =>
        getAsync(asset, strategyName, mode, loader => loader.Load<T>(asset, context), loader => loader.LoadAsync<T>(asset, context));

    private static Task<T?> loadAndInstantiateAsync<T>(
        string asset, string strategyName, Transform? parent, bool worldPositionStays, LoaderMode mode, object? context) where T : class =>
        getAsync(asset, strategyName, mode,
            loader => loader.LoadAndInstantiate<T>(asset, parent, worldPositionStays, context),
            loader => loader.LoadAndInstantiateAsync<T>(asset, parent, worldPositionStays, context));

    private static Task<Sprite?> loadSpriteAsync(string asset, string strategyName, string? crop, object? context, LoaderMode mode) =>
        getAsync(asset, strategyName, mode, loader => loader.LoadSprite(asset, crop, context), loader => loader.LoadSpriteAsync(asset, crop, context));

    /// <summary>
    /// The parameter getAsync hides the method's own name, so the call inside runs the delegate and
    /// doesn't recurse. An exception from a loader ends the search and goes into the task: only a
    /// result that isn't live leads on to the next loader.
    /// </summary>
    private static async Task<T?> getAsync<T>(
        string asset, string strategyName, LoaderMode mode, Func<AssetLoader, T?> getSync, Func<AssetLoader, Task<T?>> getAsync) where T : class
    {
        // An unknown strategy has been logged by StrategyToLoad and counts as an empty list, so
        // the caller gets null.
        foreach (var loader in StrategyToLoad(asset, strategyName)?.orderedAssetLoaders ?? [])
        {
            var result = loader.mode switch
            {
                LoaderMode.Synchronous when mode.HasFlag(LoaderMode.Synchronous) => getSync(loader),
                LoaderMode.Asynchronous when mode.HasFlag(LoaderMode.Asynchronous) => await getAsync(loader),
                _ => null,
            };
            // Tests for life and not just for null, so that a destroyed object doesn't end the
            // search.
            if (result.IsLive())
                return result;
        }
        return null;
    }
}
