using Vesk.json;

namespace vorn.src.menus;

/// <summary>The makers' other games, as their content server tells them.</summary>
public sealed class Catalog
{
    [JsonName("catalog")] public CatalogEntry[]? catalog;
}

public sealed class CatalogEntry
{
    /// <summary>By which this game itself is listed.</summary>
    public const string OwnKey = "marro";

    [JsonName("key")] public string? key;

    /// <summary>Another one than the player has seen makes the entry an updated one.</summary>
    [JsonName("version")] public string? version;

    [JsonName("displayName")] public string? displayName;
    [JsonName("requiresLogin")] public bool requiresLogin;
    [JsonName("displayText")] public string? displayText;

    /// <summary>Below the catalog's folder.</summary>
    [JsonName("imageURL")] public string? imageURL;

    [JsonName("iOSLinkURL")] public string? iOSLinkURL;
    [JsonName("androidLinkURL")] public string? androidLinkURL;

    /// <summary>How the list of what the player has seen names it.</summary>
    internal string Title => $"{key}:{version}";
}
