using Vesk.json;
using static localization.TextLocalization;

namespace zyv.core.bundles;

/// <summary>What the manifest says of one bundle, and where its file lies for the language in which it is installed.</summary>
public sealed class AssetBundleDescriptorV3 : IAssetBundle
{
    [JsonName("name")] public string name = "";
    [JsonName("assets")] public Asset[] assets = [];

    /// <summary>The copies that come with the program.</summary>
    [JsonName("precached")] public PrecachedPlatformVersioning[]? precached;

    /// <summary>Above 0 it is loaded without being asked for, and the larger ones first.</summary>
    [JsonName("timesensitive")] public long timesensitive;

    /// <summary>On the content server.</summary>
    public string pathMap = "";

    /// <summary>The address of the copy that comes with the program; empty without one.</summary>
    public string alt_pathMap = "";

    /// <summary>In which it is installed.</summary>
    public Locale Locale;

    [JsonName("versionings")] public ListingPlatformVersioning[] versionings { get; set; } = [];

    public string Name => name;

    public bool HasLocale(Locale locale) => versionings.Any(listing => listing.Locale == locale);

    public ListingPlatformVersioning GetListingPlatformVersioning(Locale locale) => versionings.Single(listing => listing.Locale == locale);

    /// <summary>None without a copy in that language.</summary>
    public PrecachedPlatformVersioning? GetPrecachedPlatformVersioning(Locale locale) => precached?.SingleOrDefault(copy => copy.Alt_Locale == locale);

    /// <summary>-1 without a copy in that language.</summary>
    public int GetAltVersionForLocale(Locale locale) => precached?.FirstOrDefault(copy => copy.Alt_Locale == locale)?.alt_version ?? -1;

    public List<string> GetLocales() => [.. versionings.Select(listing => listing.locale!)];
}
