using System.Collections;
using System.Globalization;
using Stage;
using zyv.core.bundlemanager;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.util;

namespace zyv.core.bundles;

/// <summary>
/// Loads one asset out of the bundle that holds it. After two attempts in vain it turns to the default asset, if there is one.
/// </summary>
/// <param name="asyncGet">Without holding up the frame in which the asset is made.</param>
public sealed class AssetRequest<T>(string assetName, string defaultAsset, RequestPriority priority, bool asyncGet, AssetBundleManager bundleManager)
    : Command, IHasProgress, IAssetRequest<T> where T : LiveObject
{
    public const int numberOfRerequests = 4;

    // The last one that is still for the asset itself.
    private const int LastForItself = 1;

    /// <summary>That of the default asset, once the request has turned to it.</summary>
    public string AssetName { get; private set; } = assetName;

    /// <summary>Of the bundle.</summary>
    public uint Version { get; private set; }

    /// <summary>The bundle needed no download.</summary>
    public bool IsVersionCached { get; private set; }

    /// <summary>What went wrong last, even if a later attempt did better.</summary>
    public string Error { get; private set; } = "";

    public float Progress { get; private set; }

    public T? Asset { get; private set; }

    public AssetRequestStates State { get; private set; }

    public float GetPercent() => Progress;

    public void Cancel()
    {
        if (State == AssetRequestStates.Loading)
            State = AssetRequestStates.Interrupted;
    }

    /// <summary>Counts its asset in <see cref="AssetRefCounter"/>.</summary>
    public void Ref() => AssetRefCounter.AddReference(Asset);

    public void DeRef() => AssetRefCounter.RemoveReference(Asset);

    /// <summary>Whoever else uses the asset loses it too.</summary>
    public void Unload() => ResourceUtil.UnloadAsset(Asset.OrNone());

    protected override IEnumerator execute()
    {
        while (!bundleManager.Initialized)
            yield return null;
        if (!IsKnown(AssetName))
        {
            if (!IsKnown(defaultAsset))
            {
                State = AssetRequestStates.Failed;
                yield break;
            }
            Explain($"Using Default asset for image: {AssetName}");
            AssetName = defaultAsset;
        }
        State = AssetRequestStates.Loading;

        for (var retry = 0; ; retry++)
        {
            foreach (var wait in Load(retry == 0 ? priority : RequestPriority.High))
                yield return wait;
            if (State == AssetRequestStates.Interrupted)
                yield break;
            if (Asset.IsLive())
            {
                if (retry > 0)
                    bundleManager.HandleReattempt(AssetName, retry, "Successful");
                yield break;
            }
            if (retry == numberOfRerequests)
                break;

            if (retry == LastForItself && defaultAsset != "")
                AssetName = defaultAsset;
            Explain($"Reattempting asset request for {AssetName}, try {retry + 1}");
        }
        bundleManager.EncounteredError = true;
        bundleManager.HandleReattempt(AssetName, numberOfRerequests, "Max-Failed");
        State = AssetRequestStates.Failed;
    }

    private IEnumerator Load(RequestPriority urgency)
    {
        if (bundleManager.requestAsset(AssetName) is not { } bundle)
        {
            if (bundleManager.UseVerboseLogging)
                Log.Error($"Request is null for {AssetName}");
            yield break;
        }

        try
        {
            (Version, IsVersionCached) = (bundle.Version, bundle.IsVersionCached);
            bundleManager.Load(bundle, urgency);
            while (!bundle.Loaded && State != AssetRequestStates.Interrupted)
            {
                Progress = bundle.GetProgress();
                yield return null;
            }
            if (State == AssetRequestStates.Interrupted)
                yield break;
            if (bundle.AssetBundle is null)
            {
                Error = bundle.Error ?? Error;
                bundleManager.HandleError(AssetName, $"Asset: {bundle.Error ?? "Bundle is null"}");
                yield break;
            }

            if (!asyncGet)
            {
                Take(bundle.Get(AssetName), bundle);
                yield break;
            }
            var load = bundle.GetAsync(AssetName)!;
            yield return load;
            if (State != AssetRequestStates.Interrupted)
                Take(load.Asset, bundle);
        }
        finally
        {
            bundle.DecrementAndCleanup();
        }
    }

    private void Take(LiveObject? loaded, AssetBundleRequest bundle)
    {
        switch (loaded)
        {
            case T asset:
                (Asset, State, Progress) = (asset, AssetRequestStates.Loaded, 1);
                break;
            case null:
                Error = AssetBundleErrorCodes.BUNDLE_ASSET_MISSING_ERROR.ToString(CultureInfo.InvariantCulture);
                Log.Warning($"Could not find the asset {AssetName} in bundle {bundle.url}.");
                break;
            default:
                State = AssetRequestStates.Failed;
                Explain($"Asset {AssetName} is not of type {typeof(T).FullName}.");
                // The bundle gives the same one to all, and somebody may show it.
                if (!AssetRefCounter.ContainsKey(loaded.InstanceId))
                    ResourceUtil.UnloadAsset(loaded);
                break;
        }
    }

    private bool IsKnown(string name) => name != "" && bundleManager.DoesAssetExistInManifest(name);

    private void Explain(string text)
    {
        if (bundleManager.UseVerboseLogging)
            Log.Warning(text);
    }
}
