/*
 * Shows the options of the table and keeps cards from being selected while they are open. Show
 * sets the lock and Hide lifts it, so a way of closing that bypassed Hide would leave the cards
 * locked.
 */
using System.Collections;
using marro;
using vorn.src.challenges.commands;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>The options of the table. Meanwhile, no card can be played.</summary>
public sealed class OptionsPlaymatRenderer : OptionsDialog
{
    public override IEnumerator Show()
    {
        // Locked before the base shows anything, so no card can be picked during the opening.
        Finder.TryFind<VornClickAndDrag>()?.disableSelections = true;
        yield return base.Show();
    }

    public override void Hide()
    {
        base.Hide();
        Finder.TryFind<VornClickAndDrag>()?.disableSelections = false;
    }

    public void OpenRules() => Top?.Goto<RulesDialog>();

    public void OpenEula() => CommandUtil.Execute(new OpenURL(Prefs.EulaAgreementUrl!.Get(), this));

    public void ShowChallenges() => CommandUtil.Execute(new ShowAndUpdateChallengeDialog(endOfGame: false));

    public void Cancel() => Hide();
}
