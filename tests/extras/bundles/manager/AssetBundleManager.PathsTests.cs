/*
 * Checks two static helpers of the bundle manager: the one that works out where a bundle lies on
 * the server and in the program, and the one that orders the bundles to be loaded first.
 */
using zyv.core;
using zyv.core.bundles;
using static localization.TextLocalization;

namespace Tests.Bundles;

public sealed class AssetBundleManagerPathsTests : StageTest
{
    private static readonly string Streaming = "file://" + Path.Combine(AppContext.BaseDirectory, "content");
    private static readonly string Package = $"jar:file://{AppContext.BaseDirectory}!/assets";

    /// <summary>
    /// French isn't listed and falls back to English. The language is put before the whole name in
    /// shipped files, so "ui/cards" becomes "en_US_ui/cards_2". A name with ".." gets two empty
    /// paths and a log entry.
    /// </summary>
    [TestCase("cards", Locale.de_DE, "de_DE/cards.tamsa3d", "/de_DE/de_DE_cards_3.tamsa3d")]
    [TestCase("cards", Locale.fr_FR, "en_US/cards.tamsa3d", "/en_US/en_US_cards_2.tamsa3d")]
    [TestCase("ui/cards", Locale.en_US, "en_US/ui/cards.tamsa3d", "/en_US/en_US_ui/cards_2.tamsa3d")]
    [TestCase("../../cards", Locale.en_US, "", null)]
    [TestCase("..\\cards", Locale.en_US, "", null)]
    public void A_bundle_lies_in_the_folder_of_the_players_language_or_of_English_and_never_outside(string name, Locale locale, string path, string? shipped)
    {
        CurrentLocale = locale;
        // The path on the server is the same for both platforms; just the folder of the shipped
        // copy differs.
        foreach (var (platform, folder) in new[] { (RuntimePlatform.Linux, Streaming), (RuntimePlatform.Android, Package) })
        {
            ZYVApplication.PretendedPlatform = platform;
            var bundle = new AssetBundleDescriptorV3
            {
                name = name,
                versionings = [new() { locale = "en_US" }, new() { locale = "de_DE" }],
                precached = [new() { alt_locale = "de_DE", alt_version = 3 }, new() { alt_locale = "en_US", alt_version = 2 }],
            };
            AssetBundleManager.setPathMap(bundle);
            Assert.That((bundle.pathMap, bundle.alt_pathMap), Is.EqualTo((path, shipped is null ? "" : folder + shipped)));
        }
        Assert.That(Logged.Any(), Is.EqualTo(shipped is null));
    }

    /// <summary>
    /// Bundles with timesensitive come first, highest value foremost: a 5, c 2, e 1. The forced
    /// ones follow in their own order, even if unlisted like "d" or already named like "c". "b" is
    /// neither and is left out.
    /// </summary>
    [Test]
    public void The_most_urgent_bundles_come_first() => Assert.That(
        AssetBundleManager.GetForceLoadBundles(new AssetBundleManifestV3
        {
            bundles = [new() { name = "c", timesensitive = 2 }, new() { name = "b" }, new() { name = "a", timesensitive = 5 }, new() { name = "e", timesensitive = 1 }],
            forceloadBundles = ["d", "c"],
        }),
        Is.EqualTo(["a", "c", "e", "d", "c"]));
}
