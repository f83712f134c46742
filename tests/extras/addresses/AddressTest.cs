/*
 * Sets up what the address tests share: assets registered with the engine, a bundle file on disk,
 * a catalogue with addresses for both, and the managers that cache, request and load.
 * FillCatalogue does this before a test starts. The tests then load through Loader, make owners
 * with Place and read from Held who keeps something in the cache.
 */
using Stage;
using Stage.Drawing;
using Tests.Loading;
using zyv.core.loader;
using zyv.core.loader.addresses;
using zyv.core.loader.caching;
using zyv.core.loader.loaders;

namespace Tests.Addressing;

/// <summary>
/// A game with a bundle, some assets of the engine and a catalogue that lists both. The <see cref="Loader"/> looks there first,
/// and then among the engine's assets.
/// </summary>
public abstract class AddressTest : ClientTest
{
    private protected AssetCacheProvider Cache { get; private set; } = null!;

    /// <summary>The file of the bundle with the addresses "News/...".</summary>
    private protected string News => Path.Combine(Host.Folders.Persistent, "news.zip");

    private protected IEnumerable<string> Held => Cache.RequesterData().Select(reference => reference.GetSourceName());

    [SetUp]
    public void FillCatalogue()
    {
        Assets.Register("rules", static () => new TextAsset("rules", "Follow suit."));
        Assets.Register("card", static () => new SceneObject("Card") { new Badge() });
        Assets.Register("gem", static () => Drawn("gem"));
        Assets.Register("sheet", static () => new SpriteSheet("sheet", [Drawn("key"), Drawn("moon")]));
        Assets.Register("atlas", static () => new Atlas("atlas", [Drawn("key"), Drawn("bell")]));
        Assets.Register("blank", static () => new SpriteSheet("blank", []));

        Directory.CreateDirectory(Host.Folders.Persistent);
        // The picture is stored as title.png but addressed as title, while the text is addressed
        // by its whole name, words.txt.
        File.WriteAllBytes(News, BundleFile.Of(("title.png", Drawn("title").Texture.ToPng()), ("words.txt", "Snow"u8.ToArray())));

        // Sheet[moon] and Atlas[bell] lead to gem, so a result named gem shows that the address
        // was used and not a search within the sheet or atlas. Lost, News/Lost and Torn have
        // nothing behind them here: no such asset, no such entry in the bundle and no such file.
        Addresses.Add(new Dictionary<string, Address>
        {
            ["Rules"] = new("rules"),
            ["Card"] = new("card"),
            ["Gem"] = new("gem"),
            ["Sheet"] = new("sheet"),
            ["Sheet[moon]"] = new("gem"),
            ["Atlas"] = new("atlas"),
            ["Atlas[bell]"] = new("gem"),
            ["Blank"] = new("blank"),
            ["Lost"] = new("lost"),
            ["News/Title"] = new("title", News),
            ["News/Words"] = new("words.txt", News),
            ["News/Lost"] = new("lost", News),
            ["Torn"] = new("title", News + ".torn"),
        });

        Cache = Managers.Add(new AssetCacheProvider());
        Managers.Add(new AssetRequester());
        Managers.Add(new Loader { loaderStrategies = [new() { lookupName = "Addresses", isDefault = true, strategy = AddressesFirst() }] });
        // The requester knows the addresses once it has started, so frames must pass before the
        // first load.
        Host.RunFrames();
    }

    private protected static SceneObject Place(string name) => new SceneObject(name) { new Badge() }.EnterScene();

    /// <summary>
    /// One pixel is enough, since the tests tell sprites apart by their names.
    /// </summary>
    private static Sprite Drawn(string name) => new(PictureLoader.Shared.FromPixels(name, 1, 1, [new(0, 0, 255)]));

    private static LoaderStrategy AddressesFirst()
    {
        var strategy = LoaderStrategy.OverResources();
        var addresses = new OmbrexLoadSource();
        // Goes in at index 0, ahead of the sources the strategy already has, so addresses are
        // tried first. Both modes share one source.
        strategy.orderedAssetLoaders.InsertRange(0,
        [
            new AssetLoader { mode = LoaderMode.Synchronous, loadSource = addresses },
            new AssetLoader { mode = LoaderMode.Asynchronous, loadSource = addresses },
        ]);
        return strategy;
    }

    /// <summary>
    /// Gives a place a component, so that a test can load for the component as well as for its
    /// object.
    /// </summary>
    private protected sealed class Badge : Component;
}
