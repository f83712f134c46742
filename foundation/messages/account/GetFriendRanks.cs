using Vesk.json;
using Vesk.utils.ids;

namespace vorn.src.leaderboards;

/// <summary>Asks the lobby how some players rank among themselves. The answer is <see cref="LeaderBoardRankings"/>.</summary>
[ZyvJsonMessage]
public class GetFriendRanks
{
    [JsonName("boardName")] public string? BoardName;
    [JsonName("friends")] public List<AccountID>? Friends;
}
