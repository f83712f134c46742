/*
 * Checks how the static Loader picks a strategy, walks its loaders in order and reports wrong
 * setups. The tests add a Loader component whose strategies hold AssetLoaders over a fake Source.
 * Each Source writes its name to Happened when it is asked, so TakeHappened gives the order of the
 * questions, and the text of the asset tells who answered.
 */
using Stage;
using Stage.Drawing;
using zyv.core.loader;
using Entry = zyv.core.loader.Loader.SerializedLoaderStrategy;

namespace Tests;

public sealed class LoaderTests : ClientTest
{
    private const LoaderMode AtOnce = LoaderMode.Synchronous;
    private const LoaderMode Later = LoaderMode.Asynchronous;

    /// <summary>
    /// A synchronous load skips "slow" and goes from "empty" to "second". Without force, an
    /// asynchronous load accepts both modes and stops at "slow". With force it leaves out "empty"
    /// as well. "last" is not reached, because an earlier loader has the asset.
    /// </summary>
    [TestCase("at once", "empty, second", "second")]
    [TestCase("either", "empty, slow", "slow")]
    [TestCase("later", "slow", "slow")]
    public void The_loaders_of_the_accepted_modes_are_asked_in_order_until_one_has_the_asset(string request, string asked, string answer)
    {
        Use(Over(AtOnce, "empty", has: false), Over(Later, "slow"), Over(AtOnce, "second"), Over(Later, "last"));

        // FromResult wraps the synchronous answer so that both kinds share the checks below. The
        // others must still be pending here, since their source yields first.
        var load = request == "at once" ? Task.FromResult(Loader.Load<TextAsset>("Rules")) : Loader.LoadAsync<TextAsset>("Rules", forceAsync: request == "later");
        Assert.That(load.IsCompleted, Is.EqualTo(request == "at once"));
        Host.RunUntil(() => load.IsCompleted);

        Assert.That(load.Result!.Text, Is.EqualTo(answer));
        Assert.That(TakeHappened(), Is.EqualTo(asked));
    }

    [Test]
    public void A_destroyed_asset_and_a_strategy_of_the_other_mode_give_none_without_a_word()
    {
        // No mode is given, so the loader is synchronous and the forced asynchronous load below
        // finds nobody to ask. That is why "stale" is noted only once.
        Use(new AssetLoader { loadSource = new Source(Happened, "stale", has: true) { Destroys = true } });

        Assert.That(Loader.Load<TextAsset>("Rules"), Is.Null);
        Assert.That(Loader.LoadAsync<TextAsset>("Rules", forceAsync: true).Result, Is.Null);
        Assert.That(TakeHappened(), Is.EqualTo("stale"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void The_source_gets_the_formatted_key_and_the_owner()
    {
        var loader = Over(AtOnce, "source");
        loader.assetNameFormatter = new ByType();
        Use(loader);

        Assert.That(Loader.Load<TextAsset>("Rules", context: "Ann")!.Name, Is.EqualTo("TextAsset/Rules for Ann"));
        // The formatter sees the asset name alone. The crop "Keys" reaches the source unchanged.
        Assert.That(Loader.LoadSprite("Suits", "Keys", "Ben")!.Name, Is.EqualTo("Sprite/Suits#Keys for Ben"));
    }

    [Test]
    public void Another_strategy_is_used_by_name_or_made_the_default()
    {
        Managers.Add(new Loader { loaderStrategies = [Named("Disk", isDefault: true, Over(AtOnce, "disk")), Named("Web", isDefault: false, Over(AtOnce, "web"))] });

        // LoadWith picks a strategy for one call and leaves the default alone.
        Loader.LoadWith<TextAsset>("Rules", "Web");
        // An unknown name is logged as an error and "Disk" stays the default, so the next load
        // notes "disk". The later change to "Web" works, but with a warning.
        Loader.SetDefaultLoaderStrategy("Tape");
        Loader.Load<TextAsset>("Rules");
        Loader.SetDefaultLoaderStrategy("Web");
        Loader.Load<TextAsset>("Rules");
        Loader.LoadWith<TextAsset>("Rules", "Disk");

        Assert.That(TakeHappened(), Is.EqualTo("web, disk, web, disk"));
        Assert.That(Logged, Is.EqualTo(["Error: No loader strategy named Tape found to set as default.", "Warning: Setting default loader strategy to Web"]));
    }

    [Test]
    public void An_unknown_strategy_is_an_error_and_loads_nothing()
    {
        Use();

        Assert.That(Loader.LoadWith<TextAsset>("Rules", "Tape"), Is.Null);
        // The scene calls must return finished tasks too, or a caller waiting for an unknown
        // strategy would hang.
        Assert.That(Loader.LoadSceneWith("Table", "Tape", SceneLoadMode.Single).IsCompletedSuccessfully);
        Assert.That(Loader.LoadSceneAsyncWith("Table", "Tape", SceneLoadMode.Single).Result, Is.Null);
        Assert.That(Logged, Is.EqualTo(
            new[] { "Rules", "scene Table", "scene Table" }.Select(what => $"Error: Couldn't find a loader strategy named Tape when trying to load {what}.")));
    }

    /// <summary>
    /// The third case breaks two rules, as "Disk" is both a used name and a second default. The
    /// name is checked first and the entry is dropped there, so only one message appears.
    /// </summary>
    [TestCase("", false, "Cannot have a null or empty lookup name for a loader strategy.")]
    [TestCase("Default", false, "Cannot use the default load strategy name Default as a lookup name.")]
    [TestCase("Disk", true, "Cannot have multiple loader strategies named Disk.")]
    [TestCase("Web", true, "Cannot have multiple loader strategies defined as the default.")]
    public void A_wrong_entry_is_refused_and_those_before_it_serve(string name, bool isDefault, string complaint)
    {
        Managers.Add(new Loader { loaderStrategies = [Named("Disk", isDefault: true, Over(AtOnce, "disk")), Named(name, isDefault)] });

        Assert.That(Logged.Single(), Does.Contain(complaint));
        // The valid entry comes before the refused one and must still be the default.
        Assert.That(Loader.Load<TextAsset>("Rules")!.Text, Is.EqualTo("disk"));
    }

    [Test]
    public void A_loader_that_is_set_up_wrongly_fails_its_caller()
    {
        var loader = new AssetLoader();
        Use(loader);
        // A synchronous load throws straight at its caller, while the asynchronous ones below
        // return a task that carries the exception.
        Assert.That(() => Loader.Load<TextAsset>("Rules"), Throws.InvalidOperationException.With.Message.Contain("no loader assigned"));

        // A TextAsset is an asset but no load source, so the field accepts it and the mistake
        // shows only on loading.
        loader.loadSource = new TextAsset("Rules", "");
        Assert.That(Loader.LoadAsync<TextAsset>("Rules").Exception!.InnerException!.Message, Is.EqualTo("Asset loader source (Stage.TextAsset) is invalid for the operation."));
        // Asking the AssetLoader directly passes by the choice of mode that the static Loader
        // makes, so the loader itself must refuse.
        Assert.That(loader.LoadAsync<TextAsset>("Rules", null).Exception!.InnerException!.Message, Does.Contain("incorrect mode (Synchronous)"));
    }

    [Test]
    public void There_is_one_loader_at_a_time_and_one_is_made_when_it_is_missing()
    {
        Assets.Register("Rules", () => new TextAsset("Rules", "Follow suit."));
        var first = Managers.Add(Loader.OverResources());
        Managers.Add(Loader.OverResources());
        Assert.That(Loader.Instance, Is.SameAs(first));
        Assert.That(Logged.Single(), Does.Contain("Cannot have multiple Loader instances."));

        // Once the first is destroyed, the refused second does not take its place. The next load
        // creates a default Loader over Resources, which finds the registered asset.
        first.DestroyNow();
        Assert.That(Loader.Load<TextAsset>("Rules")!.Text, Is.EqualTo("Follow suit."));
        Assert.That(Logged.Skip(1), Is.EqualTo(
        [
            "Warning: Loader was used without a Loader component instance in the scene. Creating a default one for you.",
            "Log: No default load strategy set; setting the default to load from Resources.",
        ]));
    }

    [Test]
    public void A_new_host_begins_without_a_loader()
    {
        // Instance is static, so a Loader must exist first to show that it does not survive into
        // the next host.
        Use();
        EndHost();
        MakeHost();
        Assert.That(Loader.Instance, Is.Null);
    }

    /// <summary>
    /// Each strategy gets a scene source as well, while its asset loaders keep the order in which
    /// they are passed.
    /// </summary>
    private static Entry Named(string name, bool isDefault, params List<AssetLoader> loaders) =>
        new() { lookupName = name, isDefault = isDefault, strategy = new() { orderedAssetLoaders = loaders, sceneLoadSource = new BuildSettingsSceneLoadSource() } };

    /// <summary>
    /// Sets up one default strategy. Without arguments it has no asset loaders, which is enough
    /// where only the Loader itself matters.
    /// </summary>
    private void Use(params List<AssetLoader> loaders) => Managers.Add(new Loader { loaderStrategies = [Named("Test", isDefault: true, loaders)] });

    private AssetLoader Over(LoaderMode mode, string name, bool has = true) => new() { mode = mode, loadSource = new Source(Happened, name, has) };

    private sealed class ByType : AssetNameFormatter
    {
        public override string Format(string asset, Type assetType) => $"{assetType.Name}/{asset}";
    }

    /// <summary>Notes that it was asked, and names its assets after the request.</summary>
    private sealed class Source(List<string> asked, string name, bool has) : Asset, ISyncLoadAssetSource, IAsyncLoadAssetSource
    {
        /// <summary>
        /// The asset is returned although destroyed, so the reference is not null and the loader
        /// has to notice its state.
        /// </summary>
        public bool Destroys { get; init; }

        public T? LoadSync<T>(string asset, object? context) where T : class
        {
            // Noted before the answer is known, so that a source without the asset appears in the
            // order too.
            asked.Add(name);
            var text = new TextAsset($"{asset} for {context}", name);
            if (Destroys)
                text.Destroy();
            // The cast gives null when T is not a type the text has, just like a missing asset.
            return has ? text as T : null;
        }

        public async Task<T?> LoadAsync<T>(string asset, object? context) where T : class
        {
            // Hands back an unfinished task, on which the check that asynchronous loads are still
            // pending depends.
            await Task.Yield();
            return LoadSync<T>(asset, context);
        }

        /// <summary>
        /// Neither notes the request nor looks at has. The sprite only carries the request in its
        /// name.
        /// </summary>
        public Sprite LoadSprite(string asset, string? crop, object? context) => new(PictureLoader.Shared.FromPixels($"{asset}#{crop} for {context}", 1, 1, [default]));

        /// <summary>
        /// The tests in this class do not instantiate through a Source, so a call that strays here
        /// fails loudly.
        /// </summary>
        public T LoadAndInstantiateSync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class => throw new NotSupportedException();

        public Task<T?> LoadAndInstantiateAsync<T>(string asset, Transform? parent, bool worldPositionStays, object? context) where T : class => throw new NotSupportedException();

        public Task<Sprite?> LoadSpriteAsync(string asset, string? crop, object? context) => throw new NotSupportedException();
    }
}
