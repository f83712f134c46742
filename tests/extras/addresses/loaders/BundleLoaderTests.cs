/*
 * Tests the loaders that wrap a single load and keep its state, asset and version. They are driven
 * directly with LoadAsset, and the result is there when the call returns, so no frames are run.
 * The cases cover what a listener is told, where a copied prefab stands, that a loader serves for
 * one success, and how a sprite is matched by the name of its container.
 */
using Stage;
using zyv.core.loader.addresses;
using zyv.core.loader.caching;
using zyv.core.loader.loaders;
using States = zyv.core.loader.loaders.DefaultLoader.States;

namespace Tests.Addressing;

public sealed class BundleLoaderTests : AddressTest
{
    [TestCase("Gem", States.Loaded, "gem")]
    [TestCase("Lost", States.Error, null)]
    [TestCase("", States.Loaded, null)]
    public void Each_change_is_told_once(string name, States state, string? asset)
    {
        var loader = new BundleLoader<Sprite>(new BaseReferenceTracker("Ann"), () => Happened.Add("changed"));
        var version = loader.Version;

        loader.LoadAsset(name);

        // An empty name counts as loaded, with no asset, and not as an error. In all three cases
        // the version goes up by one, in step with the one callback.
        Assert.That((loader.State, loader.Asset?.Name, loader.Version - version), Is.EqualTo((state, asset, 1)));
        Assert.That(TakeHappened(), Is.EqualTo("changed"));
    }

    [Test]
    public void A_listener_that_fails_leaves_the_loader_as_it_should_be()
    {
        var loader = new PrefabLoader<SceneObject>(stateChangedCallback: static () => throw new InvalidOperationException("deaf"));

        loader.LoadAsset("Card");

        // The callback's exception ends up in the log and does not reach the caller, so state and
        // asset are set as if nobody had listened.
        Assert.That((loader.State, loader.Asset!.Name), Is.EqualTo((States.Loaded, "Card")));
        Assert.That(Logged.Single(), Does.Contain("deaf"));
    }

    [TestCase(false, 6)]
    [TestCase(true, 1)]
    public void A_copy_stands_where_it_is_wanted_and_without_its_parent_at_the_top(bool worldSpace, float expected)
    {
        // Changes the loaded asset itself, from which the copies are made, so they start at x = 1.
        Assets.Load<SceneObject>("card")!.transform.LocalPosition = new Vector3(1, 0, 0);
        var table = Place("Table").transform;
        table.LocalPosition = new Vector3(5, 0, 0);

        // Under the table at x = 5, the copy's own 1 counts from the table and gives 6. In world
        // space the copy keeps 1.
        Assert.That(Copy().Position.X, Is.EqualTo(expected));
        // The loader is still given the table, now destroyed. The copy must then have no parent
        // and stand at its own x of 1, whichever value worldSpace has.
        table.gameObject.DestroyNow();
        Assert.That((Copy().Parent, Copy().Position.X), Is.EqualTo(((Transform?)null, 1)));

        Transform Copy()
        {
            var loader = new PrefabLoader<Transform>(table, worldSpace);
            loader.LoadAsset("Card");
            return loader.Asset!;
        }
    }

    [Test]
    public void After_a_success_another_asset_needs_another_loader()
    {
        var loader = new SpriteBundleLoader(new BaseReferenceTracker("Ann"));
        loader.LoadAsset("moon", "Sheet", useSpriteNameFormating: false);
        Assert.That(loader.Asset!.Name, Is.EqualTo("moon"));

        loader.LoadAsset("key", "Sheet", useSpriteNameFormating: false);

        // The refused load clears the asset but leaves the state at Loaded, so the state alone
        // does not tell that there is an asset.
        Assert.That((loader.Asset, loader.State), Is.EqualTo(((Sprite?)null, States.Loaded)));
        Assert.That(Logged.Single(), Does.Contain("SpriteReference is not a valid state to load the asset!"));
    }

    [Test]
    public void A_sprite_may_carry_the_name_of_what_contains_it()
    {
        // The atlas holds no sprite called gem, and no address Named[gem] is listed. With name
        // formatting on, gem in Named is looked up as Named[gem], which is the name given here.
        Assets.Register("named", static () => new Atlas("named", [new Sprite(Assets.Require<Sprite>("gem").Texture) { Name = "Named[gem]" }]));
        Addresses.Add(new Dictionary<string, Address> { ["Named"] = new("named") });
        var loader = new SpriteAtlasLoader(new BaseReferenceTracker("Ann"));

        loader.LoadAsset("gem", "Named", useSpriteNameFormating: true);

        Assert.That(loader.Asset?.Name, Is.EqualTo("Named[gem]"));
    }
}
