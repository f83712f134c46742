/*
 * Fills a catalogue from the manifest and answers the lookups of the base class out of it; the
 * requester shares that catalogue to turn names into addresses. Install runs as a routine: it
 * reads the manifest kept on disk, asks the server for a newer one, installs whichever can be had,
 * and tries again after a pause until the manager is initialized. A new manifest is kept for the
 * next run once it is installed.
 */
using System.Collections;
using System.Globalization;
using Stage;
using zyv.core.bundlemanager;

namespace zyv.core.bundles;

/// <summary>
/// The bundles of a content server, whose manifest is a JSON file. Without the server, those that are in the cache can still be had.
/// </summary>
public sealed class ContentServerBundleManager : AssetBundleManager
{
    private const float SecondsBetweenAttempts = 30;

    private readonly BundleCatalogue catalogue = new();
    private readonly ContentServerRequester requests;
    private Routine? installing;

    public ContentServerBundleManager() => requests = new ContentServerRequester(catalogue, this);

    public override int BundleCount => catalogue.Names.Count;

    protected override IAssetManagerRequester requester => requests;

    protected override void init() => InstallManifest();

    protected override void BeginCache() => catalogue.Clear();

    protected override void setBundle(AssetBundleDescriptorV3 descriptor) => catalogue.Add(descriptor);

    protected override void EndCache()
    {
    }

    protected override void clear()
    {
        catalogue.Clear();
        // Without a configuration there is no server to ask, so the catalogue is only emptied.
        if (Configuration is not null)
            InstallManifest();
    }

    protected override bool doesBundleExitsInManifest(string name) => catalogue.Find(name) is not null;

    protected override IReadOnlyList<string> assetsInBundle(string name) => [.. catalogue.Find(name)?.Bundle.assets.Select(asset => asset.name) ?? []];

    protected override IReadOnlyList<string> getLocales(string name) => catalogue.Find(name)?.Bundle.GetLocales() ?? [];

    protected override IAssetBundle? getDescriptorForBundle(string name) => catalogue.Find(name)?.Bundle;

    /// <summary>
    /// Case matters, and if several names contain the part, whichever the dictionary lists first is
    /// taken.
    /// </summary>
    protected override string? getFullBundleName(string namePart) => catalogue.Names.FirstOrDefault(name => name.Contains(namePart, StringComparison.Ordinal));

    /// <summary>
    /// A copy, since a bundle added while a caller goes through the live keys would make the
    /// enumeration throw.
    /// </summary>
    protected override IEnumerable<string> getAllBundleNames() => [.. catalogue.Names];

    private void InstallManifest()
    {
        // Stops an installation under way, so that two never fill the catalogue side by side.
        installing?.Stop();
        installing = StartRoutine(Install());
    }

    private IEnumerator Install()
    {
        // Whoever has just cleared the old one may have more to clear.
        yield return null;

        var url = $"{requests.Folder}/manifest.json";
        var file = new KeptManifest(url);
        AssetBundleManifestV3? kept = null;
        yield return new BackgroundWork(() => kept = file.Read());
        while (!Initialized)
        {
            var fetch = new FetchManifest(VersionURL, url, kept?.version);
            yield return fetch;
            // Reported even if the kept manifest can then take its place.
            if (fetch.Status() is { Failed: true, Code: var code })
                Report(code);

            // If the kept version is 7 and the server also says 7, the fetch succeeds without a
            // manifest, and the kept one is installed below. A fetched one is written to disk only
            // after it could be installed, so a broken one doesn't replace the last good one.
            if (TryInstall(fetch.Manifest, isNew: true))
                yield return new BackgroundWork(() => Keep(fetch, file, kept));
            else if (!TryInstall(kept, isNew: false))
                yield return Wait.Seconds(SecondsBetweenAttempts);
        }
    }

    private bool TryInstall(AssetBundleManifestV3? manifest, bool isNew)
    {
        try
        {
            // Null is no error: it gives false, and the caller goes on to the next choice.
            if (manifest is not null)
                cacheManifest(manifest, isNew);
            return manifest is not null;
        }
        catch (Exception exception)
        {
            // It comes from outside: a bundle without a name or twice in one language must not end all others.
            Log.Exception(exception, this);
            Report(AssetBundleErrorCodes.CANT_PARSE_MANIFEST);
            return false;
        }
    }

    private void Report(int code) => HandleError("manifest", code.ToString(CultureInfo.InvariantCulture));

    /// <summary>Bundles that are published no more leave the cache.</summary>
    private void Keep(FetchManifest fetched, KeptManifest file, AssetBundleManifestV3? earlier)
    {
        file.Replace(fetched.Text);
        // With versioned names, a bundle that goes from version 3 to 4 changes its address from ?3
        // to ?4, and the old copy is removed. Without them the address stays the same, and so does
        // the copy. If there was no earlier manifest, nothing is removed.
        foreach (var address in AddressesIn(earlier).Except(AddressesIn(fetched.Manifest)))
            CachedBundles.Cache.Remove(address);
    }

    /// <summary>
    /// Takes in all languages listed, not just the installed one, so copies in another language
    /// stay while they are published. The addresses must be built as the requester builds them, or
    /// they wouldn't match those in the cache.
    /// </summary>
    private IEnumerable<string> AddressesIn(AssetBundleManifestV3? manifest) =>
        from bundle in manifest?.bundles ?? []
        from listing in bundle.versionings
        select requests.AddressOf(PathOf(listing.locale, bundle.name), listing.version);
}
