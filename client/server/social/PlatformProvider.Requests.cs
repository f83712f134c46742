using zyv.core.platform.websocket;
using zyv.core.platform.websocket.outgoing;

namespace zyv.core.platform.providers;

/// <summary>
/// What the player may ask of the friends service. Nothing waits for an answer: it comes as a change of a list. Without a
/// connection, nothing is asked.
/// </summary>
public partial class PlatformProvider
{
    public void UpdateFriends() => write(new GetRoster());

    public void UpdateInvitations() => write(new GetInvitations());

    /// <inheritdoc cref="UpdateInvitations"/>
    public void GetFriendRequests() => UpdateInvitations();

    public void UpdateBlocked() => write(new GetBlockedAccounts());

    /// <param name="username">An e-mail address, or "Name+1234".</param>
    public void AddFriend(string username) => write(new CreateInvitation(username));

    public void AddFriendByAccountID(string accountID) => write(new CreateInvitationByAccountID(accountID));

    public void CancelFriendInvite(string? username, string id) => write(new RemoveInvitation(username, id));

    public void AcceptFriendInvite(string accountID) => write(new AcceptInvitation(accountID));

    public void DeclineFriendInvite(string accountID) => write(new DeclineInvitation(accountID));

    public void RemoveFriend(string accountID) => write(new RemoveRelationship(accountID));

    public void BlockUser(string username) => write(new Block(username));

    public void UnblockUser(string accountID) => write(new RemoveBlocked(accountID));

    /// <summary>Tells friends what the player is doing.</summary>
    public void SetUserStatus(string? status) => write(new SetStatus(status));

    /// <inheritdoc cref="SetUserStatus(string?)"/>
    public void SetUserStatus(object? status) => SetUserStatus(status?.ToString());

    public void SendChatMessage(string accountID, string msg) => write(new Chat(accountID, msg));

    public void write(OutgoingWebSocketMessage message)
    {
        if (Connected)
            platformSocket!.Write(message);
    }

    /// <summary>Whether the player has that friend, or has asked for it.</summary>
    public bool IsFriendOrPendingInvitation(string accountID) =>
        Friends.GetEntryByID(accountID) is not null || Invitations.All.Any(invitation => invitation.To == accountID);
}
