using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.platform.authentication;

namespace Networking.lobby;

/// <summary>The first message to the lobby: who comes in.</summary>
public class RegisterLobbyUser : NetworkMessageEvent
{
    [JsonName("token")] public PlatformToken? Token;
    [JsonName("metadata")] public Dictionary<string, string>? Metadata;
}

/// <summary>Opens a new game for others to join.</summary>
public class CreateLobbyGame : NetworkMessageEvent
{
    [JsonName("name")] public string? Name;
    [JsonName("numberOfAIPlayers")] public int NumberOfAIPlayers;
    [JsonName("numberOfPlayers")] public int NumberOfPlayers;
    [JsonName("matchType")] public string? MatchType;
    [JsonName("password")] public string? Password;
    [JsonName("playerOptions")] public Dictionary<string, string>? PlayerMetadata;
    [JsonName("options")] public Dictionary<string, string>? Options;
}

/// <summary>Asks for the games that wait for players.</summary>
public class GetLobbyGames : NetworkMessageEvent;

/// <summary>Takes a seat in a game.</summary>
public class JoinLobbyGame : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("password")] public string? Password;
    [JsonName("metadata")] public Dictionary<string, string>? Metadata;
}

/// <summary>Gives the seat back.</summary>
public class LeaveLobbyGame : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
}

/// <summary>Starts a game although seats are still free.</summary>
public class StartLobbyGameEarly : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
}

/// <summary>Changes what the others see of the player, such as the picture.</summary>
public class UpdateLobbyGamePlayerMetadata : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("metadata")] public Dictionary<string, string>? Metadata;
}
