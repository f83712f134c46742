/*
 * Sends a text to one account, under the class's own name.
 */
namespace zyv.core.platform.websocket.outgoing;

public sealed class Chat : OutgoingWebSocketMessage
{
    public Chat(string accountID, string message) => Body = new() { ["to"] = accountID, ["msg"] = message };
}
