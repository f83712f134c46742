using Networking.game;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace Networking.lobby.responses;

/// <summary>The player is in the lobby.</summary>
public class LobbyUserRegistered : NetworkMessageEvent;

/// <summary>The games that wait for players.</summary>
public class LobbyGameList : NetworkMessageEvent
{
    [JsonName("games")] public List<ZYVPendingGameMetadata>? Games;
}

/// <summary>Somebody has opened a game.</summary>
public class LobbyGameAdded : NetworkMessageEvent
{
    [JsonName("gameSession")] public ZYVPendingGameMetadata? GameSession;
    [JsonName("account")] public AccountIDUsernameMetadata? Account;
}

/// <summary>Somebody, perhaps this player, has taken a seat.</summary>
public class LobbyJoined : NetworkMessageEvent
{
    [JsonName("gameSession")] public ZYVPendingGameMetadata? GameSession;
    [JsonName("account")] public AccountIDUsernameMetadata? Account;
}

/// <summary>The player gets no seat.</summary>
public class LobbyJoinFailed : NetworkMessageEvent
{
    [JsonName("message")] public string? Message;
}

/// <summary>Somebody has given the seat back.</summary>
public class LobbyLeft : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("account")] public AccountIDUsername? Account;
}

/// <summary>A game no longer waits.</summary>
public class LobbyGameRemoved : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
}

/// <summary>Confirms an <see cref="UpdateLobbyGamePlayerMetadata"/>.</summary>
public class LobbyGamePlayerMetadataUpdated : NetworkMessageEvent;

/// <summary>The game begins on this server.</summary>
public class LobbyGameStarted : NetworkMessageEvent
{
    [JsonName("gameSession")] public ZYVGameSession? GameSession;
}
