/*
 * Asks to end a friendship, to block or to unblock; each constructor replaces the empty body that
 * the base class made.
 */
namespace zyv.core.platform.websocket.outgoing;

/// <summary>Ends a friendship.</summary>
public sealed class RemoveRelationship : OutgoingWebSocketMessage
{
    public RemoveRelationship(string accountID) => Body = new() { ["accountId"] = accountID };
}

public sealed class Block : OutgoingWebSocketMessage
{
    public Block(string username) => Body = new() { ["username"] = username };
}

/// <summary>
/// Goes by account ID, whereas Block goes by name.
/// </summary>
public sealed class RemoveBlocked : OutgoingWebSocketMessage
{
    public RemoveBlocked(string accountID) => Body = new() { ["accountId"] = accountID };
}
