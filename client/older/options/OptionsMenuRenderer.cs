/*
 * Offers the options dialog of the menus and, at need, of the table. Each Show decides anew which
 * entries fit, from the remembered login and from whether a match is on; the other methods mostly
 * lead to another dialog or execute a command. The two login entries share GoToLogin and continue
 * to GameSelectMenu.
 */
using System.Collections;
using localization;
using marro;
using marro.matchMaking.commands;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.challenges.commands;
using vorn.src.match;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;

namespace vorn.src.menus;

/// <summary>The options of the menus. Where the table has none of its own, they serve there too.</summary>
public sealed class OptionsMenuRenderer : DialogRenderer, IOnCreated
{
    /// <summary>Must be raw: the name may hold markup.</summary>
    [Authored] internal Label? username;

    /// <summary>For players who have no login that is remembered. Hidden at the table, as <see cref="onlineOnly"/> is.</summary>
    [Authored] internal SceneObject[] offlineOnly = [];

    [Authored] internal SceneObject[] onlineOnly = [];

    /// <summary>Hidden on every platform.</summary>
    [Authored] internal SceneObject[] desktopOnly = [];

    public void OnCreated() => Array.ForEach(desktopOnly, static part => part.IsActive = false);

    public override IEnumerator Show()
    {
        // Worked out before base.Show, so the dialog opens with the right entries. In the menus, a
        // remembered login shows onlineOnly and its absence offlineOnly; at the table both are
        // off.
        bool isRemembered = Prefs.RememberAutoLogin, isAtTable = DataProvider.Get<SceneChangeModel>().IsInMatch();
        Array.ForEach(offlineOnly, part => part.IsActive = !isAtTable && !isRemembered);
        Array.ForEach(onlineOnly, part => part.IsActive = !isAtTable && isRemembered);
        string name = isRemembered ? Prefs.RememberedScreenname : "";
        // Depends on the remembered login alone, so the name is written at the table too.
        username?.Text = name == "" ? "" : L.LT("login.loggedInAs", name);
        yield return base.Show();
    }

    public void ShowChangePassword() => Goto<ChangePasswordDialog>();

    /// <summary>
    /// The locale is appended with a question mark, so the stored address must not bring a query of
    /// its own.
    /// </summary>
    public void OpenEula() => CommandUtil.Execute(new OpenURL($"{Prefs.EulaAgreementUrl!.Get()}?locale={TextLocalization.CurrentLocale}", this));

    public void OpenEulaInApp() => Goto<EulaRenderer>();

    public void OpenRules() => Goto<RulesDialog>();

    public void OpenFeedback() => Goto<FeedBackDialog>();

    public void OpenSoundOptions() => Goto<SoundOptionsRenderer>();

    public void OpenGameOptions() => Goto<GameOptionsRenderer>();

    public void OpenVideoOptions() => Goto<VideoOptionsRenderer>();

    public void OpenTraySelection() => Goto<TraySelectionDialog>();

    public void OpenChallenges() => CommandUtil.Execute(new ShowAndUpdateChallengeDialog(endOfGame: false));

    public void LogIn() => GoToLogin()?.ThenContinueTo<GameSelectMenu>();

    public void ChangeUser() => GoToLogin()?.ToChangeUser().ThenContinueTo<GameSelectMenu>();

    public void QuitGame()
    {
        // Asks first where the scene has a dialog for it; otherwise the program quits at once.
        if (Finder.TryFind<QuitConfirmDialog>(out var question))
            Goto(question);
        else
            Host.Current.Quit();
    }

    public void Resign() => Goto<ResignDialogRenderer>();

    public void ReturnToMenus()
    {
        // Time scale outlasts this dialog, so it is set back to normal before the match is left.
        Clock.Scale = 1;
        Hide();
        CommandUtil.Execute(new SaveAndQuitMatch(toPlaymat: false));
    }

    public override void GoBack()
    {
        if (model is not null)
            base.GoBack();
    }

    /// <summary>
    /// Null when no dialog is on top or the login form already is; the callers then do nothing, and
    /// no second form is stacked on the first.
    /// </summary>
    private static LoginForm? GoToLogin() => Top is null or LoginForm ? null : Top.Goto<LoginForm>();
}
