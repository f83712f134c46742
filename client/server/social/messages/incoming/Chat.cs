/*
 * Carries a chat message, or word that an account is offline; PlatformMessageTypes finds both
 * classes by name, so a renamed one would no longer match its message.
 */
using Vesk.json;

namespace zyv.core.platform.websocket.incoming;

public sealed class ChatReceived : TypedMessage
{
    [JsonName("from")] public string? From;
    [JsonName("fromUsername")] public string? FromUsername;
    [JsonName("to")] public string? To;
    [JsonName("toUsername")] public string? ToUsername;
    [JsonName("msg")] public string? Message;
    [JsonName("ts")] public long Timestamp;
}

/// <summary>Whoever should hear something isn't there.</summary>
public sealed class AccountOffline : TypedMessage
{
    [JsonName("id")] public string? AccountID;
}
