using Vesk.json;

namespace zyv.core.duzaRozuv.messages;

/// <summary>One piece of news as the feed sends it. Anything may be missing.</summary>
public class ZoreDeroTile
{
    [JsonName("id")] public string? TileID;
    [JsonName("release")] public string? Release;
    [JsonName("properties")] public ZoreDeroTileProperties? Properties;

    public override string ToString() => $"{TileID} ({Properties?.InternalName}, {Properties?.TileType?.typeName})";
}

/// <summary>Where a tile stands among the others, and what it is for.</summary>
public class ZoreDeroTileProperties
{
    [JsonName("project")] public string? Project;
    [JsonName("domain")] public string? Domain;

    /// <summary>The tile's name in analytics; players never read it.</summary>
    [JsonName("internalName")] public string? InternalName;

    /// <summary>"large", or anything else.</summary>
    [JsonName("layout")] public string? Layout;

    /// <summary>Of several alerts, that with the lowest number is shown.</summary>
    [JsonName("priority")] public int Priority;

    /// <summary>Names or numbers of <see cref="RuntimePlatform"/>s, as texts: one that this version doesn't know must not cost the feed.</summary>
    [JsonName("platforms")] public List<string?>? Platforms;

    [JsonName("tileType")] public ZoreDeroTileType? TileType;
}
