using Stage;

namespace zyv.core.bundles;

/// <summary>Where the rest of the game asks for bundles and for what is in them.</summary>
public sealed class AssetManager : Component, IOnCreated
{
    [Authored]
    public AssetBundleManager? bundleManager;

    /// <summary>To be put behind an address, so that no cache on the way gives an old answer. The same for the whole run.</summary>
    public string antiCacheMechanism { get; private set; } = "";

    public bool Initialized => Bundles.Initialized;

    public bool UseVerboseLogging => Bundles.UseVerboseLogging;

    private AssetBundleManager Bundles => bundleManager.OrNone() ?? throw new InvalidOperationException("Asset bundle manager required.");

    public static AssetManager Find() => Finder.FindOrThrow<AssetManager>();

    public void OnCreated()
    {
        Directory.CreateDirectory(ZYVApplication.temporaryCachePath);
        _ = Bundles;
        antiCacheMechanism = $"?{Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds()}";
    }

    /// <inheritdoc cref="AssetBundleManager.InitConfig"/>
    public void InitConfig(IAssetBundleConfig config) => Bundles.InitConfig(config);

    /// <summary>Begins to load an asset. None without any name.</summary>
    /// <param name="defaultAsset">In its place, if it can't be had.</param>
    /// <param name="asyncGet">Without holding up the frame in which the asset is made.</param>
    public AssetRequest<T>? Get<T>(string assetName, RequestPriority priority, string defaultAsset = "", bool asyncGet = false) where T : LiveObject
    {
        if (assetName == "" && defaultAsset == "")
        {
            Explain("Asset for has gone out of scope.");
            return null;
        }
        Explain($"Asset for {assetName} starting");
        var request = new AssetRequest<T>(assetName, defaultAsset, priority, asyncGet, Bundles);
        StartRoutine(request);
        return request;
    }

    /// <summary>Begins to load a bundle into the cache.</summary>
    public BundleRequest Get(string bundleName, RequestPriority priority)
    {
        var request = new BundleRequest(bundleName, priority, Bundles);
        StartRoutine(request);
        return request;
    }

    private void Explain(string text)
    {
        if (UseVerboseLogging)
            Log.Warning(text);
    }
}
