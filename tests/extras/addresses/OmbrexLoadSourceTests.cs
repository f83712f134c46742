/*
 * Checks how long a loaded asset is held for different owners: a component or object of the scene,
 * a command, a tracker, some other object, or none at all. The tests load through Loader, end the
 * owner, run frames and then look at Held and Addresses.HandleCount. The number of frames matters,
 * because a release follows the end of an owner at a set point and not at once. Other tests cover
 * sprites within sheets and atlases, copies of prefabs, loads that fail and names that the
 * catalogue lacks.
 */
using System.Runtime.CompilerServices;
using Stage;
using Stage.UI;
using zyv.core.commands;
using zyv.core.loader;
using zyv.core.loader.addresses;
using zyv.core.loader.caching;
using zyv.core.loader.loaders;

namespace Tests.Addressing;

public sealed class OmbrexLoadSourceTests : AddressTest
{
    [Test]
    public void An_asset_is_released_after_the_frame_in_which_its_owner_dies_and_the_last_closes_the_bundle()
    {
        var (ann, ben) = (Place("Ann"), Place("Ben"));
        var title = Loader.Load<Sprite>("News/Title", ann.Get<Badge>())!;
        Assert.That(Loader.LoadSprite("News/Title", context: ben), Is.SameAs(title));
        Assert.That(Loader.Load<TextAsset>("News/Words", ben)!.Text, Is.EqualTo("Snow"));
        // The letters tell how an owner is tracked: C for a component, O for an object of the
        // scene, with an S in front when LoadSprite was used. Ben therefore appears twice, once
        // for the sprite and once for the text.
        Assert.That(Held, Is.EqualTo(["C-Ann", "S-O-Ben", "O-Ben"]));

        ben.Destroy();
        Host.RunFrames();
        // Ben is gone after this frame, yet the handles of all three loads remain. The next frame
        // gives back his two, and Ann's handle keeps the title alive.
        Assert.That((ben.IsLive(), Addresses.HandleCount), Is.EqualTo((false, 3)));
        Host.RunFrames();
        Assert.That((title.IsLive(), Addresses.HandleCount), Is.EqualTo((true, 1)));

        ann.Destroy();
        Host.RunFrames(2);
        // With Ann's handle the last one goes, which closes the bundle and takes the title with
        // it. The load below must then open the bundle afresh.
        Assert.That((title.IsLive(), Addresses.HandleCount, Held.Count()), Is.EqualTo((false, 0, 0)));
        Assert.That(Loader.Load<Sprite>("News/Title").IsLive());
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void What_the_engine_shares_with_all_outlives_its_owners()
    {
        var owner = Place("Ann");
        var rules = Loader.Load<TextAsset>("Rules", owner)!;

        owner.Destroy();
        Host.RunFrames(2);

        // The handle goes with its owner, but the text belongs to the engine's assets and stays
        // live, unlike the title of a bundle that closes.
        Assert.That((Addresses.HandleCount, rules.IsLive()), Is.EqualTo((0, true)));
    }

    [Test]
    public void A_command_and_a_tracker_of_the_callers_own_hold_assets_too()
    {
        // Two empty steps keep the command running beyond the first frame, so its asset is still
        // held at the first count and given back by the end of the two frames after it.
        var work = Steps(null, null).AsCommand();
        var own = new ManualReferenceTracker(new BaseReferenceTracker("Ann"));
        Loader.Load<Sprite>("Gem", work);
        Loader.Load<Sprite>("Gem", own);
        Loader.Load<Sprite>("Gem");
        // The load without an owner is held under the name of the asset itself, M-B-Gem. No
        // owner's end can release it, so it is still there when the other two have gone.
        Assert.That(Held, Is.EqualTo(["D-ExecuteEnumerator", "M-B-Ann", "M-B-Gem"]));

        CommandUtil.Execute(work);
        Host.RunFrames(1);
        Assert.That(Held.Count(), Is.EqualTo(3));
        Host.RunFrames(2);
        own.DropReference();
        Host.RunFrames();
        Assert.That(Held, Is.EqualTo(["M-B-Gem"]));

        // Switching the cache off releases even what has no owner.
        Cache.enabled = false;
        Assert.That(Addresses.HandleCount, Is.Zero);
    }

    [Test]
    public void What_is_given_back_late_in_a_frame_is_released_in_that_frame()
    {
        var own = new ManualReferenceTracker(new BaseReferenceTracker("Ann"));
        Loader.Load<Sprite>("Gem", own);
        new SceneObject { new GivesBack(own) }.EnterScene();

        // One frame has to do: the reference is dropped in AfterEveryFrame, and the handle must be
        // gone before that same frame is over. A second frame would hide a release that comes too
        // late.
        Host.RunFrames(1);

        Assert.That(Addresses.HandleCount, Is.Zero);
    }

    [Test]
    public void Any_other_owner_holds_an_asset_until_nobody_has_it_any_more()
    {
        // The array holds the one strong reference to the owner. The first collection must
        // therefore leave the asset held, and the second, after the element is cleared, must let
        // it go.
        var held = LoadForSomebody();
        GC.Collect();
        Host.RunFrames();
        Assert.That((Held.Single(), held.Length), Is.EqualTo(("W-Ann", 1)));

        held[0] = null;
        GC.Collect();
        Host.RunFrames();
        Assert.That(Held, Is.Empty);

        // Without inlining, the local variable for the owner ends with this call. Inlined, it
        // might keep the owner reachable from the test and the last check could fail.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static object?[] LoadForSomebody()
        {
            // Neither a component, a command nor a tracker, so it is tracked by a weak reference.
            // Its text gives the name W-Ann.
            var owner = new System.Text.StringBuilder("Ann");
            Loader.Load<Sprite>("Gem", owner);
            return [owner];
        }
    }

    /// <summary>In the background, a sprite within another asset needs an address of its own, and then is looked for in that asset.</summary>
    [TestCase("Gem", null, "gem", "gem")]
    [TestCase("Sheet", "key", "key", null)]
    [TestCase("Sheet", "moon", "gem", "moon")]
    [TestCase("Sheet", "bell", "key", null)]
    [TestCase("Atlas", "key", "key", null)]
    [TestCase("Atlas", "bell", "gem", "bell")]
    [TestCase("Atlas", "moon", null, null)]
    [TestCase("Blank", "key", null, null)]
    [TestCase("Sheet", null, null, null)]
    [TestCase("", "key", null, null)]
    public void A_sprite_is_found_by_its_own_address_or_within_a_sheet_or_an_atlas(string asset, string? crop, string? atOnce, string? later)
    {
        // Sheet with moon gives gem at once, through the address Sheet[moon], but moon in the
        // background, where the sheet is searched after that address is found. Sheet with key has
        // no such address, so the background gives nothing. Sheet with bell, which the sheet
        // lacks, falls back at once to its first sprite, key, whereas an atlas without the sprite
        // gives null.
        var source = new OmbrexLoadSource();
        Assert.That(source.LoadSprite(asset, crop, null)?.Name, Is.EqualTo(atOnce));

        var load = source.LoadSpriteAsync(asset, crop, null);
        Host.RunUntil(() => load.IsCompleted);
        Assert.That(load.Result?.Name, Is.EqualTo(later));

        Host.RunFrames();
        // One handle stays for a load that found a sprite: two for Sheet with moon, one for Sheet
        // with key, none for Blank. A load that finds nothing must give back what it opened on the
        // way.
        Assert.That(Addresses.HandleCount, Is.EqualTo(new[] { atOnce, later }.Count(name => name is not null)));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void A_copy_lives_as_long_as_its_owner_or_for_itself(bool inBackground)
    {
        var (owner, table) = (Place("Ann"), Place("Table"));
        var owned = Make(owner);
        var free = Make(null);
        Assert.That((owned.gameObject.Name, owned.transform.Parent), Is.EqualTo(("Card", table.transform)));
        // Without a context the copy is its own owner, so the second name is Card and not that of
        // a place.
        Assert.That(Held, Is.EqualTo(["P-O-Ann", "P-O-Card"]));

        owner.Destroy();
        Host.RunFrames(2);
        // The end of the owner destroys the copy made for it. The free copy lives until it is
        // destroyed itself, which then releases the last handle.
        Assert.That((owned.IsLive(), free.IsLive()), Is.EqualTo((false, true)));

        free.gameObject.Destroy();
        Host.RunFrames(2);
        Assert.That(Addresses.HandleCount, Is.Zero);

        Badge Make(object? context)
        {
            var load = Loader.LoadAndInstantiateAsync<Badge>("Card", table.transform, forceAsync: inBackground, context: context);
            Host.RunUntil(() => load.IsCompleted);
            return load.Result!;
        }
    }

    [Test]
    public void A_load_that_fails_takes_nothing_else_from_its_owner()
    {
        var owner = new BaseReferenceTracker("Ann");
        var title = Loader.Load<Sprite>("News/Title", owner);

        // The loads fail in different ways: an address with nothing behind it, a sheet without
        // sprites, and a card that has no Image, both as a copy and as the asset itself.
        Assert.That(Loader.LoadSprite("Lost", context: owner), Is.Null);
        Assert.That(Loader.LoadSprite("Blank", "key", owner), Is.Null);
        Assert.That(Loader.LoadAndInstantiate<SceneObject>("Lost", context: owner), Is.Null);
        Assert.That(Loader.LoadAndInstantiate<Image>("Card", context: owner), Is.Null);
        Assert.That(Loader.Load<Image>("Card", owner), Is.Null);
        Host.RunFrames(2);

        // The failed loads name the same owner as the title. If their clean-up dropped whatever
        // the owner holds, the title would be lost too.
        Assert.That((owner.StillAlive(), title.IsLive()), Is.EqualTo((true, true)));
    }

    [Test]
    public void A_copy_without_the_wanted_component_does_not_stay_behind_without_an_owner()
    {
        // The card is found and copied before the missing Image is noticed. With no owner to end
        // it, the copy has to be destroyed by the load, or it would hold its handle for good.
        Assert.That(Loader.LoadAndInstantiate<Image>("Card"), Is.Null);
        Host.RunFrames();

        Assert.That((Held.Count(), Addresses.HandleCount), Is.EqualTo((0, 0)));
    }

    [Test]
    public void What_no_catalogue_lists_is_left_to_the_next_source()
    {
        // The catalogue lists Rules with a capital, so the lower-case name falls through to the
        // engine's assets and the cache holds nothing for it.
        Assert.That(Loader.Load<TextAsset>("rules")!.Text, Is.EqualTo("Follow suit."));
        Assert.That(Held, Is.Empty);

        // DestroyNow removes the old requester at once, and no frame runs between adding the new
        // one and the load.
        Managers.Get<AssetRequester>()!.DestroyNow();
        Managers.Add(new AssetRequester());
        Assert.That(Loader.Load<TextAsset>("Rules"), Is.Null, "The addresses are known only when the requester has started.");
    }

    private sealed class GivesBack(ManualReferenceTracker tracker) : Component, IAfterEveryFrame
    {
        public void AfterEveryFrame() => tracker.DropReference();
    }
}
