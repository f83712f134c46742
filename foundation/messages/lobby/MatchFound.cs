using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace zyv.core.matchmaking.messages.incoming;

/// <summary>A live match was made for the player.</summary>
public class MatchFound : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("players")] public AccountID[]? Players;
    [JsonName("gameOptions")] public Dictionary<string, string>? GameOptions;
}
