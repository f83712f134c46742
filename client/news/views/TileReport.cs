using analytics;
using vorn.analytics.messages;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv;

/// <summary>Tells the makers that a piece of news was shown, or what the player did with it.</summary>
internal static class TileReport
{
    /// <summary>What the older screens call the game.</summary>
    public const string OlderGame = "xlb";

    /// <param name="eventType">One of the constants of <see cref="AnalyticsMOTDTile"/>.</param>
    public static void Log(string eventType, DataComposition tile, string game)
    {
        var facts = tile.TryGetOne<ZoreDeroTileBaseData>();
        Log(eventType, facts, tile.TryGetOne<ZoreDeroTileNewsSubpageData>()?.urlLink, tile.TryGetOne<ZoreDeroTypeData>()?.ZoreDeroType, game);
    }

    public static void Log(string eventType, ZoreDeroTileBaseData? tile, string? link, string? type, string game) =>
        AnalyticsSingleton.getManager().logAnalyticsMessage(
            new AnalyticsMOTDTile(eventType, tile?.ID, tile?.InternalName, link, type, tileState: null, displayPosition: 0, game));
}
