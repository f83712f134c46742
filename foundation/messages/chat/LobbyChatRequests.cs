using lobbychat.data;
using Vesk.json;
using Vesk.json.events;

namespace lobbychat.networkmessages;

/// <summary>Says something to everybody in the lobby.</summary>
public class AddLobbyChat : NetworkMessageEvent
{
    [JsonName("message")] public ChatMessage? Message;
}

/// <summary>Asks for what has been said so far.</summary>
public class GetLobbyChat : NetworkMessageEvent;
