/*
 * Checks the order in which the manager downloads bundles and how long it keeps them. Most tests
 * go through Load, which takes a reference to the shared request and queues it;
 * DecrementAndCleanup gives that reference back. A bundle whose count has dropped to zero is let
 * go in a later frame, so the tests alternate between releasing, running frames and asking again.
 * Asking again shows whether the manager still holds the same request.
 */
using System.Runtime.CompilerServices;
using Stage;
using zyv.core.bundles;

namespace Tests.Bundles;

public sealed class AssetBundleManagerTests : BundlesTest
{
    [Test]
    public void The_more_urgent_and_then_the_older_request_comes_first()
    {
        foreach (var bundle in "abcd")
            Publish($"{bundle}");
        // With a single download at a time, the server sees the bundles in the order of the queue.
        StartGame(downloadsAtOnce: 1);
        Load("a", RequestPriority.Low);
        Load("b", RequestPriority.High);
        var last = Load("a", RequestPriority.Low);
        Load("c", RequestPriority.High);
        Load("d", RequestPriority.Normal);
        // Five calls make four entries, as both calls for "a" share one request.
        Assert.That(Bundles.PendingRequestCount, Is.EqualTo(4));

        // "a" has the lowest priority, so the other three are through when it has loaded.
        Host.RunUntil(() => last.Loaded);
        Assert.That(Downloads(), Is.EqualTo("en_US/b en_US/c en_US/d en_US/a"));
    }

    [Test]
    public void What_is_in_the_cache_waits_for_no_download()
    {
        Publish("cards");
        Publish("slow");
        StartGame(downloadsAtOnce: 1);
        Finish(Facade.Get("cards", RequestPriority.Low));
        Assert.That((Bundles.IsReRequest("cards-text"), Bundles.IsReRequest("slow-text")), Is.EqualTo((true, false)));

        // The stalled download takes the only slot. "cards" is cached and goes to the fast lane in
        // spite of its low priority.
        Server.StallNext(after: 0);
        Load("slow", RequestPriority.High);
        var cards = Load("cards", RequestPriority.Low);
        Assert.That(Bundles.PendingRequests[(int)RequestPriority.FastLane], Is.EqualTo([cards]));

        // One second is far less than a stalled download is given, so "cards" can't have waited
        // for the slot. The one active request left is "slow".
        Host.RunUntil(() => cards.Loaded, seconds: 1);
        Assert.That((cards.AssetBundle is null, Bundles.ActiveRequests.Count), Is.EqualTo((false, 1)));
    }

    [Test]
    public void A_bundle_that_is_released_on_another_thread_goes_in_the_next_frame_unless_somebody_has_taken_it_again()
    {
        Publish("cards");
        StartGame();
        var cards = Load("cards");
        Host.RunUntil(() => cards.Loaded);
        var bundle = cards.AssetBundle;

        ReleaseElsewhere();
        // Takes the request again before a frame has run, which has to call off the cleanup.
        Assert.That(Load("cards"), Is.SameAs(cards));
        Host.RunFrames(2);
        Assert.That(cards.AssetBundle, Is.SameAs(bundle).And.Not.Null);

        ReleaseElsewhere();
        // The bundle is still there right after the release, since only the next frame unloads it.
        Assert.That(cards.AssetBundle, Is.SameAs(bundle));
        Host.RunFrames(1);
        Assert.That(cards.AssetBundle, Is.Null);
        Assert.That(Load("cards"), Is.Not.SameAs(cards));

        void ReleaseElsewhere()
        {
            var thread = new Thread(cards.DecrementAndCleanup);
            thread.Start();
            // Waits for the thread, so that the release is done before the test goes on.
            thread.Join();
        }
    }

    [Test]
    public void A_request_that_is_released_while_it_loads_goes_when_it_has_loaded()
    {
        Publish("cards");
        StartGame();
        var cards = Load("cards");
        Host.RunUntil(() => cards.Loading);
        cards.DecrementAndCleanup();
        // The lookup takes a reference of its own, which the next line gives back. The count is
        // then zero while the download still runs.
        Assert.That(Bundles.requestManifestBundle("cards"), Is.SameAs(cards));
        cards.DecrementAndCleanup();

        Host.RunUntil(() => cards.Loaded);
        Host.RunFrames(1);
        Assert.That((cards.AssetBundle, Bundles.requestManifestBundle("cards") == cards), Is.EqualTo(((Bundle?)null, false)));
    }

    [Test]
    public void After_a_failure_all_share_a_new_request_whenever_the_old_one_is_released()
    {
        Publish("cards");
        StartGame();
        Server.RefuseNext(503);
        var failed = Load("cards");
        // Loaded turns true after a failure as well.
        Host.RunUntil(() => failed.Loaded);
        var next = Load("cards");
        // The old request is released after the new one has taken its place, and must not remove
        // that one from the manager.
        failed.DecrementAndCleanup();
        Assert.That((Bundles.requestManifestBundle("cards"), next == failed), Is.EqualTo((next, false)));
    }

    [Test]
    public void A_reference_keeps_a_bundle_until_it_is_disposed_of_once_or_forgotten()
    {
        Publish("cards");
        StartGame();
        // This reference stays to the end, so the count of 1 below means that both others were
        // given back, one by Dispose and one by the finalizer.
        var request = Bundles.requestAsset("cards-text")!;
        var reference = Bundles.GetBundleRef("cards-text")!;
        Host.RunUntil(() => reference.Loaded);
        reference.Dispose();
        Assert.That(reference.Dispose, Throws.TypeOf<ObjectDisposedException>().With.Message.EqualTo("Already disposed"));
        Assert.That(() => reference.Loaded, Throws.TypeOf<ObjectDisposedException>());

        Forget();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Assert.That(request.refCount, Is.EqualTo(1));

        // Inlined, the method could leave the reference alive in the caller's frame, and the
        // collection would not finalize it.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void Forget() => Bundles.GetBundleRef("cards-text");
    }

    [Test]
    public void All_bundles_are_loaded_when_it_says_so()
    {
        Publish("cards");
        Publish("rules");
        // Hits the first request of the game, the one for the version, hence the code 1700503
        // below. LoadAllBundles is called before any manifest is there and has to wait for a later
        // attempt.
        Server.RefuseNext(503);
        StartGame(downloadsAtOnce: 1, waits: false);
        Bundles.downloadComplete += () => Happened.Add($"{Downloads()} {Bundles.GetDownloadAllProgress()}");
        Bundles.LoadAllBundles();
        Host.RunUntil(() => Bundles.ActiveRequests.Count > 0, seconds: 40);
        Assert.That(Bundles.GetDownloadAllProgress(), Is.Zero);
        // The first entry is the refused version, the second is written by downloadComplete. At
        // that moment both downloads must have been made and the progress must be 1.
        Host.RunUntil(() => Happened.Count > 1);
        Assert.That(TakeHappened(), Is.EqualTo("manifest: 1700503, en_US/cards en_US/rules 1"));
    }

    private AssetBundleRequest Load(string bundle, RequestPriority priority = RequestPriority.Normal)
    {
        var request = Bundles.requestManifestBundle(bundle)!;
        Bundles.Load(request, priority);
        return request;
    }
}
