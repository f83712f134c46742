using System.Collections;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.networking;

namespace marro;

/// <summary>
/// Brings what is published between two releases: corrected texts, and panels and pictures for the news. Once in each run it asks
/// the content server which bundles are current, and downloads those that it doesn't have.
/// </summary>
/// <remarks>Wait for the flag of a bundle, then take it. There may be none.</remarks>
public sealed class BroadcastContentProvider : Component, IOnCreated, IOnStartedRoutine, IOnDestroyed
{
    // With the frame in which the limit is noticed, the start loses no more than two seconds.
    private const double MostSecondsForTexts = 1.9;

    // The one platform that bundles are published for: they hold only data, which suits all.
    private const string PlatformFolder = "android";

    private PublishedBundle? assets;
    private PublishedBundle? localization;
    private Bundle? shippedLocalization;
    private bool initializedAssets;
    private bool initializedLoc;
    private bool needLocFromAssets;
    private double startGoesOnAt;

    /// <summary>Whether there is a content server to ask. Without one, nobody needs this.</summary>
    public static bool IsConfigured => (string)Prefs.BroadcastingVersionURL is { Length: > 0 } url && !ServerAddress.IsPlaceholder(url);

    public bool InitializedAssets => initializedAssets;

    public bool InitializedLoc => initializedLoc || (needLocFromAssets && initializedAssets);

    public string? AssetsVersion => assets?.Version?.ToString();

    public Bundle? BroadcastedAssets => assets?.Bundle;

    /// <summary>Holds a file of texts for each language, named and written like those that come with the game.</summary>
    public Bundle? BroadcastedLoc => needLocFromAssets ? BroadcastedAssets : localization?.Bundle ?? shippedLocalization;

    public void OnCreated() => startGoesOnAt = Clock.ExactUnscaledTime + MostSecondsForTexts;

    public IEnumerator OnStarted()
    {
        shippedLocalization = ReadShipped();
        var (versionUrl, assetUrl, localizationUrl) =
            (AddressIn(Prefs.BroadcastingVersionURL), AddressIn(Prefs.BroadcastingAssetURL), AddressIn(Prefs.BroadcastingLocalizationURL));
        if (versionUrl == "")
        {
            initializedAssets = initializedLoc = true;
            yield break;
        }

        var cache = new BundleCache(Path.Combine(ZYVApplication.temporaryCachePath, "bundles"));
        if (assetUrl != "")
            yield return (assets = new PublishedBundle(assetUrl, cache)).TakeFromCache();
        // One address for both is one bundle for both.
        needLocFromAssets = localizationUrl == "" || localizationUrl == assetUrl;
        if (!needLocFromAssets)
            yield return (localization = new PublishedBundle(localizationUrl, cache)).TakeFromCache();

        var request = PublishedBundle.Request(versionUrl);
        yield return request;
        var manifest = request.Status().Succeeded ? BundleManifest.Read(request.Response.Text!) : null;
        StartRoutine(SettleAssets(manifest));
        StartRoutine(SettleLocalization(manifest));
    }

    public void OnDestroyed() => BroadcastedAssets?.Unload();

    /// <summary>Until the texts are settled, but never so long that the player waits for a slow server.</summary>
    public IEnumerator WaitForLoc()
    {
        while (!InitializedLoc && !Clock.HasReached(startGoesOnAt, Clock.ExactUnscaledTime))
            yield return null;
    }

    private static string AddressIn(string setting) => setting.Replace("{0}", PlatformFolder);

    private static Bundle? ReadShipped()
    {
        var file = Path.Combine(ZYVApplication.streamingAssetsPath, "Localization", PlatformFolder, "localization");
        return File.Exists(file) ? Bundle.Read(File.ReadAllBytes(file)) : null;
    }

    private IEnumerator SettleAssets(BundleManifest? manifest)
    {
        if (assets is not null && manifest is not null)
            yield return assets.Update(manifest);
        initializedAssets = true;
    }

    private IEnumerator SettleLocalization(BundleManifest? manifest)
    {
        if (localization is null)
            yield break;
        if (manifest is not null)
            yield return localization.Update(manifest);
        if (BroadcastedLoc is null)
            needLocFromAssets = true;
        else
            initializedLoc = true;
    }
}
