using Vesk.json;
using Vesk.json.events;

namespace Networking.service;

/// <summary>The first message on the connection to a match.</summary>
public class JoinGameSession : NetworkMessageEvent
{
    [JsonName("gameSessionID")] public string? GameSessionID;
    [JsonName("playerSessionID")] public string? PlayerSessionID;
    [JsonName("token")] public string? Token;
    [JsonName("metadata")] public Dictionary<string, string>? Metadata;

    /// <summary>Asks the server to confirm each message with an <see cref="AckMsg"/>.</summary>
    [JsonName("ackClientMessages")] public bool AckClientMessages;
}

/// <summary>The first message when the connection to a match was lost and is there again.</summary>
public class ReJoinGameSession : NetworkMessageEvent
{
    [JsonName("gameSessionID")] public string? GameSessionID;
    [JsonName("playerSessionID")] public string? PlayerSessionID;
    [JsonName("token")] public string? Token;
    [JsonName("metadata")] public Dictionary<string, string>? Metadata;
    [JsonName("fastReconnect")] public bool FastReconnect;
    [JsonName("ackClientMessages")] public bool AckClientMessages;
}

/// <summary>The server lets the player not join.</summary>
public class JoinGameError : NetworkMessageEvent
{
    [JsonName("error")] public string? Error;

    public override string ToString() => $"JoinGameError({Error})";
}
