using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

/// <summary>The best players of each leaderboard that was asked for.</summary>
public class LeaderBoardRankings : NetworkMessageEvent
{
    [JsonName("entries")] public Dictionary<string, LeaderBoardEntry[]>? Entries;
}

/// <summary>One row of a leaderboard.</summary>
public class LeaderBoardEntry
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("username")] public string? Username;
    [JsonName("rank")] public int Rank;
    [JsonName("displayRank")] public string? DisplayRank;
    [JsonName("score")] public double Score;
    [JsonName("region")] public string? Region;
    [JsonName("movement")] public int movement;
    [JsonName("attributes")] public Dictionary<string, string>? Attributes;
}
