using localization;
using Vesk.json;
using Vesk.json.events;

namespace zyv.core;

/// <summary>Asks the server for the texts that are new or other than ours.</summary>
public class GetAllLocalizationReleases : NetworkMessageEvent
{
    [JsonName("locale")] public string? Locale;
    [JsonName("keyedChecksums")] public Dictionary<string, string>? KeyedChecksums;
}

/// <summary>The server's answer; without releases everything here is up to date.</summary>
public class AllLocalizationReleases : NetworkMessageEvent
{
    [JsonName("locale")] public string? Locale;
    [JsonName("releases")] public Dictionary<string, LocalizationRelease>? Releases;
    [JsonName("version")] public string? Version;
}

/// <summary>Texts that were published together.</summary>
public class LocalizationRelease
{
    [JsonName("md5")] public string? Md5;
    [JsonName("localizationList")] public List<Localization>? LocalizationList;
}
