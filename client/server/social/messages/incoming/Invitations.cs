using Vesk.json;

namespace zyv.core.platform.websocket.incoming;

/// <summary>All invitations of the player.</summary>
public sealed class Invitations : TypedMessage
{
    [JsonName("from")] public InvitationEntry[]? ReceivedInvites;
    [JsonName("to")] public InvitationEntry[]? SentInvites;
}

/// <summary>The invitation was accepted, declined or taken back.</summary>
public sealed class InvitationRemoval : TypedMessage
{
    [JsonName("to")] public string? To;
    [JsonName("from")] public string? From;
}

/// <summary>Nobody has the name that was invited.</summary>
public sealed class AccountNotFound : TypedMessage
{
    [JsonName("username")] public string? Username;
}
