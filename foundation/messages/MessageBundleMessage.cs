using Vesk.json;
using Vesk.json.events;

/// <summary>Several messages sent as one.</summary>
[ZyvJsonMessage]
public class MessageBundleMessage
{
    [JsonName("messages")] public NetworkMessageEvent[]? messages;
}
