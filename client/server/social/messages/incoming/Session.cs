using Vesk.json;

namespace zyv.core.platform.websocket.incoming;

/// <summary>The login was accepted. From now on the service answers requests.</summary>
public sealed class Authenticated : TypedMessage
{
    [JsonName("accountID")] public string? AccountID;
    [JsonName("username")] public string? Username;
}

/// <summary>Before <see cref="Authenticated"/> it means that the login was refused.</summary>
public sealed class ServerError : TypedMessage
{
    [JsonName("msg")] public string? Message;
}

public sealed class Pong : TypedMessage
{
    /// <summary>The time that the <see cref="outgoing.Ping"/> said.</summary>
    [JsonName("time")] public long Time;
}
