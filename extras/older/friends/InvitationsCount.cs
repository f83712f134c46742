using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.platform.providers;

namespace vorn.src.menus.friendList;

/// <summary>A badge with the number of those who wait for the player's answer. It is gone while there is nobody.</summary>
public class InvitationsCount : Component, IOnCreated, IEveryFrame, IOnDestroyed
{
    [Authored] protected internal Label count = null!;

    /// <summary>Whether invitations count too that the player has sent.</summary>
    [Authored] protected internal bool IncludeSent;

    protected PlatformProvider platform { get; private set; } = null!;

    public void OnCreated()
    {
        platform = Finder.FindOrThrow<PlatformProvider>();
        platform.Invitations.OnUpdated += UpdateInvitationCount;
        UpdateInvitationCount();
    }

    /// <summary>A connection that is lost changes no list. When it is back, the lists come anew.</summary>
    public void EveryFrame()
    {
        if (!platform.Connected)
            UpdateInvitationCount();
    }

    public void OnDestroyed() => platform?.Invitations.OnUpdated -= UpdateInvitationCount;

    public void UpdateInvitationCount() => SetInvitationCount(platform switch
    {
        { Connected: false } => 0,
        _ when IncludeSent => platform.Invitations.All.Count,
        _ => platform.Invitations.ReceivedInvitations.Length,
    });

    public void SetInvitationCount(int friendCount)
    {
        gameObject.IsActive = friendCount > 0;
        count.Text = $"{friendCount}";
    }
}
