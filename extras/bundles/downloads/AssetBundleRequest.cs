using Stage;
using zyv.core.util;

namespace zyv.core.bundles;

/// <summary>One version of a bundle, which all share who need it. With the last of them the bundle goes; what was loaded from it stays.</summary>
public sealed class AssetBundleRequest : RefCounted
{
    private Bundle? assetBundle;
    private bool? isVersionCached;

    /// <param name="env">Of no effect, as is <paramref name="precachedBundle"/>: addresses say it all.</param>
    public AssetBundleRequest(
        string strUrlIn, uint intVersionIn, uint crcValue, CleanupHandler handler, string? env = null, string reURL = "", bool precachedBundle = false)
        : base(handler)
    {
        SetAddress(strUrlIn);
        (Version, crc, rerequestURL) = (intVersionIn, crcValue, reURL);
    }

    public string url { get; private set; } = "";

    /// <summary>Where the bundle can also be had; may be empty. See <see cref="Clear"/>.</summary>
    public string rerequestURL { get; }

    public uint Version { get; }

    /// <inheritdoc cref="ListingPlatformVersioning.CRC"/>
    public uint crc { get; }

    /// <summary>It has been tried, perhaps in vain: see <see cref="AssetBundle"/>.</summary>
    public bool Loaded { get; private set; }

    public bool Loading { get; private set; }

    public string? Error { get; set; }

    public BundleDownload? currentWWW { get; internal set; }

    public Bundle? AssetBundle
    {
        get => assetBundle;
        set => (assetBundle, Loaded, Loading) = (value, true, false);
    }

    /// <summary>As it was when first asked.</summary>
    public bool IsVersionCached => isVersionCached ??= CachedBundles.Hold(url, Version);

    /// <summary>To be stepped by the caller.</summary>
    public BundleDownload GetWWW()
    {
        Loading = true;
        return currentWWW = new BundleDownload(url, Version, crc);
    }

    /// <summary>Makes it as new, so that it can be loaded again.</summary>
    public void Reset()
    {
        currentWWW?.Dispose();
        (assetBundle, currentWWW, isVersionCached, Loading, Loaded) = (null, null, null, false, false);
    }

    /// <summary>Turns to the other address, if there is one.</summary>
    public void Clear()
    {
        if (rerequestURL == "")
            return;
        SetAddress(rerequestURL);
        Loading = true;
    }

    /// <summary>An asset of the bundle; none without a bundle. While a picture is decoded, the frame stands.</summary>
    /// <param name="asset">May begin with a folder, which doesn't count.</param>
    public LiveObject? Get(string asset) => assetBundle?.Load(WithoutFolder(asset));

    /// <summary>The same, without holding up the frame.</summary>
    /// <inheritdoc cref="Get"/>
    public AssetLoad<LiveObject>? GetAsync(string asset) => assetBundle?.LoadInBackground(WithoutFolder(asset));

    public void logAssetNames()
    {
        foreach (var name in assetBundle?.FileNames ?? [])
            Log.Info(name);
    }

    public float GetProgress() => Loaded ? 1 : currentWWW?.DownloadProgress ?? 0;

    public override string ToString() =>
        $"[AssetBundleRequest url: {url}, version: {Version}, loaded: {Loaded}, loading: {Loading}, refCount: {refCount}]";

    /// <summary>Lets go of the bundle, but not of what was loaded from it.</summary>
    internal void UnloadBundle() => assetBundle = null;

    private static string WithoutFolder(string asset) => asset.IndexOf('/') is var end and > 0 ? asset[(end + 1)..] : asset;

    private void SetAddress(string address) => (url, id) = (address, address[(address.LastIndexOf('/') + 1)..]);
}
