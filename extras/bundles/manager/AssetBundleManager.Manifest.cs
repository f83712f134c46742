using static localization.TextLocalization;

namespace zyv.core.bundles;

// What there is, for the language that the player reads.
public abstract partial class AssetBundleManager
{
    private const string TextBundles = "loc";

    /// <summary>A manifest is installed.</summary>
    public bool Initialized { get; private set; }

    public int ManifestVersion { get; private set; }

    /// <summary>It has changed since the last time.</summary>
    public bool IsNewManifest { get; private set; }

    public IReadOnlyList<string>? PreloadBundles { get; private set; }

    /// <summary>The most urgent first.</summary>
    public IReadOnlyList<string> forceLoadBundles { get; private set; } = [];

    public abstract int BundleCount { get; }

    /// <summary>For the derived class, once it has read the manifest.</summary>
    public void cacheManifest(AssetBundleManifestV3 manifest, bool isNewManifest)
    {
        (IsNewManifest, ManifestVersion) = (isNewManifest, manifest.version);
        BeginCache();
        foreach (var descriptor in manifest.bundles)
            setPathMap(descriptor);
        InstallFor(Locale.en_US, manifest);
        if (CurrentLocale != Locale.en_US)
            InstallFor(CurrentLocale, manifest);

        var textBundles = manifest.bundles.Select(descriptor => descriptor.name).Where(name => name.StartsWith(TextBundles, StringComparison.Ordinal));
        PreloadBundles = [.. manifest.preloadBundles ?? [], .. textBundles];
        forceLoadBundles = GetForceLoadBundles(manifest);
        EndCache();
        Initialized = true;
    }

    /// <summary>To be called when the player has chosen another language. Then a manifest has to be installed anew.</summary>
    public void ResetCurrentLocaleDescriptor()
    {
        Initialized = false;
        clear();
        requester.Reset();
    }

    public void ClearPreload() => PreloadBundles = null;

    public virtual IReadOnlyList<string> GetLocales(string name) => getLocales(name);

    public virtual IReadOnlyList<string> AssetsInBundle(string name) => assetsInBundle(name);

    public virtual bool DoesBundleExitsInManifest(string name) => doesBundleExitsInManifest(name);

    /// <summary>None for an unknown bundle.</summary>
    public IAssetBundle? GetDescriptorForBundle(string bundleName) => getDescriptorForBundle(bundleName);

    /// <summary>None if no bundle has such a name.</summary>
    public string? GetFullBundleName(string namePart) => getFullBundleName(namePart);

    /// <summary>What follows is a whole new set of bundles.</summary>
    protected abstract void BeginCache();

    /// <summary>The bundle is to be had in its <see cref="AssetBundleDescriptorV3.Locale"/>. A later language replaces an earlier one.</summary>
    protected abstract void setBundle(AssetBundleDescriptorV3 descriptor);

    protected abstract void EndCache();

    protected abstract void clear();

    protected abstract bool doesBundleExitsInManifest(string name);

    protected abstract IReadOnlyList<string> assetsInBundle(string name);

    protected abstract IReadOnlyList<string> getLocales(string name);

    protected abstract IAssetBundle? getDescriptorForBundle(string name);

    protected abstract string? getFullBundleName(string namePart);

    protected abstract IEnumerable<string> getAllBundleNames();

    private void InstallFor(Locale locale, AssetBundleManifestV3 manifest)
    {
        foreach (var descriptor in manifest.bundles.Where(descriptor => descriptor.HasLocale(locale)))
        {
            descriptor.Locale = locale;
            setBundle(descriptor);
        }
    }
}
