/*
 * Requests without arguments: the base constructor names each after its class and leaves the body
 * empty rather than null.
 */
namespace zyv.core.platform.websocket.outgoing;

/// <summary>Asks for all lists at once.</summary>
public sealed class GetProfile : OutgoingWebSocketMessage;

public sealed class GetRoster : OutgoingWebSocketMessage;

public sealed class GetInvitations : OutgoingWebSocketMessage;

public sealed class GetBlockedAccounts : OutgoingWebSocketMessage;
