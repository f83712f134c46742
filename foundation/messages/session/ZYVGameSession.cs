using Vesk.json;
using Vesk.utils.ids;

namespace Networking.game;

/// <summary>A match that runs on a server, as the matchmaking service describes it.</summary>
public class ZYVGameSession
{
    private const int LengthOfGuid = 36;

    [JsonName("GameProperties")] public List<ZYVGameProperty>? GameProperties;
    [JsonName("CreatorId")] public AccountID? CreatorID;

    /// <summary>The players at the table, as a JSON text of their own.</summary>
    [JsonName("GameSessionData")] public string? GameSessionData;

    [JsonName("GameSessionId")] public string? GameSessionID;
    [JsonName("MaximumPlayerSessionCount")] public int MaximumPlayerSessionCount;
    [JsonName("CurrentPlayerSessionCount")] public int CurrentPlayerSessionCount;
    [JsonName("Name")] public string? Name;
    [JsonName("Port")] public int Port;
    [JsonName("IpAddress")] public string? IPAddress;
    [JsonName("DnsName")] public string? DnsName;

    /// <summary>The session's id ends with the game's. None when it doesn't.</summary>
    public GameID? GameID =>
        GameSessionID?.Length >= LengthOfGuid && Guid.TryParseExact(GameSessionID[^LengthOfGuid..], "D", out var id)
            ? new GameID(id)
            : null;
}

/// <summary>One setting of a game session.</summary>
public class ZYVGameProperty
{
    [JsonName("Key")] public string? Key;
    [JsonName("Value")] public string? Value;
}

/// <summary>One player's seat in a game session.</summary>
public class ZYVPlayerSession
{
    [JsonName("PlayerSessionId")] public string? PlayerSessionId;
    [JsonName("GameSession")] public ZYVGameSession? GameSession;
}
