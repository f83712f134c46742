using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Networking.service;

/// <summary>A player has joined the match.</summary>
public class GameSessionJoined : NetworkMessageEvent
{
    [JsonName("gameSessionID")] public string? GameSessionID;
    [JsonName("playerAccountID")] public AccountID? PlayerAccountID;
    [JsonName("playerScreenName")] public string? PlayerScreenName;
}

/// <summary>A player has left the match, perhaps only for a moment.</summary>
public class GameSessionLeft : NetworkMessageEvent
{
    [JsonName("gameSessionID")] public string? GameSessionID;
    [JsonName("playerAccountID")] public AccountID? PlayerAccountID;
    [JsonName("playerScreenName")] public string? PlayerScreenName;
}

/// <summary>Leaves a match that goes on.</summary>
public class LeaveWithoutResigningSession : NetworkMessageEvent;

/// <summary>The server gave up the match in the name of a player.</summary>
public class ServerResign : NetworkMessageEvent
{
    [JsonName("gameSessionID")] public string? GameSessionID;
    [JsonName("accountID")] public AccountID? AccountID;
}
