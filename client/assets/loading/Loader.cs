/*
 * Keeps a table from names to strategies and answers each static call through the one live
 * instance. OnCreated fills the table from the authored entries and makes sure that it has a
 * default. Every request, for an asset or a scene, goes through StrategyToLoad to FindStrategy,
 * which creates a Loader if none is alive; an asset request then walks the strategy's loaders,
 * while a scene request goes to its single scene source. Because the table is read anew for each
 * request, SetDefaultLoaderStrategy affects the requests that follow it.
 */
using Stage;

namespace zyv.core.loader;

/// <summary>
/// The one way to load an asset, a template or a scene by its key, wherever it comes from. The component holds the strategies
/// by name, and belongs on an object that survives changes of scene. Main thread only.
/// </summary>
/// <remarks>
/// What no loader of the strategy finds is none, without a word. A "context" is the owner on whose behalf a source may hold the
/// asset; a "crop" names one sprite of an atlas. A scene appears between two frames, whichever way it is asked for, and the task
/// doesn't wait for that.
/// </remarks>
public sealed class Loader : Component, IOnCreated
{
    /// <summary>
    /// A reserved key of strategyLookup: Register refuses it as a lookup name, so that only the
    /// isDefault flag, the fallback in OnCreated or SetDefaultLoaderStrategy can fill it.
    /// </summary>
    public const string DefaultLoadStrategyName = "Default";

    /// <summary>
    /// Copied into strategyLookup by OnCreated; an entry added here later isn't found by any
    /// request.
    /// </summary>
    [Authored]
    public SerializedLoaderStrategy[] loaderStrategies = [];

    /// <summary>
    /// The default strategy is held under the reserved name and, if it was authored, under its own
    /// name too.
    /// </summary>
    private readonly Dictionary<string, LoaderStrategy> strategyLookup = [];

    /// <summary>
    /// Static state outlives a host, so it is cleared whenever a new one is made; otherwise an
    /// instance left from the previous host could make OnCreated refuse the new Loader.
    /// </summary>
    static Loader() => Host.Made += static () => Instance = null;

    /// <summary>The last one that was created; it may be destroyed by now.</summary>
    public static Loader? Instance { get; private set; }

    /// <summary>A loader whose default is what comes with the game: the engine's assets and scenes.</summary>
    public static Loader OverResources() =>
        new() { loaderStrategies = [new() { lookupName = "Resources", isDefault = true, strategy = LoaderStrategy.OverResources() }] };

    /// <summary>
    /// Changes only what the reserved name points to; the strategies stay available under their own
    /// names. An unknown name leaves the default as it was.
    /// </summary>
    public static void SetDefaultLoaderStrategy(string strategyName)
    {
        if (FindStrategy(strategyName) is not { } strategy)
        {
            Log.Error($"No loader strategy named {strategyName} found to set as default.");
            return;
        }

        Log.Warning($"Setting default loader strategy to {strategyName}");
        // FindStrategy has gone through guaranteeDefaultInstance by now, which is why Instance is
        // taken to be set.
        Instance!.strategyLookup[DefaultLoadStrategyName] = strategy;
    }

    void IOnCreated.OnCreated()
    {
        // A destroyed predecessor may be replaced; only a live one is refused.
        if (Instance.IsLive())
            throw new InvalidOperationException("Cannot have multiple Loader instances.");
        Instance = this;

        foreach (var entry in loaderStrategies)
            Register(entry);
        // Must come after the loop, since any of the entries may be the one that supplies the
        // default.
        if (strategyLookup.ContainsKey(DefaultLoadStrategyName))
            return;

        Log.Info("No default load strategy set; setting the default to load from Resources.");
        strategyLookup[DefaultLoadStrategyName] = LoaderStrategy.OverResources();
    }

    /// <summary>
    /// Throws on a bad entry instead of skipping it. An entry named "Resources" with isDefault set
    /// ends up under two keys, "Resources" and "Default", both leading to the same strategy.
    /// </summary>
    private void Register(SerializedLoaderStrategy entry)
    {
        if (string.IsNullOrEmpty(entry.lookupName))
            throw new InvalidOperationException("Cannot have a null or empty lookup name for a loader strategy.");
        if (entry.lookupName == DefaultLoadStrategyName)
            throw new InvalidOperationException($"Cannot use the default load strategy name {DefaultLoadStrategyName} as a lookup name.");
        if (strategyLookup.ContainsKey(entry.lookupName))
            throw new InvalidOperationException($"Cannot have multiple loader strategies named {entry.lookupName}.");
        // TryAdd fails if an earlier entry has already claimed the default, so a second claim
        // throws and doesn't silently win.
        if (entry.isDefault && !strategyLookup.TryAdd(DefaultLoadStrategyName, entry.strategy))
            throw new InvalidOperationException("Cannot have multiple loader strategies defined as the default.");
        strategyLookup[entry.lookupName] = entry.strategy;
    }

    public static T? Load<T>(string asset, object? context = null) where T : class => LoadWith<T>(asset, DefaultLoadStrategyName, context);

    public static T? LoadWith<T>(string asset, string strategyName, object? context = null) where T : class =>
        AtOnce(loadAsync<T>(asset, strategyName, context, LoaderMode.Synchronous));

    public static Task<T?> LoadAsync<T>(string asset, object? context = null, bool forceAsync = false) where T : class =>
        LoadAsyncWith<T>(asset, DefaultLoadStrategyName, context, forceAsync);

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
    /// The result is a set of the modes that may be asked, unlike the mode of a loader, which has
    /// to be a single one.
    /// </summary>
    private static LoaderMode ModesFor(bool forceAsync) => forceAsync ? LoaderMode.Asynchronous : LoaderMode.Synchronous | LoaderMode.Asynchronous;

    /// <summary>Never blocks: a look-up that tries only synchronous loaders is done when it returns.</summary>
    private static T AtOnce<T>(Task<T> lookup) => lookup.GetAwaiter().GetResult();

    /// <summary>
    /// Both ways of asking are handed over, but getAsync uses at most one of them for each loader,
    /// according to its mode.
    /// </summary>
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
    /// Asks one loader at a time: the next isn't started until the one before has answered, so the
    /// order of the strategy decides which source wins, not the speed of the sources.
    /// </summary>
    private static async Task<T?> getAsync<T>(
        string asset, string strategyName, LoaderMode mode, Func<AssetLoader, T?> getSync, Func<AssetLoader, Task<T?>> getAsync) where T : class
    {
        foreach (var loader in StrategyToLoad(asset, strategyName)?.orderedAssetLoaders ?? [])
        {
            // A loader whose mode isn't allowed gives null and is passed over like one that found
            // nothing. The arms compare the loader's mode for equality, so a loader set to both
            // modes at once would match neither.
            var result = loader.mode switch
            {
                LoaderMode.Synchronous when mode.HasFlag(LoaderMode.Synchronous) => getSync(loader),
                LoaderMode.Asynchronous when mode.HasFlag(LoaderMode.Asynchronous) => await getAsync(loader),
                _ => null,
            };
            if (result.IsLive())
                return result;
        }
        return null;
    }

    public static Task LoadScene(string scene, SceneLoadMode mode, bool preserveInMemory = false) =>
        LoadSceneWith(scene, DefaultLoadStrategyName, mode, preserveInMemory);

    /// <summary>
    /// Without a scene source the task is already complete, so its completion alone doesn't show
    /// that a scene was loaded.
    /// </summary>
    public static Task LoadSceneWith(string scene, string strategyName, SceneLoadMode mode, bool preserveInMemory = false) =>
        SceneSourceFor(scene, strategyName)?.LoadSceneSync(scene, mode, preserveInMemory) ?? Task.CompletedTask;

    /// <summary>Gives the load, by which the scene can be awaited or held back.</summary>
    public static Task<SceneLoad?> LoadSceneAsync(string scene, SceneLoadMode mode, bool preserveInMemory = false) =>
        LoadSceneAsyncWith(scene, DefaultLoadStrategyName, mode, preserveInMemory);

    /// <inheritdoc cref="LoadSceneAsync"/>
    public static async Task<SceneLoad?> LoadSceneAsyncWith(string scene, string strategyName, SceneLoadMode mode, bool preserveInMemory = false) =>
        SceneSourceFor(scene, strategyName) is { } source ? await source.LoadSceneAsync(scene, mode, preserveInMemory) : null;

    /// <summary>
    /// The text "scene ..." serves only the error message; the scene source gets the bare key.
    /// </summary>
    private static SceneLoadSource? SceneSourceFor(string scene, string strategyName) => StrategyToLoad($"scene {scene}", strategyName)?.sceneLoadSource;

    /// <summary>Logs an error if there is none of that name.</summary>
    private static LoaderStrategy? StrategyToLoad(string what, string strategyName)
    {
        var strategy = FindStrategy(strategyName);
        if (strategy is null)
            Log.Error($"Couldn't find a loader strategy named {strategyName} when trying to load {what}.");
        return strategy;
    }

    /// <summary>
    /// Says nothing about an unknown name, so that each caller can log its own message. Even a
    /// failed look-up may create the default Loader.
    /// </summary>
    private static LoaderStrategy? FindStrategy(string strategyName) => guaranteeDefaultInstance().strategyLookup.GetValueOrDefault(strategyName);

    private static Loader guaranteeDefaultInstance()
    {
        // Checks for life, since the static property can still hold a Loader that was destroyed
        // with its scene.
        if (Instance.IsLive())
            return Instance;

        Log.Warning("Loader was used without a Loader component instance in the scene. Creating a default one for you.");
        // A Loader made here has no authored entries, so OnCreated gives it the engine's assets as
        // its default, and a request for any other strategy name fails.
        return new SceneObject(nameof(Loader)).EnterScene().Add<Loader>();
    }

    public sealed class SerializedLoaderStrategy
    {
        /// <summary>
        /// Must be filled in and unique: Register rejects the empty initial value.
        /// </summary>
        public string lookupName = "";

        /// <summary>It also serves those who name no strategy.</summary>
        public bool isDefault;

        public required LoaderStrategy strategy;
    }
}
