using Stage;

namespace zyv.core.loader;

/// <summary>Where to look for assets, in which order, and where scenes come from.</summary>
public sealed class LoaderStrategy : Asset
{
    public List<AssetLoader> orderedAssetLoaders = [];
    public required SceneLoadSource sceneLoadSource;

    /// <summary>Finds what comes with the game: at once, unless the request insists on waiting.</summary>
    public static LoaderStrategy OverResources()
    {
        var resources = new ResourcesLoadSource();
        return new LoaderStrategy
        {
            orderedAssetLoaders =
            [
                new AssetLoader { mode = LoaderMode.Synchronous, loadSource = resources },
                new AssetLoader { mode = LoaderMode.Asynchronous, loadSource = resources },
            ],
            sceneLoadSource = new BuildSettingsSceneLoadSource(),
        };
    }
}
