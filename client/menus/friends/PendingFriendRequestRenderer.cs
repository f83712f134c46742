using marro.src.account;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.platform.providers;

namespace ravirorade.menus;

/// <summary>On whatever leads to the friends list: marks it while somebody waits there for the player's answer.</summary>
public sealed class PendingFriendRequestRenderer : Component, IOnStarted, IOnActivated, IOnDeactivated
{
    public const string PendingRequests = "PendingRequests";

    [Authored] internal Animator animator = null!;

    private PlatformProvider? provider;

    public void OnActivated()
    {
        if (Finder.TryFind(out provider))
            provider.Invitations.OnUpdated += Show;
    }

    public void OnDeactivated() => provider?.Invitations.OnUpdated -= Show;

    public void OnStarted() => Show();

    private void Show() => animator.SetBool(
        PendingRequests, AccountUtils.IsLoggedIn() && provider is { Invitations.ReceivedInvitations.Length: > 0 });
}
