/*
 * Looks for the account among the friends, then among those invited, and returns the list whose
 * next change counts as the answer.
 */
using zyv.core.platform.providers;

namespace platformCore.friend;

/// <summary>Ends a friendship, or takes back the invitation to one.</summary>
public sealed class RemoveFriend(string accountID) : FriendRequest
{
    protected override PlatformData? Ask(PlatformProvider provider)
    {
        if (provider.Friends.GetEntryByID(accountID) is not null)
        {
            provider.RemoveFriend(accountID);
            return provider.Friends;
        }
        if (provider.Invitations.All.FirstOrDefault(invitation => invitation.To == accountID) is { } sent)
        {
            provider.CancelFriendInvite(sent.ToUsername, accountID);
            return provider.Invitations;
        }
        // Without a list no update can answer, so the request waits until it is interrupted.
        return null;
    }
}
