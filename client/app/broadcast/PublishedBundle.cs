using System.Collections;
using Stage;
using zyv.core.networking.commands;

namespace marro;

/// <summary>
/// One bundle on the content server. The version that was cached last serves until a newer one is here, and also when none can be had.
/// </summary>
internal sealed class PublishedBundle(string url, BundleCache cache)
{
    // However long a large file takes: it is given up only when nothing more comes.
    private const int LongestSilence = 30;

    /// <summary>In the manifest.</summary>
    private readonly string name = Path.GetFileNameWithoutExtension(url.Split('?', '#')[0]);
    private CachedBundle? inUse;

    public Bundle? Bundle => inUse?.Bundle;

    public BundleHash? Version => inUse?.Version;

    public static ZyvWebRequestCommand Request(string url) =>
        new(url, timeout: 0, requestInitializer: static web => web.LongestSilence = LongestSilence) { LogsErrors = false };

    public IEnumerator TakeFromCache()
    {
        yield return new BackgroundWork(() => inUse = cache.Find(url));
    }

    /// <summary>Downloads it if the version is new. Whatever goes wrong, the bundle in use stays.</summary>
    public IEnumerator Update(BundleManifest manifest)
    {
        if (manifest.HashOf(name) is not { } version)
        {
            cache.Remove(url);
            Use(null);
            yield break;
        }
        if (version == Version)
            yield break;

        var download = Request(url);
        yield return download;
        if (!download.Status().Succeeded)
            yield break;

        CachedBundle? arrived = null;
        yield return new BackgroundWork(() => arrived = cache.Store(url, version, download.Response.Data!));
        if (arrived is not null)
            Use(arrived);
    }

    private void Use(CachedBundle? other)
    {
        Bundle?.Unload();
        inUse = other;
    }
}
