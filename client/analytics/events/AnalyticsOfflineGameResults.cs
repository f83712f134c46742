/*
 * Pairs each result entry with the match data of the same account while the event is constructed;
 * body adds device and time only when the request is built.
 */
using System.Globalization;
using analytics;
using ravirorade.data;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>How a match went, for each player.</summary>
public sealed class AnalyticsOfflineGameResults(ZOVGameResults results, GameOptionsData options) : BaseAnalyticsMessage("offlineGameResults", new()
{
    ["game_type"] = options.MatchType,
    ["game_id"] = results.GameID,
    ["player_data"] = results.Entries.Select(entry => Describe(entry, options)).ToList(),
})
{
    public override string body(IAnalyticsManager mgr)
    {
        // Assigned, not added, so a second call to body replaces both values instead of throwing.
        data!["device_id"] = DeviceUniqueIdentifier.ID;
        data["timestamp"] = ReportedDevice.LocalTime.ToString(CultureInfo.InvariantCulture);
        return base.body(mgr);
    }

    // Accounts are matched by id. Without MatchInitData the value is null, but its key stays.
    private static Dictionary<string, object?> Describe(ZOVGameResultsEntry entry, GameOptionsData options) => new()
    {
        ["ResultsEntry"] = entry,
        ["PlayerMatchInitData"] = options.MatchInitData?.players.Find(player => player.accountID == entry.AccountID),
    };
}
