using System.Collections;
using System.Globalization;
using ravirorade.menus;
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>Says what a resignation has cost the player, once the server has taken note of it.</summary>
public sealed class HasResignedDialogRenderer : DialogRenderer
{
    /// <summary>Both names must be raw. A scene has one of them for games that are ranked, and may have one for those that aren't.</summary>
    [Authored] internal Label username = null!;

    [Authored] internal Label? unrankedname;
    [Authored] internal Label EloChange = null!;
    [Authored] internal Label NewEloScore = null!;

    public void EloChanges(string name, int eloChange, int newEloScore)
    {
        username.Text = name;
        unrankedname?.Text = name;
        EloChange.Text = eloChange.ToString(CultureInfo.InvariantCulture);
        NewEloScore.Text = newEloScore.ToString(CultureInfo.InvariantCulture);
    }

    public void GoToMenus() => CommandUtil.Execute(Leave());

    private static IEnumerator Leave()
    {
        var change = new ChangeScene(SceneNames.Menus);
        yield return change;

        // The player has pressed twice, or is on another way out.
        if (change.WasRefused)
            yield break;
        Clock.Scale = 1;
        yield return MatchModel.Find().IsOfflineMatch ? Finder.FindOrThrow<GameSelectMenu>().Show() : Finder.FindOrThrow<ContinueGameMenu>().Show();
        yield return MarroCameraFade.GetFadeFromBlack();
    }
}
