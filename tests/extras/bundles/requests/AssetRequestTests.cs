/*
 * Checks requests for single assets, from the name through the bundle that holds it to the
 * finished object. Each test publishes bundles, starts the game and runs the requests with Finish.
 * Then it compares state, asset, downloads and reports, where an empty report means that nothing
 * had to be tried again.
 */
using Stage;
using Stage.Drawing;
using zyv.core.bundles;
using static localization.TextLocalization;

namespace Tests.Bundles;

public sealed class AssetRequestTests : BundlesTest
{
    /// <summary>
    /// A real picture of one pixel, so that a sprite can be made of it, but no text.
    /// </summary>
    private static readonly byte[] Dot = PictureLoader.Shared.FromPixels("dot", 1, 1, [new(255, 0, 0)]).ToPng();

    [Test]
    public void It_finds_the_bundle_and_makes_the_asset([Values] bool asyncGet)
    {
        Publish("cards", "Thirteen", others: ("dot.png", Dot));
        StartGame();
        var text = Finish(Facade.Get<TextAsset>("cards-text", RequestPriority.Normal, asyncGet: asyncGet));
        Assert.That((text.State, text.Progress, text.Asset!.Text, text.Version), Is.EqualTo((AssetRequestStates.Loaded, 1f, "Thirteen", 1u)));
        Assert.That(Finish(Facade.Get<Sprite>("dot", RequestPriority.Normal, asyncGet: asyncGet)).Asset.IsLive());
        // Both assets lie in one bundle, so the second must not cause another download.
        Assert.That((Downloads(), TakeHappened()), Is.EqualTo(("en_US/cards", "")));
    }

    [Test]
    public void Each_language_has_its_own_bundle_of_the_same_name()
    {
        Publish("cards", "King");
        Publish("cards", "König", "de_DE");
        Publish("rules", "Rules");
        StartGame();
        Assert.That(TextOf("cards-text"), Is.EqualTo("King"));

        CurrentLocale = Locale.de_DE;
        // The manager goes on with the descriptors of the former language until this call.
        Bundles.ResetCurrentLocaleDescriptor();
        Assert.That((TextOf("cards-text"), TextOf("rules-text")), Is.EqualTo(("König", "Rules")));

        CurrentLocale = Locale.en_US;
        Bundles.ResetCurrentLocaleDescriptor();
        // "rules" has no German version and comes in English. Back in English, "cards" needs no
        // further download, so three are listed in all.
        Assert.That((TextOf("cards-text"), Downloads()), Is.EqualTo(("King", "en_US/cards de_DE/cards en_US/rules")));
    }

    // The first two attempts are for the asset itself. What the manifest doesn't know needs none.
    [TestCase("gone", "cards-text", "Thirteen", "cards-text 2 Successful")]
    [TestCase("unheard-of", "cards-text", "Thirteen", "")]
    [TestCase("gone", "", null, "gone 4 Max-Failed")]
    [TestCase("dot", "", null, "dot 4 Max-Failed")]
    [TestCase("unheard-of", "", null, "")]
    public void What_is_missing_or_of_another_type_gives_way_to_the_default(string asset, string defaultAsset, string? text, string reports)
    {
        // The manifest lists "gone" and "dot", but neither can be had as a text: one is an empty
        // file of another kind, the other a picture. They are therefore tried repeatedly, while an
        // unlisted name gives way at once.
        Publish("cards", "Thirteen", others: [("dot.png", Dot), ("gone.bin", [])]);
        StartGame();
        var request = Finish(Facade.Get<TextAsset>(asset, RequestPriority.Normal, defaultAsset));
        Assert.That((request.Asset?.Text, TakeHappened()), Is.EqualTo((text, reports)));
        Assert.That(request.State, Is.EqualTo(text is null ? AssetRequestStates.Failed : AssetRequestStates.Loaded));
    }

    [Test]
    public void One_for_another_type_takes_the_asset_from_nobody()
    {
        Publish("cards", others: ("dot.png", Dot));
        StartGame();
        // Keeps the bundle loaded, so that the sprite depends on its own count alone.
        using var held = Bundles.GetBundleRef("dot");
        var shown = Finish(Facade.Get<Sprite>("dot", RequestPriority.Normal));
        shown.Ref();
        // Fails because of the type. Its cleanup must leave alone the sprite that the other
        // request holds.
        Finish(Facade.Get<TextAsset>("dot", RequestPriority.Normal));
        Assert.That(shown.Asset.IsLive());
    }

    [Test]
    public void Cancelled_it_ends_without_a_report_unless_it_has_loaded()
    {
        Publish("cards");
        StartGame();
        // Holds the download back, so that the first request is still under way when it is
        // cancelled.
        Server.StallNext(after: 0);
        var stopped = Facade.Get<TextAsset>("cards-text", RequestPriority.Normal)!;
        stopped.Cancel();
        var loaded = Finish(Facade.Get<TextAsset>("cards-text", RequestPriority.Normal))!;
        // Comes too late to change anything: the state stays Loaded.
        loaded.Cancel();
        Assert.That((Finish(stopped).State, loaded.State, TakeHappened()), Is.EqualTo((AssetRequestStates.Interrupted, AssetRequestStates.Loaded, "")));
    }

    [Test]
    public void Without_any_name_there_is_none()
    {
        StartGame(waits: false);
        // The answer is null even before the manager is initialized, so callers have to expect it.
        Assert.That(Facade.Get<TextAsset>("", RequestPriority.Normal), Is.Null);
    }
}
