using zyv.core.data;
using zyv.core.platform.websocket.incoming;

namespace ravirorade.data;

/// <summary>Whom the player has asked to be friends, and who has asked the player.</summary>
public sealed class FriendsInviteData : VersionedDataComponent
{
    public InvitationEntry[] InvitesSent { get; private set; } = [];

    public InvitationEntry[] InvitesReceived { get; private set; } = [];

    public void UpdateInvites(InvitationEntry[] invitesSent, InvitationEntry[] invitesReceived)
    {
        (InvitesSent, InvitesReceived) = (invitesSent, invitesReceived);
        markDirty();
    }

    public override string ToString() =>
        $"{nameof(FriendsInviteData)}: \n Sent Count = {InvitesSent.Length} \n Received Count = {InvitesReceived.Length}";
}
