/*
 * Checks a single bundle request without a manager: how it finds assets by name, and how its flags
 * change when its download is interrupted and reset.
 */
using Stage;
using Tests.Loading;
using zyv.core.bundles;
using zyv.core.commands;

namespace Tests.Bundles;

public sealed class AssetBundleRequestTests : ServerTest
{
    /// <summary>
    /// Only what precedes the first slash is dropped, so "a/b/c" finds "b/c". A slash at the very
    /// start has no folder before it and stays.
    /// </summary>
    [TestCase("ui/cardback", "cardback")]
    [TestCase("/cardback", "/cardback")]
    [TestCase("a/b/c", "b/c")]
    public void The_first_folder_in_the_name_of_an_asset_does_not_count(string asked, string file)
    {
        var request = RequestFor("https://example.org/cards");
        Assert.That(request.Get(asked), Is.Null);
        request.AssetBundle = Bundle.Read(BundleFile.Of((file, "Thirteen"u8.ToArray())));
        Assert.That((request.Get(asked) as TextAsset)?.Text, Is.EqualTo("Thirteen"));
    }

    [Test]
    public void An_interrupted_download_hangs_up_and_can_begin_anew_after_a_reset()
    {
        var server = Serve(visit => visit.Stall());
        var request = RequestFor(server.Url);
        var download = new DownloadAssetBundleCommand(useVerboseLogging: false, request);
        CommandUtil.Execute(download);
        // Interrupting earlier would leave no connection to hang up.
        WaitUntil(() => server.Visits.Count > 0);
        download.Interrupt();
        WaitUntil(() => server.Visits[0].HasHungUp);
        // An interrupted request still counts as loading until Reset clears it.
        Assert.That((download.Completed, download.Interrupted, request.Loading, request.Loaded), Is.EqualTo((true, true, true, false)));

        request.Reset();
        Assert.That((request.Loading, request.Loaded), Is.EqualTo((false, false)));
    }

    private static AssetBundleRequest RequestFor(string url) => new(url, 1, 0, static _ => { });
}
