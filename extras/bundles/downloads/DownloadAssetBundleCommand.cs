/*
 * Steps the download that the request creates, passes its waits on to whoever steps this command,
 * and then moves bundle and error into the request. GetWWW marks the request as loading, and
 * storing the bundle ends that. An interrupt in between leaves it marked as loading.
 */
using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.bundles;

/// <summary>Loads the bundle of a request. Whatever comes of it, the request tells.</summary>
public sealed class DownloadAssetBundleCommand(bool useVerboseLogging, AssetBundleRequest request) : Command, IInterruptable
{
    private bool isInterupt;

    public bool Interrupted => isInterupt;

    /// <summary>The request has to be reset before it can be loaded again.</summary>
    public void Interrupt()
    {
        Log.Warning($"Interupting a download for request : {request.url}");
        isInterupt = true;
        request.currentWWW = null;
        Dispose();
    }

    protected override IEnumerator execute()
    {
        if (useVerboseLogging)
        {
            Log.Info($"Requesting bundle at: {request.url}");
            if (!request.IsVersionCached)
                Log.Info($"Asset bundle {request.url} of version {request.Version} was not in the cache. Downloading...");
        }

        var www = request.GetWWW();
        foreach (var wait in www)
            yield return wait;

        request.currentWWW = null;
        // Set even when null, since the setter makes the request Loaded and no longer Loading: a
        // failure ends the wait, too. Error follows without a yield in between.
        request.AssetBundle = www.Bundle;
        request.Error = www.Error;
        if (useVerboseLogging && www.Error is null)
            Log.Info($"Asset successfully loaded: {request.url}");
        else if (useVerboseLogging)
            Log.Error($"Hit error while loading {www.Url}: {www.Error}");
    }
}
