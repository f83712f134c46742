/*
 * Opens the options over a match and locks the table's pieces for as long as they show. Show sets
 * the lock and Hide lifts it, so every way of closing must pass through Hide, as Cancel and
 * ReturnToMenus do.
 */
using System.Collections;
using marro;
using marro.matchMaking.commands;
using Stage;
using vorn.src.challenges.commands;
using vorn.src.match;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>The options of the table. Meanwhile, no card can be played.</summary>
public sealed class OptionsPlaymatRenderer : DialogRenderer, IOnCreated
{
    /// <summary>Hidden on every platform.</summary>
    [Authored] internal SceneObject[] desktopOnly = [];

    public void OnCreated() => Array.ForEach(desktopOnly, static part => part.IsActive = false);

    public override IEnumerator Show()
    {
        // Locked before the dialog starts to show, so no piece can be picked up while it is still
        // opening. A table without this component is simply skipped.
        Finder.TryFind<VornClickAndDrag>()?.disableSelections = true;
        yield return base.Show();
    }

    public override void Hide()
    {
        base.Hide();
        // Lifted whoever set it, since the switch is a plain flag and doesn't count its users.
        Finder.TryFind<VornClickAndDrag>()?.disableSelections = false;
    }

    public void Resign() => Goto<ResignDialogRenderer>();

    public void OpenRules() => Top?.Goto<RulesDialog>();

    public void OpenEula() => CommandUtil.Execute(new OpenURL(Prefs.EulaAgreementUrl!.Get(), this));

    public void OpenEulaInApp() => Goto<EulaRenderer>();

    public void ShowChallenges() => CommandUtil.Execute(new ShowAndUpdateChallengeDialog(endOfGame: false));

    public void OpenSoundOptions() => Goto<SoundOptionsRenderer>();

    public void OpenGameOptions() => Goto<GameOptionsRenderer>();

    public void OpenVideoOptions() => Goto<VideoOptionsRenderer>();

    public void Cancel() => Hide();

    public void ReturnToMenus()
    {
        // Puts time back to normal before leaving, as the scale would otherwise carry over into
        // the menus.
        Clock.Scale = 1;
        Hide();
        CommandUtil.Execute(new SaveAndQuitMatch(toPlaymat: false));
    }

    public override void GoBack()
    {
        if (model is not null)
            base.GoBack();
    }
}
