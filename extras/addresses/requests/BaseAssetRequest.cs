using System.Collections;
using Stage;
using zyv.core.bundlemanager;
using zyv.core.bundles;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.loader.addresses;

namespace zyv.core.loader.loaders;

/// <summary>
/// Loads what is at an address, and takes from it what was asked for. It is done in its first step. When it has succeeded, its
/// handle belongs to whoever ran it; otherwise it keeps none.
/// </summary>
public abstract class BaseAssetRequest<TLoaded, TAsset>(AssetName assetName) : Command, IHasProgress, IAssetRequest<TAsset>
    where TLoaded : class where TAsset : class
{
    public AssetRequestStates State { get; private set; }

    public TAsset? Asset { get; private set; }

    public AddressHandle<TLoaded>? LoadOp { get; private set; }

    /// <summary>Why it failed, as one of the <see cref="AssetBundleErrorCodes"/>.</summary>
    public ErrorInfo Status { get; private set; }

    public float Progress { get; private set; }

    public AssetName LoadedAssetName { get; private set; }

    /// <summary>From within the load, such as by a template that is being made.</summary>
    public void Cancel()
    {
        if (State == AssetRequestStates.Loading)
            State = AssetRequestStates.Interrupted;
    }

    public float GetPercent() => Progress;

    /// <summary>Whether it is what was asked for.</summary>
    public bool AssignAsset(LiveObject? asset)
    {
        Asset = asset.OrNone() as TAsset;
        State = Asset is null ? AssetRequestStates.Failed : AssetRequestStates.Loaded;
        if (Asset is not null)
            LoadedAssetName = assetName;
        return Asset is not null;
    }

    protected override IEnumerator execute()
    {
        State = AssetRequestStates.Loading;
        try
        {
            Load();
        }
        finally
        {
            if (State == AssetRequestStates.Loading)
                State = AssetRequestStates.Failed;
            if (State != AssetRequestStates.Loaded)
                LoadOp?.Release();
        }
        yield break;
    }

    /// <summary>None when it isn't in there.</summary>
    protected abstract LiveObject? Pick(TLoaded loaded, string? name);

    private void Load()
    {
        LoadOp = Addresses.Load<TLoaded>(assetName.RequestName);
        if (State == AssetRequestStates.Interrupted)
            return;

        if (LoadOp.Result is not { } loaded)
        {
            Status = LoadOp.Failed ? AssetBundleErrorCodes.BUNDLE_ASSET_MISSING_ERROR : AssetBundleErrorCodes.ASSET_REQUEST_BUNDLE_NULL;
        }
        else if (AssignAsset(Pick(loaded, assetName.Name)))
        {
            Progress = 1;
        }
        else
        {
            Status = AssetBundleErrorCodes.BUNDLE_ASSET_MISSING_ERROR;
            Log.Warning($"Could not find the asset {assetName.RequestName}.");
        }
    }
}
