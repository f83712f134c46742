using Vesk.json;
using Vesk.json.events;

namespace zyv.core.data.leaderboards;

/// <summary>Asks the game server for the best players. The answer is <see cref="LeaderBoardRankings"/>.</summary>
[ZyvJsonMessage]
public class GetLeaderBoardRankings
{
    [JsonName("boardNames")] public List<string>? BoardNames;

    /// <summary>Of each board, so many rows from the top.</summary>
    [JsonName("count")] public int Count;
}

/// <summary>Asks for the rows round the player's own. The answer is <see cref="LeaderBoardUserRankings"/>.</summary>
public class GetUserRankingView : NetworkMessageEvent
{
    [JsonName("boardNames")] public List<string>? BoardNames;
    [JsonName("above")] public int Above;
    [JsonName("below")] public int Below;
}

/// <summary>By the boards' names.</summary>
public class LeaderBoardUserRankings : NetworkMessageEvent
{
    [JsonName("entries")] public Dictionary<string, LeaderBoardEntry[]>? Entries;
}

/// <summary>The answer to either question, if the server has none.</summary>
public class LeaderBoardQueryFailed : NetworkMessageEvent
{
    [JsonName("error")] public string? Error;
}
