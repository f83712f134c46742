using Stage;
using Stage.Animation;

namespace ravirorade.ui;

/// <summary>A sign that tells whether a player is there. Its animator gives the flag <see cref="IsOnline"/> a face.</summary>
public sealed class OnlineStatusIndicator : Component
{
    public const string IsOnline = "IsOnline";

    [Authored] internal Animator animator = null!;

    public void Show() => gameObject.IsActive = true;

    public void Hide() => gameObject.IsActive = false;

    public void SetStatus(bool online)
    {
        // An animator forgets its flags while it is inactive.
        Show();
        animator.SetBool(IsOnline, online);
    }
}
