/*
 * Waits for the manager, asks it for the bundle by name, has it loaded and polls until that is
 * done. While the load has failed, Retry asks anew with high priority; then Conclude sets the
 * final state or has Fail record a code. The command owns one reference at a time, in the field
 * request, and Release gives it back: in Retry before the next is taken, and in execute at the
 * end.
 */
using System.Collections;
using System.Globalization;
using Stage;
using zyv.core.bundlemanager;
using zyv.core.commands;
using zyv.core.data;

namespace zyv.core.bundles;

/// <summary>
/// Sees to it that a bundle is in the cache, and tries again where it must. At the end it lets go of the bundle; to keep that at
/// hand, take a <see cref="BundleReference"/>.
/// </summary>
public sealed class BundleRequest(string bundleName, RequestPriority priority, AssetBundleManager bundleManager) : Command, IHasProgress
{
    private const int MostFailedRetries = 4;

    private AssetBundleRequest? request;
    private string errorCode = "";

    public AssetRequestStates State { get; private set; }

    /// <summary>One of <see cref="AssetBundleErrorCodes"/>, or empty.</summary>
    public string Error => errorCode;

    /// <summary>
    /// 1 also while no request is held, thus before one is made and after the end, and as soon as
    /// an error code is set.
    /// </summary>
    public float Progress => request is not null && Error == "" ? request.GetProgress() : 1;

    /// <summary>
    /// The address can be had only while the command holds its request; after the end this gives
    /// the text instead.
    /// </summary>
    public string URL => request?.url ?? "Cannot get URL from asset request because it is null";

    public bool SafeToDispose => request is null or { Loaded: true };

    // Also when what was loaded has come with a complaint.
    private bool HasFailed => request is { AssetBundle: null } or { Error: not null };

    public float GetPercent() => Progress;

    /// <summary>For the caller. Whoever runs the command may stop it at any time, as all others.</summary>
    public new void Dispose()
    {
        if (!SafeToDispose)
            Log.Error("BundleRequest is not safe to dispose!");
        else if (request is not null)
            base.Dispose();
    }

    protected override IEnumerator execute()
    {
        State = AssetRequestStates.Loading;
        try
        {
            while (!bundleManager.Initialized)
                yield return null;
            if (!bundleManager.DoesBundleExitsInManifest(bundleName))
            {
                Explain($"BundleName does not exist in manifest: {bundleName}");
                Fail(AssetBundleErrorCodes.BUNDLE_REQUEST_BUNDLE_NAME_NOT_IN_MANIFEST, "Bundle: bundleName does not exist in manifest");
                yield break;
            }

            request = bundleManager.requestManifestBundle(bundleName);
            if (request is null)
            {
                Explain($"Bundle Request is null: {bundleName}");
                Fail(AssetBundleErrorCodes.BUNDLE_REQUEST_NULL, "Bundle: Request is null");
                yield break;
            }
            bundleManager.Load(request, priority);
            while (!request.Loaded)
                yield return null;

            // HasFailed is false for a null request, so a Retry that gets none ends the loop and
            // leaves the verdict to Conclude. The counter runs from 0 to 4, which allows five
            // retries after the first load.
            for (var failedRetries = 0; HasFailed && failedRetries <= MostFailedRetries; failedRetries++)
            {
                foreach (var wait in Retry(failedRetries))
                    yield return wait;
            }
            Conclude();
        }
        finally
        {
            // Reached on success, on each early exit, on an exception and when the iterator is
            // disposed of halfway, so the reference is given back in all these cases.
            Release();
        }
    }

    private IEnumerator Retry(int failedRetries)
    {
        Explain("Reattempting asset request.");
        // Must come before the new request: the requester shares one request per address for as
        // long as it keeps it, and could hand out the failed one again.
        Release();
        request = bundleManager.requestManifestBundle(bundleName);
        if (request is null)
            yield break;

        Explain($"Req status: loaded = {request.Loaded}, loading = {request.Loading}");
        bundleManager.Load(request, RequestPriority.High);
        while (!request.Loaded)
            yield return null;
        if (request.AssetBundle is null)
            yield break;

        Log.Info("Able to recover");
        // A bundle that came with a complaint is accepted here, though after the first load it
        // causes a retry. Without clearing the error, HasFailed would stay true and the loop would
        // go on.
        request.Error = null;
        bundleManager.HandleReattempt(bundleName, failedRetries, "Sucessful");
    }

    private void Conclude()
    {
        // The null check is needed beside HasFailed, which doesn't count a missing request as a
        // failure.
        if (request is not null && !HasFailed)
        {
            State = AssetRequestStates.Loaded;
            return;
        }

        bundleManager.EncounteredError = true;
        bundleManager.HandleReattempt(bundleName, MostFailedRetries, "Max-Failed");
        if (request is null)
        {
            Log.Error($"Request is null for: {bundleName}");
            Fail(AssetBundleErrorCodes.BUNDLE_REQUEST_NULL, "Bundle: Request is null");
            return;
        }
        // Reads the request while it is still held; the finally block in execute lets go of it
        // right after.
        var code = request.currentWWW is { } www ? AssetBundleErrorCodes.Get_BUNDLE_DOWNLOAD_ERROR(www) : AssetBundleErrorCodes.BUNDLE_DOWNLOAD_UNKNOWN_ERROR;
        Fail(code, request.Error ?? "Bundle: Bundle is null");
    }

    private void Fail(int code, string reason)
    {
        errorCode = code.ToString(CultureInfo.InvariantCulture);
        State = AssetRequestStates.Failed;
        // Without a name the code and the state are still set, but the manager isn't told.
        if (bundleName != "")
            bundleManager.HandleError(bundleName, reason);
    }

    private void Explain(string text)
    {
        if (bundleManager.UseVerboseLogging)
            Log.Warning(text);
    }

    private void Release()
    {
        if (request is null)
            return;
        if (bundleManager.UseVerboseLogging)
            Log.Info($"[BundleRequest] Disposing : {request}");
        request.DecrementAndCleanup();
        // Makes a second call do nothing, so that no request is given back twice.
        request = null;
    }
}
