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
public sealed class BroadcastContentProvider : Component, IOnCreated, IOnStarted, IOnDestroyed
{
    // With the frame in which the limit is noticed, the start loses no more than two seconds.
    private const double MostSecondsForTexts = 1.9;

    // The one platform that bundles are published for: they hold only data, which suits all.
    private const string PlatformFolder = "android";

    private PublishedBundle? assets;
    private PublishedBundle? localization;
    private Bundle? shippedLocalization;
    private BundleManifest? manifest;
    private bool initializedAssets;
    private bool initializedLoc;
    private bool needLocFromAssets;
    private double startGoesOnAt;

    /// <summary>Whether there is a content server to ask. Without one, nobody needs this.</summary>
    public static bool IsConfigured => !ServerAddress.IsPlaceholder(Prefs.BroadcastingVersionURL);

    public bool InitializedAssets => initializedAssets;

    public bool InitializedLoc => initializedLoc || (needLocFromAssets && initializedAssets);

    public string? AssetsVersion => assets?.Version?.ToString();

    /// <summary>Only once it is settled: a newer version takes along whatever was loaded from the one before.</summary>
    public Bundle? BroadcastedAssets => initializedAssets ? assets?.Bundle : null;

    /// <summary>Holds a file of texts for each language, named and written like those that come with the game.</summary>
    public Bundle? BroadcastedLoc => needLocFromAssets ? assets?.Bundle : localization?.Bundle ?? shippedLocalization;

    public void OnCreated() => startGoesOnAt = Clock.ExactUnscaledTime + MostSecondsForTexts;

    public void OnStarted()
    {
        shippedLocalization = Bundle.ReadFile(Path.Combine(ZYVApplication.streamingAssetsPath, "Localization", PlatformFolder, "localization"));
        var (versionUrl, assetUrl, localizationUrl) =
            (AddressIn(Prefs.BroadcastingVersionURL), AddressIn(Prefs.BroadcastingAssetURL), AddressIn(Prefs.BroadcastingLocalizationURL));
        if (versionUrl == "")
        {
            initializedAssets = initializedLoc = true;
            return;
        }

        var cache = new BundleCache(Path.Combine(ZYVApplication.temporaryCachePath, "bundles"));
        // One address for both is one bundle for both.
        needLocFromAssets = localizationUrl == "" || localizationUrl == assetUrl;
        assets = assetUrl == "" ? null : new PublishedBundle(assetUrl, cache);
        localization = needLocFromAssets ? null : new PublishedBundle(localizationUrl, cache);

        var reading = StartRoutine(ReadManifest(versionUrl));
        StartRoutine(SettleAssets(reading));
        StartRoutine(SettleLocalization(reading));
    }

    public void OnDestroyed() => assets?.Bundle?.Unload();

    /// <summary>Until the texts are settled, but never so long that the player waits for a slow server.</summary>
    public IEnumerator WaitForLoc()
    {
        while (!InitializedLoc && !Clock.HasReached(startGoesOnAt, Clock.ExactUnscaledTime))
            yield return null;
    }

    private static string AddressIn(string setting) => setting.Replace("{0}", PlatformFolder);

    private IEnumerator ReadManifest(string url)
    {
        var request = PublishedBundle.Request(url);
        yield return request;
        manifest = request.Status().Succeeded ? BundleManifest.Read(request.Response.Text!) : null;
    }

    private IEnumerator SettleAssets(Routine manifestReading)
    {
        if (assets is not null)
            yield return Settle(assets, manifestReading);
        initializedAssets = true;
    }

    private IEnumerator SettleLocalization(Routine manifestReading)
    {
        if (localization is null)
            yield break;
        yield return Settle(localization, manifestReading);
        if (BroadcastedLoc is null)
            needLocFromAssets = true;
        else
            initializedLoc = true;
    }

    private IEnumerator Settle(PublishedBundle bundle, Routine manifestReading)
    {
        yield return bundle.TakeFromCache();
        yield return manifestReading;
        if (manifest is not null)
            yield return bundle.Update(manifest);
    }
}
