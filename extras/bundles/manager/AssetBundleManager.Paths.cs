using Stage;
using static localization.TextLocalization;

namespace zyv.core.bundles;

// Where files lie, and which come first.
public abstract partial class AssetBundleManager
{
    private const string Ending = ".tamsa3d";

    private static string ShippedFolder => ZYVApplication.platform == RuntimePlatform.Android
        ? $"jar:file://{ZYVApplication.dataPath}!/assets"
        : $"file://{ZYVApplication.streamingAssetsPath}";

    /// <summary>
    /// Finds the bundle's file for the language that the player reads, or else the English one: on the content server, and among
    /// those that came with the program.
    /// </summary>
    public static void setPathMap(AssetBundleDescriptorV3 descriptor)
    {
        var name = descriptor.name;
        (descriptor.pathMap, descriptor.alt_pathMap) = ("", "");
        // The manifest comes from outside, and the name becomes part of a path on this device.
        if (name.Split('/', '\\').Contains(".."))
        {
            Log.Warning($"The bundle \"{name}\" is left out, since its file would lie outside of the folder for bundles.");
            return;
        }

        var listing = descriptor.versionings.LastOrDefault(static listing => listing.Locale == CurrentLocale);
        descriptor.pathMap = PathOf(listing?.locale ?? nameof(Locale.en_US), name);
        if ((ShippedFor(CurrentLocale) ?? ShippedFor(Locale.en_US)) is { alt_locale: var locale, alt_version: var version })
            descriptor.alt_pathMap = $"{ShippedFolder}/{locale}/{locale}_{name}_{version}{Ending}";

        PrecachedPlatformVersioning? ShippedFor(Locale locale) => descriptor.precached?.LastOrDefault(copy => copy.Alt_Locale == locale);
    }

    /// <summary>The names of those that have to be loaded, the most urgent first.</summary>
    public static IReadOnlyList<string> GetForceLoadBundles(AssetBundleManifestV3 manifest)
    {
        var urgent = manifest.bundles.Where(static descriptor => descriptor.timesensitive > 0).Select(static descriptor => (descriptor.name, descriptor.timesensitive));
        var forced = manifest.forceloadBundles.Select(static name => (name, timesensitive: 1L));
        return [.. urgent.Concat(forced).OrderByDescending(static bundle => bundle.timesensitive).Select(static bundle => bundle.name)];
    }

    /// <summary>On the content server.</summary>
    private protected static string PathOf(string? locale, string bundle) => $"{locale}/{bundle}{Ending}";
}
