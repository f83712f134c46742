/*
 * Describes the match to analytics and to the lists of online games. The three logging methods
 * each start from DescribeGame, add what belongs to their event and pass the result to Log, which
 * sends it only if the match is reported. PlayerNameData is separate from that and doesn't depend
 * on the reporting flag.
 */
using analytics;
using tricks.vesk.networking;
using Vesk.attributes;
using Vesk.data;
using Vesk.messages;
using Vesk.utils.ids;

namespace tricks.vesk;

// What the match tells others about itself.
public partial class TricksMatch
{
    /// <summary>
    /// The first arm that fits wins, so a match that is both a tutorial and part of a campaign is
    /// reported as Tutorial. The MatchType option counts only if no flag is set.
    /// </summary>
    public string GetGameType() => this switch
    {
        { IsPassAndPlay: true } => "PassAndPlay",
        { IsTutorial: true } => "Tutorial",
        { IsCampaign: true } => "Campaign",
        { IsPBM: true } => "PBM",
        { IsFriend: true } => "Friend",
        _ => matchInitData.ValueForOption(JYGameOptions.MatchType, "Solo"),
    };

    /// <summary>
    /// A missing AILevel becomes -1 here, which keeps it apart from a real level 0.
    /// </summary>
    public static PlayerType GetPlayerType(TricksPlayer player) => new(
        player.AccountID,
        player.IsAI,
        player.GetAttributeValue(CoreAttributes.ClientPlatform, null) ?? "unknown",
        player.GetAttributeValue(CoreAttributes.ClientVersion, null) ?? "0.0.0.0",
        player.Points(),
        player.GetAttributeValue(CoreAttributes.AILevel, -1));

    private void logAnalyticsGameStart()
    {
        var data = DescribeGame();
        data["game_type"] = GetGameType();
        data["players"] = Players.ConvertAll(GetPlayerType);
        AddScenario(data);
        AddDeviceIDForAnalyticsIfOfflineMatch(data);
        Log("GameStarted", data);
    }

    private void logGameOverAnalytics(TricksGameResultsEntry[] entries)
    {
        var data = DescribeGame();
        data["game_type"] = GetGameType();
        // Null if no entry has won. With several winners only the first is named.
        data["game_winner"] = Array.Find(entries, entry => entry.didWin)?.playerName;
        // One less than the current number: a RoundNumber of 4 is reported as 3.
        data["game_rounds"] = RoundNumber() - 1;
        // Follows the order of the results, not that of Players. Each entry needs an account that
        // is in PlayersMap, or the lookup fails.
        data["players"] = entries.Select(entry => GetPlayerType(PlayersMap[entry.accountID!])).ToList();
        AddScenario(data);
        AddDeviceIDForAnalyticsIfOfflineMatch(data);
        Log("GameEnded", data);
    }

    /// <summary>
    /// Names the account that resigned and whether time ran out, but leaves out the list of players
    /// and the device.
    /// </summary>
    private void logAnalyticsResign(AccountID accountID, bool wasTimeout)
    {
        var data = DescribeGame();
        data["account_id"] = accountID;
        data["game_type"] = GetGameType();
        data["was_timeout"] = wasTimeout;
        AddScenario(data);
        Log("GameResigned", data);
    }

    /// <summary>
    /// Makes a new dictionary on each call, so callers can add their own keys. The time is that of
    /// the call, not of the sending.
    /// </summary>
    private Dictionary<string, object?> DescribeGame() => new()
    {
        ["occurred"] = DateTime.Now.ToUnixTimeMilliseconds(),
        ["game_id"] = AnalyticsGameID,
    };

    /// <summary>Only games of a scenario count under another identifier than their own.</summary>
    private void AddScenario(Dictionary<string, object?> data)
    {
        if (GameID != AnalyticsGameID)
            data["scenario_id"] = GameID;
    }

    /// <summary>
    /// The flag is tested only here, so the data is put together even for a match that isn't
    /// reported.
    /// </summary>
    private void Log(string eventName, Dictionary<string, object?> data)
    {
        if (matchInitData.isReported)
            AnalyticsSingleton.getManager().logAnalyticsMessage(new BaseAnalyticsMessage(eventName, data));
    }

    /// <summary>Names and devices for the lists of online games. Computer players have no account there.</summary>
    public List<AccountIDUsernameMetadata> PlayerNameData => Players.ConvertAll(player => new AccountIDUsernameMetadata
    {
        accountID = player.IsAI ? AccountID.Empty : player.AccountID,
        username = player.PlayerName,
        metadata = MetadataOf(player),
    });

    private Dictionary<string, string> MetadataOf(TricksPlayer player)
    {
        // Metadata from the seat is taken as a whole. The two attributes are read only if there is
        // no such seat or it has none, and a missing one becomes an empty text.
        var metadata = matchInitData.players.Find(seat => seat.accountID == player.AccountID)?.metadata ?? new()
        {
            ["clientPlatform"] = player.GetAttributeValue(CoreAttributes.ClientPlatform, null) ?? "",
            ["clientVersion"] = player.GetAttributeValue(CoreAttributes.ClientVersion, null) ?? "",
        };
        // TryAdd leaves a steamID that the metadata already has, where Add would throw.
        if (player.GetAttributeValue(CoreAttributes.SteamID, null) is { Length: > 0 } steamID)
            metadata.TryAdd("steamID", steamID);
        return metadata;
    }
}
