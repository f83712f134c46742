using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>An opponent was found for a game that is played turn by turn over days.</summary>
public class PBMMatchFound : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("playerSlots")] public AccountIDUsernameMetadata[]? playerSlots;
    [JsonName("gameOptions")] public Dictionary<string, string>? GameOptions;
    [JsonName("gameName")] public string? GameName;
}

/// <summary>The opponent has moved.</summary>
public class PBMTurnReady : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("players")] public AccountIDUsernameMetadata[]? playerSlots;
    [JsonName("gameOptions")] public Dictionary<string, string>? GameOptions;
    [JsonName("turnNumber")] public int TurnNumber;
    [JsonName("gameName")] public string? GameName;
}

/// <summary>A game has ended.</summary>
public class PBMGameEnded : NetworkMessageEvent, IPBMGameEnded
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("players")] public AccountIDUsername[]? Players;

    public GameID? GetGameID() => GameID;
}

/// <summary>Says which game is over, however it ended.</summary>
public interface IPBMGameEnded
{
    GameID? GetGameID();
}
