namespace zyv.core.platform.websocket.outgoing;

/// <summary>Invites a player to be a friend, by e-mail address or by "Name+1234".</summary>
public sealed class CreateInvitation : OutgoingWebSocketMessage
{
    public CreateInvitation(string username) => Body = new() { ["username"] = username };
}

public sealed class CreateInvitationByAccountID : OutgoingWebSocketMessage
{
    public CreateInvitationByAccountID(string accountID) => Body = new() { ["acctID"] = accountID };
}

/// <summary>Takes back an invitation that the player has sent.</summary>
public sealed class RemoveInvitation : OutgoingWebSocketMessage
{
    public RemoveInvitation(string? username, string accountID) => Body = new() { ["username"] = username, ["account_id"] = accountID };
}

/// <summary>Says yes to whoever has that account.</summary>
public sealed class AcceptInvitation : OutgoingWebSocketMessage
{
    public AcceptInvitation(string accountID) => Body = new() { ["accountId"] = accountID };
}

public sealed class DeclineInvitation : OutgoingWebSocketMessage
{
    public DeclineInvitation(string accountID) => Body = new() { ["accountId"] = accountID };
}
