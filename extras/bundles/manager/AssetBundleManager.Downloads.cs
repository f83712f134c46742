/*
 * Moves requests from the queues through a download to an outcome. Load queues them, and each
 * DownloadRequests routine, started by InitConfig, takes one at a time and waits for it in
 * Download. That ends in one of three ways: the bundle is there, the request has failed and is
 * forgotten, or it was cut short and is queued again.
 */
using System.Collections;
using Stage;
using Utils;
using zyv.core.commands;

namespace zyv.core.bundles;

// What is downloaded, and in which order.
public abstract partial class AssetBundleManager
{
    /// <summary>In seconds, without anything coming. Then the download begins anew.</summary>
    public const float maxRequestTime = 30;

    /// <summary>
    /// Indexed by the enum's value, so the values of RequestPriority have to run from 0 without
    /// gaps.
    /// </summary>
    private readonly List<AssetBundleRequest>[] pendingRequests = [.. EnumUtil.Values<RequestPriority>().Select(static _ => new List<AssetBundleRequest>())];
    private readonly List<AssetBundleRequest> activeRequests = [];

    /// <summary>By <see cref="RequestPriority"/>; of each, the oldest first.</summary>
    public IReadOnlyList<IReadOnlyList<AssetBundleRequest>> PendingRequests => pendingRequests;

    public int PendingRequestCount => pendingRequests.Sum(static queue => queue.Count);

    public IReadOnlyList<AssetBundleRequest> ActiveRequests => activeRequests;

    /// <summary>Queues the request. Wait until it is <see cref="AssetBundleRequest.Loaded"/>.</summary>
    public void Load(AssetBundleRequest request, RequestPriority priority)
    {
        // A cached version overrides the priority asked for. Only the chosen queue is searched for
        // duplicates, so a request may wait under both Low and High.
        var queue = pendingRequests[(int)(request.IsVersionCached ? RequestPriority.FastLane : priority)];
        if (!queue.Contains(request))
            queue.Add(request);
    }

    private IEnumerator DownloadRequests(RequestPriority lowest, RequestPriority highest)
    {
        while (true)
        {
            // Drops the second entry of a request that was queued twice, once the first has begun
            // or finished.
            if (TakeNext(lowest, highest) is { Loading: false, Loaded: false } request)
                yield return Download(request);
            yield return null;
        }
    }

    private AssetBundleRequest? TakeNext(RequestPriority lowest, RequestPriority highest)
    {
        for (var priority = highest; priority >= lowest; priority--)
        {
            if (pendingRequests[(int)priority] is [var first, ..] queue)
            {
                queue.RemoveAt(0);
                return first;
            }
        }
        return null;
    }

    private IEnumerator Download(AssetBundleRequest request)
    {
        // While it is listed here, CleanUpUnlessHeld puts off the removal of a released request.
        activeRequests.Add(request);
        using (var download = new ExceptionHandledCommand(new DownloadAssetBundleCommand(UseVerboseLogging, request)))
        {
            var silence = new Silence(request);
            while (!silence.IsTooLong && download.MoveNext())
            {
                yield return download.Current;
                silence.Measure();
            }
        }
        activeRequests.Remove(request);

        if (request is { Loaded: true, AssetBundle: not null })
            yield break;
        if (UseVerboseLogging)
            Log.Info("Removing request from requester because an error occurred");
        // Tried, but without a bundle: once it is removed, the next to ask gets a new request.
        if (request.Loaded)
        {
            requester.RemoveRequest(request.url);
            yield break;
        }
        // Clears Loading, without which DownloadRequests would drop the request when it comes up
        // again.
        request.Reset();
        Load(request, RequestPriority.High);
    }

    /// <summary>How long nothing has come. It goes by the bytes: a server need not say how many there will be.</summary>
    private sealed class Silence(AssetBundleRequest request)
    {
        private long bytesBefore;
        private float seconds;

        public bool IsTooLong => seconds > maxRequestTime;

        public void Measure()
        {
            var bytes = request.currentWWW?.BytesDownloaded ?? bytesBefore;
            // Any change in the count starts again from 0. At 0.5 seconds a frame, 60 silent
            // frames make exactly 30, which is still allowed; the 61st ends it.
            seconds = bytes == bytesBefore ? seconds + Clock.UnscaledFrameTime : 0;
            bytesBefore = bytes;
            if (IsTooLong)
                Log.Warning($"Interrupting Request : {request.url}");
        }
    }
}
