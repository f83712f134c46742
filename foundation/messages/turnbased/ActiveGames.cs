using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>A running game, as the servers list it for its players.</summary>
public class ActiveGame
{
    [JsonName("gameID")] public GameID? gameID;
    [JsonName("players")] public AccountIDUsername[]? players;
    [JsonName("currentlyWaitingOnPlayer")] public AccountID? currentlyWaitingOnPlayer;

    /// <summary>Unix time in milliseconds.</summary>
    [JsonName("lastMove")] public long lastMove;
    [JsonName("gameType")] public string? gameType;
    [JsonName("options")] public Dictionary<string, string>? options;
}

/// <summary>The same from servers that know no options.</summary>
public class ReconnectableGame
{
    [JsonName("gameID")] public GameID? gameID;
    [JsonName("players")] public AccountIDUsername[]? players;
    [JsonName("currentlyWaitingOnPlayer")] public AccountID? currentlyWaitingOnPlayer;

    /// <summary>Unix time in milliseconds.</summary>
    [JsonName("lastMove")] public long lastMove;
    [JsonName("gameType")] public string? gameType;
    [JsonName("expansionGame")] public bool expansionGame;
}
