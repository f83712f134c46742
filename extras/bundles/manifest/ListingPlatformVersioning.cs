using Utils;
using Vesk.json;
using static localization.TextLocalization;

namespace zyv.core.bundles;

/// <summary>A bundle in one language, as the content server has it.</summary>
public sealed class ListingPlatformVersioning
{
    [JsonName("platform")] public string? platform;

    /// <summary>The name of a <see cref="Locale"/>.</summary>
    [JsonName("locale")] public string? locale;

    [JsonName("version")] public int version;

    /// <summary>Of the copy that comes with the program; -1 without one.</summary>
    [JsonName("alt_version")] public int alt_version = -1;

    /// <summary>The CRC-32 of the whole file. With 0 it isn't checked.</summary>
    [JsonName("CRC")] public uint CRC;

    private Locale? parsed;

    public Locale Locale => parsed ??= EnumUtil.Parse<Locale>(locale);

    public override string ToString() => $"platform {platform}, locale{locale}, version {version}, alt_version {alt_version}";
}
