/*
 * Compares the login state and the remembered name with what it last wrote, and touches the label
 * and the animator only when they differ. Each button method acts on the dialog on top at the
 * moment of the press, and does nothing while there is none. The friends list and the leaderboards
 * are reached through the login form.
 */
using marro.src.account;
using Stage;
using Stage.Animation;
using Stage.UI;
using vorn.src.leaderboards;
using vorn.src.menus.friendList;
using vorn.src.preferences;

namespace vorn.src.menus;

/// <summary>A bar with the ways that every screen offers. They set out from whatever shows.</summary>
public sealed class GlobalNav : Component, IOnActivated, IEveryFrame
{
    /// <summary>Must be raw: the name may hold markup.</summary>
    [Authored] internal Label username = null!;

    /// <summary>Its flag is "LoggedIn".</summary>
    [Authored] internal Animator animator = null!;

    private string? shownName;

    /// <summary>
    /// Null differs from every name, even the empty one of a logged-out player, so the next frame
    /// writes label and flag again.
    /// </summary>
    public void OnActivated() => shownName = null;

    public void EveryFrame()
    {
        string name = AccountUtils.IsLoggedIn() ? Prefs.RememberedScreenname : "";
        if (name == shownName)
            return;
        username.Text = shownName = name;
        animator.SetBool("LoggedIn", name != "");
    }

    public void OpenFriendsList() => DialogRenderer.Top?.Goto<LoginForm>().ThenContinueTo<FriendListMenu>();

    public void OpenRules() => GoTo<RulesDialog>();

    public void GoToLeaderboards() => DialogRenderer.Top?.Goto<LoginForm>().ThenContinueTo<VantleLeaderboardDialogRenderer>();

    public void OptionsMenu() => GoTo<OptionsMenuRenderer>();

    public void OfflineOptionsMenu() => GoTo<OfflineOptionsMenu>();

    /// <summary>
    /// Stays put when such a dialog is on top already.
    /// </summary>
    private static void GoTo<T>() where T : DialogRenderer
    {
        if (DialogRenderer.Top is not T)
            DialogRenderer.Top?.Goto<T>();
    }
}
