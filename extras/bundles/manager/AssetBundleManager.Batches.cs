using System.Collections;

namespace zyv.core.bundles;

// Bundles that are loaded before anybody needs them.
public abstract partial class AssetBundleManager
{
    private bool downloadingAll;
    private float totalDownloads;

    /// <summary>All that <see cref="LoadAllBundles"/> has begun is done.</summary>
    public event Action? downloadComplete;

    /// <summary>Whatever is asked for meanwhile comes first.</summary>
    public void LoadAllBundles()
    {
        if (downloadingAll)
            return;
        downloadingAll = true;
        StartRoutine(LoadAll());
    }

    public void LoadBundleList(IEnumerable<string> names)
    {
        foreach (var name in names)
            StartRoutine(LoadFull(name, RequestPriority.Normal));
    }

    public void LoadForceLoadBundleList()
    {
        foreach (var name in forceLoadBundles)
            StartRoutine(LoadFull(name, RequestPriority.High));
    }

    /// <summary>Sees to it that the bundle is in the cache.</summary>
    public IEnumerator LoadFull(string descriptorKey, RequestPriority priority) => new BundleRequest(descriptorKey, priority, this);

    /// <summary>From 0 to 1.</summary>
    public float GetDownloadAllProgress() =>
        totalDownloads == 0 ? 0 : 1 - Math.Min(1, (PendingRequestCount + activeRequests.Count) / totalDownloads);

    private IEnumerator LoadAll()
    {
        while (!Initialized)
            yield return null;
        totalDownloads = BundleCount;
        var loads = getAllBundleNames().Select(name => StartRoutine(LoadFull(name, RequestPriority.Low))).ToList();
        foreach (var load in loads)
            yield return load;
        while (PendingRequestCount + activeRequests.Count > 0)
            yield return null;
        downloadingAll = false;
        downloadComplete?.Invoke();
    }
}
