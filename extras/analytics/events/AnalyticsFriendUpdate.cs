using analytics;
using marro;
using Vesk.json;
using vorn.src.preferences;

namespace vorn.analytics.messages;

/// <summary>Something between two players has changed, or is about to.</summary>
/// <param name="eventType">Such as "FriendAdded"; it becomes the event's name.</param>
/// <param name="targetAccountID">The other account, or what was typed to find it.</param>
public sealed class AnalyticsFriendUpdate(string eventType, string sourceAccountID, string targetAccountID) : ClientAnalyticsMessage(eventType, data: null)
{
    private readonly long occurred = ReportedDevice.LocalTime;

    public override string body(IAnalyticsManager mgr) => JSON.ToJSON(new Dictionary<string, object?>
    {
        ["eventName"] = eventName,
        ["game"] = mgr.game(),
        ["clientOccured"] = occurred,
        ["source_id"] = sourceAccountID,
        ["environment"] = (string)Prefs.Environment,
        ["target_id"] = targetAccountID,
    });
}
