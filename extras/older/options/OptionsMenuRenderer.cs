using System.Collections;
using localization;
using marro;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.challenges.commands;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;

namespace vorn.src.menus;

/// <summary>The options of the menus. Where the table has none of its own, they serve there too.</summary>
public sealed class OptionsMenuRenderer : OptionsDialog
{
    /// <summary>Must be raw: the name may hold markup.</summary>
    [Authored] internal Label? username;

    /// <summary>For players who have no login that is remembered. Hidden at the table, as <see cref="onlineOnly"/> is.</summary>
    [Authored] internal SceneObject[] offlineOnly = [];

    [Authored] internal SceneObject[] onlineOnly = [];

    public override IEnumerator Show()
    {
        bool isRemembered = Prefs.RememberAutoLogin, isAtTable = DataProvider.Get<SceneChangeModel>().IsInMatch();
        Array.ForEach(offlineOnly, part => part.IsActive = !isAtTable && !isRemembered);
        Array.ForEach(onlineOnly, part => part.IsActive = !isAtTable && isRemembered);
        string name = isRemembered ? Prefs.RememberedScreenname : "";
        username?.Text = name == "" ? "" : L.LT("login.loggedInAs", name);
        yield return base.Show();
    }

    public void ShowChangePassword() => Goto<ChangePasswordDialog>();

    public void OpenEula() => CommandUtil.Execute(new OpenURL($"{Prefs.EulaAgreementUrl!.Get()}?locale={TextLocalization.CurrentLocale}", this));

    public void OpenRules() => Goto<RulesDialog>();

    public void OpenFeedback() => Goto<FeedBackDialog>();

    public void OpenTraySelection() => Goto<TraySelectionDialog>();

    public void OpenChallenges() => CommandUtil.Execute(new ShowAndUpdateChallengeDialog(endOfGame: false));

    public void LogIn() => GoToLogin()?.ThenContinueTo<GameSelectMenu>();

    public void ChangeUser() => GoToLogin()?.ToChangeUser().ThenContinueTo<GameSelectMenu>();

    public void QuitGame()
    {
        if (Finder.TryFind<QuitConfirmDialog>(out var question))
            Goto(question);
        else
            Host.Current.Quit();
    }

    private static LoginForm? GoToLogin() => Top is null or LoginForm ? null : Top.Goto<LoginForm>();
}
