using Stage;
using zyv.core.platform.providers;

namespace ravirorade.menus;

/// <summary>Tells its wires whether somebody waits for the player's answer, each time that an invitation comes or goes.</summary>
public sealed class FriendInvitationResponder : PlatformDataResponder
{
    [Authored]
    public WiredEvent<bool> OnReceivedInvitesChanged { get; } = new();

    protected override PlatformData Data => platformProvider.Invitations;

    protected override void platformDataDirtied() => OnReceivedInvitesChanged.Raise(platformProvider.Invitations.ReceivedInvitations.Length > 0);
}
