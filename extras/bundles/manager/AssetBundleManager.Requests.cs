using System.Collections.Concurrent;
using zyv.core.util;

namespace zyv.core.bundles;

// Who holds which bundle.
public abstract partial class AssetBundleManager
{
    private readonly Thread mainThread = Thread.CurrentThread;

    // Released on other threads.
    private readonly ConcurrentQueue<AssetBundleRequest> threadSafeCleanup = [];

    // Released while they were being downloaded.
    private readonly Queue<AssetBundleRequest> delayedDisposalQueue = [];

    public static bool IsReRequest(AssetBundleRequest? request) => request?.IsVersionCached == true;

    /// <summary>Whether it needs no download.</summary>
    public bool IsReRequest(Uri uri, uint version) => CachedBundles.Hold(uri.OriginalString, version);

    /// <inheritdoc cref="IsReRequest(Uri, uint)"/>
    public bool IsReRequest(string assetName)
    {
        var request = requestAsset(assetName);
        var isCached = IsReRequest(request);
        request?.DecrementAndCleanup();
        return isCached;
    }

    public bool DoesAssetExistInManifest(string assetName) => requester.DoesAssetExistInManifest(assetName);

    /// <summary>The caller holds the request until it calls <see cref="RefCounted.DecrementAndCleanup"/>, and has to <see cref="Load"/> it.</summary>
    public AssetBundleRequest? requestAsset(string assetName) => requester.RequestAsset(assetName, CleanUp);

    /// <inheritdoc cref="requestAsset"/>
    public AssetBundleRequest? requestManifestBundle(string descriptorKey) =>
        requester.RequestManifestBundle(getDescriptorForBundle(descriptorKey), CleanUp);

    /// <summary>Loads the bundle of an asset, and keeps it until the reference is disposed of. None for an unknown asset.</summary>
    public BundleReference? GetBundleRef(string assetName)
    {
        if (requestAsset(assetName) is not { } request)
            return null;
        Load(request, RequestPriority.Normal);
        return new BundleReference(request);
    }

    public void EveryFrame()
    {
        while (threadSafeCleanup.TryDequeue(out var request))
            CleanUpUnlessHeld(request);
    }

    public void AfterEveryFrame()
    {
        for (var waiting = delayedDisposalQueue.Count; waiting > 0; waiting--)
            CleanUpUnlessHeld(delayedDisposalQueue.Dequeue());
    }

    private void CleanUp(RefCounted released)
    {
        var request = (AssetBundleRequest)released;
        if (Thread.CurrentThread == mainThread)
            CleanUpUnlessHeld(request);
        else
            threadSafeCleanup.Enqueue(request);
    }

    private void CleanUpUnlessHeld(AssetBundleRequest request)
    {
        // Somebody may have asked for it again while it waited here.
        if (request.refCount > 0)
            return;

        request.UnloadBundle();
        if (request.Loading || activeRequests.Contains(request))
        {
            delayedDisposalQueue.Enqueue(request);
            return;
        }
        requester.RemoveRequest(request.url);
        foreach (var queue in pendingRequests)
            queue.Remove(request);
    }
}
