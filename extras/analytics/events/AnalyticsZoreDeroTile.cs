using marro;

namespace zyv.core.duzaRozuv.messages;

/// <summary>The player has done something with a tile of the news.</summary>
/// <param name="eventType">Such as "ZoreDeroTileClicked".</param>
/// <param name="displayType">What the tile was shown as.</param>
/// <param name="tilePosition">Where it stood among the others.</param>
public sealed class AnalyticsZoreDeroTile(string? eventType, string? displayType, string? tileID, string? tileName, int tilePriority, int tilePosition)
    : ClientAnalyticsMessage("zoreDeroTile", new()
    {
        ["eventType"] = eventType,
        ["displayType"] = displayType,
        ["tileID"] = tileID,
        ["tileName"] = tileName,
        ["tilePriority"] = tilePriority,
        ["tilePosition"] = tilePosition,
    });
