using Utils;
using Vesk.json;
using static localization.TextLocalization;

namespace zyv.core.bundles;

/// <summary>A copy of a bundle, in one language, that comes with the program.</summary>
public sealed class PrecachedPlatformVersioning
{
    /// <inheritdoc cref="ListingPlatformVersioning.locale"/>
    [JsonName("alt_locale")] public string? alt_locale;

    [JsonName("alt_platform")] public string? alt_platform;
    [JsonName("alt_version")] public int alt_version;

    private Locale? parsed;

    public Locale Alt_Locale => parsed ??= EnumUtil.Parse<Locale>(alt_locale);
}
