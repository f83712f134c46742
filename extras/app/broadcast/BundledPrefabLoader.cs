/*
 * Fetches a panel by name from the broadcast content and puts a copy of it into the scene.
 * OnStarted waits for loadPromptFromBundles, then copies the prefab which that left behind. The
 * status only moves forward, from Uninitalized through Loading to Loaded or FailedToLoad, so a
 * failed load is not tried again.
 */
using System.Collections;
using Stage;
using zyv.core;

namespace marro;

public enum LoadingBundleStatus
{
    Uninitalized = 0,
    Loading = 1,
    Loaded = 2,
    FailedToLoad = 3,
}

/// <summary>Shows a panel that was published after the game.</summary>
public sealed class BundledPrefabLoader : Component, IOnStartedRoutine
{
    [Authored]
    public string bundlePrefabName = "MoreGamesPanel";

    /// <summary>Where the panel goes; without one, below this object.</summary>
    [Authored]
    public Transform? prefabContainer;

    public SceneObject? prefab { get; private set; }

    public SceneObject? instance { get; private set; }

    public LoadingBundleStatus loadingStatus { get; private set; }

    public IEnumerator OnStarted()
    {
        yield return loadPromptFromBundles();
        // After a failed load prefab is null, so nothing is copied and instance stays null.
        instance = prefab?.Copy(prefabContainer.OrNone() ?? transform);
    }

    /// <summary>Only the first call does anything.</summary>
    public IEnumerator loadPromptFromBundles()
    {
        if (loadingStatus != LoadingBundleStatus.Uninitalized)
            yield break;
        // Set before the first wait, so that a call made meanwhile ends at once; its caller may
        // then still find prefab null.
        loadingStatus = LoadingBundleStatus.Loading;

        var provider = Finder.FindOrThrow<BroadcastContentProvider>();
        yield return Stage.Wait.Until(() => provider.InitializedAssets);
        // Without broadcast assets load is null, which ends as FailedToLoad.
        var load = provider.BroadcastedAssets?.LoadPanel(bundlePrefabName.ToLowerInvariant());
        yield return load;
        prefab = load?.Asset;

        loadingStatus = prefab is null ? LoadingBundleStatus.FailedToLoad : LoadingBundleStatus.Loaded;
        if (prefab is null)
            Log.Error($"Failed to load prefab {bundlePrefabName}");
    }
}
