using Stage;

namespace zyv.core.loader;

/// <summary>
/// The one way to load an asset, a template or a scene by its key, wherever it comes from. The component holds the strategies
/// by name, and belongs on an object that survives changes of scene. Main thread only.
/// </summary>
public sealed partial class Loader : Component, IOnCreated
{
    public const string DefaultLoadStrategyName = "Default";

    [Authored]
    public SerializedLoaderStrategy[] loaderStrategies = [];

    private readonly Dictionary<string, LoaderStrategy> strategyLookup = [];

    static Loader() => Host.Made += static () => Instance = null;

    /// <summary>The last one that was created; it may be destroyed by now.</summary>
    public static Loader? Instance { get; private set; }

    /// <summary>A loader whose default is what comes with the game: the engine's assets and scenes.</summary>
    public static Loader OverResources() =>
        new() { loaderStrategies = [new() { lookupName = "Resources", isDefault = true, strategy = LoaderStrategy.OverResources() }] };

    public static void SetDefaultLoaderStrategy(string strategyName)
    {
        if (FindStrategy(strategyName) is not { } strategy)
        {
            Log.Error($"No loader strategy named {strategyName} found to set as default.");
            return;
        }

        Log.Warning($"Setting default loader strategy to {strategyName}");
        Instance!.strategyLookup[DefaultLoadStrategyName] = strategy;
    }

    void IOnCreated.OnCreated()
    {
        if (Instance.IsLive())
            throw new InvalidOperationException("Cannot have multiple Loader instances.");
        Instance = this;

        foreach (var entry in loaderStrategies)
            Register(entry);
        if (strategyLookup.ContainsKey(DefaultLoadStrategyName))
            return;

        Log.Info("No default load strategy set; setting the default to load from Resources.");
        strategyLookup[DefaultLoadStrategyName] = LoaderStrategy.OverResources();
    }

    private void Register(SerializedLoaderStrategy entry)
    {
        if (string.IsNullOrEmpty(entry.lookupName))
            throw new InvalidOperationException("Cannot have a null or empty lookup name for a loader strategy.");
        if (entry.lookupName == DefaultLoadStrategyName)
            throw new InvalidOperationException($"Cannot use the default load strategy name {DefaultLoadStrategyName} as a lookup name.");
        if (strategyLookup.ContainsKey(entry.lookupName))
            throw new InvalidOperationException($"Cannot have multiple loader strategies named {entry.lookupName}.");
        if (entry.isDefault && !strategyLookup.TryAdd(DefaultLoadStrategyName, entry.strategy))
            throw new InvalidOperationException("Cannot have multiple loader strategies defined as the default.");
        strategyLookup[entry.lookupName] = entry.strategy;
    }

    /// <summary>Logs an error if there is none of that name.</summary>
    private static LoaderStrategy? StrategyToLoad(string what, string strategyName)
    {
        var strategy = FindStrategy(strategyName);
        if (strategy is null)
            Log.Error($"Couldn't find a loader strategy named {strategyName} when trying to load {what}.");
        return strategy;
    }

    private static LoaderStrategy? FindStrategy(string strategyName) => guaranteeDefaultInstance().strategyLookup.GetValueOrDefault(strategyName);

    private static Loader guaranteeDefaultInstance()
    {
        if (Instance.IsLive())
            return Instance;

        Log.Warning("Loader was used without a Loader component instance in the scene. Creating a default one for you.");
        return new SceneObject(nameof(Loader)).EnterScene().Add<Loader>();
    }

    public sealed class SerializedLoaderStrategy
    {
        public string lookupName = "";

        /// <summary>It also serves those who name no strategy.</summary>
        public bool isDefault;

        public required LoaderStrategy strategy;
    }
}
