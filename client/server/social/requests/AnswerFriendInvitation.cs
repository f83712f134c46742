using zyv.core.platform.providers;

namespace platformCore.friend;

/// <summary>Says yes to whoever has that account.</summary>
public sealed class AcceptFriendInvitation(string accountID) : FriendRequest
{
    protected override PlatformData Ask(PlatformProvider provider)
    {
        provider.AcceptFriendInvite(accountID);
        return provider.Invitations;
    }
}

/// <summary>Says no to whoever has that account.</summary>
public sealed class DeclineFriendInvitation(string accountID) : FriendRequest
{
    protected override PlatformData Ask(PlatformProvider provider)
    {
        provider.DeclineFriendInvite(accountID);
        return provider.Invitations;
    }
}
