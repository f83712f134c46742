/*
 * Gathers the facts about one news tile when the event is constructed, so they describe that
 * moment; only deviceId waits until the inherited body runs. The event name is motdTile whatever
 * happened, and eventType in the data tells showing from clicking.
 */
using localization;
using marro;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>A piece of news was shown, or the player has done something with it.</summary>
public sealed class AnalyticsMOTDTile : ClientAnalyticsMessage
{
    public const string Shown = "MOTDTileShown";
    public const string Clicked = "MOTDTileClicked";
    public const string LinkClicked = "MOTDTileLinkClicked";

    /// <param name="eventType">One of the constants here.</param>
    /// <param name="displayPosition">Where it stood among the others.</param>
    public AnalyticsMOTDTile(
        string eventType, string? tileID, string? tileTitle, string? linkUrl, string? tileType, string? tileState, int displayPosition, string gameName)
        : base("motdTile", [])
    {
        data!.Add("deviceGeneration", ReportedDevice.Generation);
        data.Add("qualitySetting", ReportedDevice.Quality);
        data.Add("clientPlatform", ZYVApplication.platform.ToString());
        // Brings four keys of its own, with density and diagonal at -1 off mobile platforms. Add
        // throws on a key that is there already, so keys added here must differ from those.
        ReportedDevice.AddScreen(data);
        data.Add("gameName", gameName);
        data.Add("eventType", eventType);
        data.Add("language", TextLocalization.CurrentLocale.ToString());
        data.Add("clientVersion", ClientVersion.Version);
        AddIfKnown("tileID", tileID);
        AddIfKnown("tileTitle", tileTitle);
        AddIfKnown("linkUrl", linkUrl);
        AddIfKnown("tileType", tileType);
        AddIfKnown("tileState", tileState);
        data.Add("displayPosition", displayPosition);
    }

    /// <summary>
    /// Null leaves the key out altogether, while an empty text is still sent.
    /// </summary>
    private void AddIfKnown(string key, string? value)
    {
        if (value is not null)
            data!.Add(key, value);
    }
}
