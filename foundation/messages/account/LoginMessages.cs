using Vesk.json;
using Vesk.json.events;

/// <summary>The salt for a login by password, new for every login.</summary>
public class DigestSalt : NetworkMessageEvent
{
    [JsonName("salt")] public string? Salt;
}

/// <summary>The server asks for the player's name.</summary>
public class RequestedUsername : NetworkMessageEvent;

/// <summary>The server opens a session. Its text is needed to resume the session when the connection breaks.</summary>
public class GrantedSession : NetworkMessageEvent
{
    [JsonName("version")] public string? Version;

    /// <summary>Milliseconds since 1970 in UTC.</summary>
    [JsonName("serverTime")] public long ServerTime;

    [JsonName("options")] public Dictionary<string, string>? Options;
    [JsonName("session")] public string? Session;
}
