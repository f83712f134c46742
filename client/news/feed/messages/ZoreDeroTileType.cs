using localization;
using Vesk.json;
using zyv.core.trellServer;

namespace zyv.core.duzaRozuv.messages;

/// <summary>What a tile shows, and the page that opens from it.</summary>
public class ZoreDeroTileType
{
    /// <summary>"alert", "news", "shop" or "event", in any case.</summary>
    [JsonName("typeName")] public string? typeName;
    [JsonName("endTime")] public TrellTime EndTime;

    [JsonName("mainTitle")] public TextBundle? MainTitle;
    [JsonName("mainDescription")] public TextBundle? MainDescription;

    // The token of a picture names one of the game's own; its text names one to be downloaded.
    [JsonName("mainImageVertical")] public TextBundle? MainImageVertical;
    [JsonName("mainImageHorizontal")] public TextBundle? MainImageHorizontal;
    [JsonName("mainImageRectangle")] public TextBundle? MainImageRectangle;

    [JsonName("subPageTitle")] public TextBundle? SubPageTitle;
    [JsonName("subPageDescription")] public TextBundle? SubPageDescription;
    [JsonName("subPageImage")] public TextBundle? SubPageImage;
    [JsonName("urlButtonLink")] public string? URLButtonLink;
    [JsonName("sceneLink")] public string? SceneLink;

    /// <summary>An alert's template and picture. Alone among these names it begins with a capital letter.</summary>
    [JsonName("PrefabName")] public string? PrefabName;
    [JsonName("subPageTemplate")] public string? SubPageTemplate;

    /// <summary>When an offer of the shop ends.</summary>
    [JsonName("timeToLive")] public TrellTime TimeToLive;
    [JsonName("predicates")] public ZoreDeroTilePredicate? Predicate;
}

/// <summary>To whom an offer of the shop is made.</summary>
public class ZoreDeroTilePredicate
{
    [JsonName("hint")] public string? Hint;
    [JsonName("productId")] public string? ProductId;
    [JsonName("productIds")] public List<string>? ProductIds;
}
