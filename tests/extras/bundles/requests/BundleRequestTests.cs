/*
 * Checks requests for whole bundles, above all how they deal with a server that refuses, stalls or
 * sends damaged files. The private Load runs one request to its end and reduces it to its state
 * and error code. What was tried on the way shows in the server's list of downloads and in the
 * reports.
 */
using Stage;
using Tests.Loading;
using zyv.core.bundles;

namespace Tests.Bundles;

public sealed class BundleRequestTests : BundlesTest
{
    /// <summary>
    /// The number of downloads made for one request before it fails for good.
    /// </summary>
    private const int Attempts = 6;

    private static readonly (AssetRequestStates, string) success = (AssetRequestStates.Loaded, "");

    [Test]
    public void A_bundle_is_downloaded_once_and_then_comes_from_the_cache_even_without_the_server()
    {
        Publish("cards");
        StartGame();
        Assert.That((Load("cards"), Load("cards")), Is.EqualTo((success, success)));
        Assert.That((Downloads(), TakeHappened()), Is.EqualTo(("en_US/cards", "")));

        // The second run gets neither version nor manifest, and reports that. It still finds
        // "cards", so the manifest of the last run must be in use along with the cached file.
        Server.StopListening();
        StartGame();
        Assert.That((Load("cards"), TakeHappened()), Is.EqualTo((success, "manifest: 3700010")));
    }

    [TestCase("cut")]
    [TestCase("damaged")]
    [TestCase("missing")]
    public void Without_a_whole_file_it_fails_with_a_code_and_nothing_enters_the_cache(string mishap)
    {
        var file = Publish("cards", "kings");
        StartGame();
        // One cut for each attempt, as a single whole download would let the request succeed.
        for (var i = 0; i < Attempts && mishap == "cut"; i++)
            Server.CutNext(after: 100);
        // A zip file all the same: only the checksum tells.
        if (mishap == "damaged")
            Server.Put(PathOf("cards"), BundleFile.Of(("cards-text.txt", "king5"u8.ToArray())));
        if (mishap == "missing")
            Server.Remove(PathOf("cards"));

        // All three mishaps end in the same code.
        Assert.That(Load("cards"), Is.EqualTo((AssetRequestStates.Failed, "3700035")));
        Assert.That(TakeHappened(), Does.Match("^cards 4 Max-Failed, cards: The .*$"));
        Assert.That((Downloads().Split(' ').Length, Bundles.EncounteredError), Is.EqualTo((Attempts, true)));

        Server.Put(PathOf("cards"), file);
        Assert.That(Load("cards"), Is.EqualTo(success));
        // Exactly one more download shows that no bad file was cached and that the earlier failure
        // doesn't block a new request.
        Assert.That(Downloads().Split(' '), Has.Length.EqualTo(Attempts + 1));
    }

    [Test]
    public void It_recovers_when_a_later_attempt_succeeds()
    {
        Publish("cards");
        StartGame();
        // Each call refuses one request, so the third download is the first to get through.
        Server.RefuseNext(503);
        Server.RefuseNext(503);
        Assert.That((Load("cards"), TakeHappened()), Is.EqualTo((success, "cards 1 Sucessful")));
    }

    [Test]
    public void A_download_that_stands_still_for_half_a_minute_begins_anew()
    {
        Publish("cards");
        StartGame();
        // The connection stays open after 100 bytes, so no error arrives and just the time limit
        // can end the wait. The new start is not reported as a reattempt.
        Server.StallNext(after: 100);
        var begin = Clock.Time;
        Assert.That((Load("cards"), TakeHappened()), Is.EqualTo((success, "")));
        Assert.That(Clock.Time - begin, Is.EqualTo(30).Within(1));
        Assert.That(Logged, Has.One.Contains("Interrupting Request"));
    }

    [Test]
    public void A_bundle_that_the_manifest_does_not_name_fails_at_once()
    {
        Publish("cards");
        StartGame();
        Assert.That((Load("chess"), TakeHappened()), Is.EqualTo(((AssetRequestStates.Failed, "3700060"), "chess: Bundle: bundleName does not exist in manifest")));
    }

    [Test]
    public void Its_caller_can_not_dispose_of_it_while_it_loads_but_it_ends_with_its_object()
    {
        Publish("cards");
        StartGame();
        Server.StallNext(after: 0);
        var request = Facade.Get("cards", RequestPriority.Normal);
        // Takes a second reference, so the count is 2 with the request's own.
        var shared = Bundles.requestManifestBundle("cards")!;
        request.Dispose();
        // Dispose merely logs an error here and gives nothing back.
        Assert.That((request.Completed, shared.refCount, Logged.Last()), Is.EqualTo((false, 2, "Error: BundleRequest is not safe to dispose!")));

        Facade.DestroyNow();
        // With the facade gone, the request completes and returns its reference; the one taken by
        // the test remains.
        Assert.That((request.Completed, shared.refCount), Is.EqualTo((true, 1)));
    }

    private (AssetRequestStates, string) Load(string bundle)
    {
        var request = Finish(Facade.Get(bundle, RequestPriority.Normal));
        return (request.State, request.Error);
    }
}
