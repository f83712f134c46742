/*
 * Checks what the manager carries from one run to the next: cached bundles, the last good manifest
 * and the copies shipped with the program. Each StartGame stands for a new run with the same
 * server and player's folder. What a run takes over shows in the texts it reads and in the
 * requests that the server has seen.
 */
using System.Text;

namespace Tests.Bundles;

public sealed class ContentServerBundleManagerTests : BundlesTest
{
    /// <summary>
    /// Has to match the path worked out for a shipped copy: language folder, then language, name
    /// and version 1.
    /// </summary>
    private static readonly string ShippedFile = Path.Combine(AppContext.BaseDirectory, "content/en_US/en_US_cards_1.tamsa3d");

    [Test]
    public void A_new_version_replaces_the_cached_one_and_what_is_withdrawn_leaves_the_cache()
    {
        Publish("cards", "old");
        Publish("rules", "Rules");
        StartGame();
        Assert.That((TextOf("cards-text"), TextOf("rules-text"), Bundles.IsNewManifest), Is.EqualTo(("old", "Rules", true)));

        Publish("cards", "new", version: 2);
        StartGame();
        // Two files for two bundles: the new version has replaced the old one instead of joining
        // it.
        Assert.That((TextOf("cards-text"), TextOf("rules-text"), Cached()), Is.EqualTo(("new", "Rules", 2)));

        Withdraw("rules");
        StartGame();
        // The file of a withdrawn bundle is deleted in the frames after the start.
        Host.RunFrames(2);
        Assert.That((TextOf("cards-text"), TextOf("rules-text"), Cached()), Is.EqualTo(("new", (string?)null, 1)));
        Assert.That(Downloads(), Is.EqualTo("en_US/cards en_US/rules en_US/cards"));

        StartGame();
        // Nothing was published since the last start, so four runs have fetched the manifest three
        // times.
        Assert.That((Bundles.IsNewManifest, Server.Requests.Count(path => path.EndsWith("manifest.json"))), Is.EqualTo((false, 3)));

        int Cached() => Directory.GetFiles(Path.Combine(Host.Folders.Temporary, "bundles")).Length;
    }

    /// <summary>
    /// The first isn't JSON at all, the second names an unknown language, and the third lists a
    /// language twice. Each is reported with the same code, but just the latter two are logged.
    /// </summary>
    [TestCase("<html>", "")]
    [TestCase("""{ "version": 9, "bundles": [{ "name": "cards", "versionings": [{ "locale": "German" }] }] }""", "German")]
    [TestCase("""{ "version": 9, "bundles": [{ "name": "cards", "versionings": [{ "locale": "en_US" }, { "locale": "en_US" }] }] }""", "more than one")]
    public void A_manifest_that_makes_no_sense_leaves_the_one_of_the_last_run(string manifest, string logged)
    {
        Publish("cards", "Thirteen");
        // This run stores the good manifest that the next one has to fall back on.
        StartGame();
        Server.Put("/version", "9"u8.ToArray());
        Server.Put("/android/manifest.json", Encoding.UTF8.GetBytes(manifest));
        StartGame();
        Assert.That((TextOf("cards-text"), TakeHappened()), Is.EqualTo(("Thirteen", "manifest: 2000110")));
        Assert.That(string.Join('\n', Logged), logged == "" ? Is.Empty : Does.Contain(logged));
    }

    [Test]
    public void A_manifest_may_begin_with_a_byte_order_mark()
    {
        Server.Put("/version", Marked("9"));
        Server.Put("/android/manifest.json", Marked("""{ "version": 9 }"""));
        StartGame();
        // The second run must recognize version 9 as the one it has, so the manifest is fetched
        // once.
        StartGame();
        Assert.That((Bundles.ManifestVersion, Server.Requests.Count(path => path.EndsWith("manifest.json"))), Is.EqualTo((9, 1)));

        static byte[] Marked(string text) => Encoding.UTF8.GetBytes($"\uFEFF{text}");
    }

    /// <summary>
    /// A whole copy of the listed version saves the download. A damaged one, or version 1 when 2 is
    /// listed, doesn't.
    /// </summary>
    [TestCase(1, false, "")]
    [TestCase(1, true, "en_US/cards")]
    [TestCase(2, false, "en_US/cards")]
    public void A_copy_that_came_with_the_program_serves_while_it_is_whole_and_current(int version, bool isDamaged, string downloads)
    {
        var file = Publish("cards", "Thirteen", version: version);
        Ship("cards", version: 1);
        Directory.CreateDirectory(Path.GetDirectoryName(ShippedFile)!);
        // Without its first byte the file no longer fits the checksum in the manifest.
        File.WriteAllBytes(ShippedFile, isDamaged ? file[1..] : file);
        try
        {
            StartGame();
            Assert.That((TextOf("cards-text"), Downloads()), Is.EqualTo(("Thirteen", downloads)));
        }
        finally
        {
            // The file lies beside the program and would outlast the test, serving "cards" to
            // others.
            File.Delete(ShippedFile);
        }
    }
}
