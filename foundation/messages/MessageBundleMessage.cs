using Vesk.json;
using Vesk.json.events;

/// <summary>Several messages sent as one. Those that can't be read are left out when it arrives.</summary>
[ZyvJsonMessage]
public class MessageBundleMessage
{
    [JsonName("messages")] public NetworkMessageEvent[]? messages;
}
