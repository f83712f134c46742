using lobbychat.data;
using Vesk.json;
using Vesk.json.events;

namespace Networking.lobby.chat.responses;

/// <summary>Somebody in the lobby said something.</summary>
public class LobbyChatMessageAdded : NetworkMessageEvent
{
    [JsonName("message")] public ChatMessage? Message;
}

/// <summary>What has been said so far.</summary>
public class LobbyChatMessages : NetworkMessageEvent
{
    [JsonName("messages")] public ChatMessage[]? Messages;
}
