using analytics;
using Networking.game;
using Stage;
using Vesk.utils.ids;
using vorn.src.preferences;

namespace ravirorade.menus;

/// <summary>Reports what happens to the lobby's games, so that somebody can see how long players wait there.</summary>
internal static class LobbyActivity
{
    /// <param name="player">Who has done it, if the lobby said so.</param>
    public static void Report(string eventName, ZYVPendingGameMetadata game, AccountID? player = null)
    {
        var data = new Dictionary<string, object?>();
        if (player is not null)
            data["account_id"] = player;
        data["occurred"] = Host.Current.Time.GetUtcNow().ToUnixTimeMilliseconds();
        data["environment"] = (string)Prefs.Environment;
        data["game_id"] = game.GameID;
        data["game_Type"] = game.MatchType;
        data["is_public"] = !game.HasPassword;
        data["host_id"] = game.CreatorID;
        AnalyticsSingleton.getManager().logAnalyticsMessage(new BaseAnalyticsMessage(eventName, data));
    }
}
