/*
 * Checks, with a load source made for the test, that an asset held by one component is destroyed
 * along with it. Use installs a Loader with a single default strategy, Over wraps a Source as one
 * of its asset loaders, and RulesHolder asks for its asset on entering the scene.
 */
using Stage;
using Stage.Drawing;
using zyv.core.loader;
using Entry = zyv.core.loader.Loader.SerializedLoaderStrategy;

namespace Tests;

public sealed class LoaderTests : ClientTest
{
    private const LoaderMode AtOnce = LoaderMode.Synchronous;

    [Test]
    public void An_asset_that_one_component_holds_goes_with_it()
    {
        // The loader must be in place before the holder enters the scene, as that is when it
        // loads.
        Use(Over(AtOnce, "source"));
        var holder = new SceneObject("Holder") { new RulesHolder() }.EnterScene();
        var rules = holder.Get<RulesHolder>()!.source;
        Assert.That(rules!.Text, Is.EqualTo("source"));
        holder.DestroyNow();
        Assert.That(rules.IsLive(), Is.False);
    }

    /// <summary>
    /// Loaders keep the order in which they are passed.
    /// </summary>
    private static Entry Named(string name, bool isDefault, params List<AssetLoader> loaders) =>
        new() { lookupName = name, isDefault = isDefault, strategy = new() { orderedAssetLoaders = loaders, sceneLoadSource = new BuildSettingsSceneLoadSource() } };

    private void Use(params List<AssetLoader> loaders) => Managers.Add(new Loader { loaderStrategies = [Named("Test", isDefault: true, loaders)] });

    private AssetLoader Over(LoaderMode mode, string name, bool has = true) => new() { mode = mode, loadSource = new Source(Happened, name, has) };

    private sealed class RulesHolder : DynamicLoader<TextAsset>
    {
        public RulesHolder() => assetPath = "Rules";
    }

    /// <summary>Notes that it was asked, and names its assets after the request.</summary>
    private sealed class Source(List<string> asked, string name, bool has) : Asset, ISyncLoadAssetSource, IAsyncLoadAssetSource
    {
        public bool Destroys { get; init; }

        public T? LoadSync<T>(string asset, object? context) where T : class
        {
            // Noted before the outcome is decided, so a source that has nothing is listed as well.
            asked.Add(name);
            // The request goes into the name and the source into the text, which is why the test
            // reads "source" from the rules.
            var text = new TextAsset($"{asset} for {context}", name);
            if (Destroys)
                text.Destroy();
            // Gives null also when T is a type that a TextAsset isn't.
            return has ? text as T : null;
        }

        public async Task<T?> LoadAsync<T>(string asset, object? context) where T : class
        {
            // Yielding first keeps the load from being finished by the time the caller gets its
            // task.
            await Task.Yield();
            return LoadSync<T>(asset, context);
        }

        public Sprite LoadSprite(string asset, string? crop, object? context) => new(PictureLoader.Shared.FromPixels($"{asset}#{crop} for {context}", 1, 1, [default]));

        /// <summary>
        /// Throws, so that a test which strays into instantiating fails at once.
        /// </summary>
        public T LoadAndInstantiateSync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class => throw new NotSupportedException();

        public Task<T?> LoadAndInstantiateAsync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class => throw new NotSupportedException();

        public Task<Sprite?> LoadSpriteAsync(string asset, string? crop, object? context) => throw new NotSupportedException();
    }
}
