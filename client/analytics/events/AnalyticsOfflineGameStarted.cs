/*
 * Takes type, id and players from the match at construction, while body adds the device and the
 * time at which the request is built.
 */
using analytics;
using Vesk;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>A match begins, or goes on, on this device alone.</summary>
public sealed class AnalyticsOfflineGameStarted(MatchInitData match) : BaseAnalyticsMessage("offlineGameStarted", new()
{
    ["game_type"] = match.gameType,
    ["game_id"] = match.gameID,
    ["player_data"] = match.players,
})
{
    public override string body(IAnalyticsManager mgr)
    {
        data!["device_id"] = DeviceUniqueIdentifier.ID;
        // A number here, whereas AnalyticsOfflineGameResults sends its timestamp as text.
        data["timestamp"] = ReportedDevice.LocalTime;
        return base.body(mgr);
    }
}
