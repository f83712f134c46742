using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace vorn.src.matchMaking.messages;

/// <summary>Asks for the next turn of a game that the player has on the table.</summary>
public class PlayPBMTurn : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? gameID;

    public PlayPBMTurn() { }
    public PlayPBMTurn(GameID? gameID) => this.gameID = gameID;
}

/// <summary>Leaves a turn open, since the player goes on to another game.</summary>
public class CancelPBMTurn : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? gameID;

    public CancelPBMTurn() { }
    public CancelPBMTurn(GameID? gameID) => this.gameID = gameID;
}

/// <summary>Takes a finished game off the player's list.</summary>
public class DismissPBMGame : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? gameID;
}

/// <summary>Begins a game of turns with certain players.</summary>
public class RequestPBMFriendMatch : NetworkMessageEvent
{
    [JsonName("participants")] public AccountID[]? participants;
    [JsonName("ai")] public int ai;
    [JsonName("aiLevel")] public int aiLevel;
    [JsonName("expansion")] public bool expansion;
}

/// <summary>The same by the players' names. What it holds never travels.</summary>
public class FriendGameRequest : NetworkMessageEvent
{
    public string[]? userNames;
    public int numberOfAIPlayers;
    public string? requestID;
}
