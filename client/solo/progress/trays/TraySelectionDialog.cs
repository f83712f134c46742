using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;

namespace vorn.src.menus;

/// <summary>Lets the player choose a tray, one for each level reached, and a colour. Both are kept for the account.</summary>
public sealed class TraySelectionDialog : DialogRenderer
{
    /// <summary>The flag of a button's animator.</summary>
    internal const string Selected = "Selected";

    private const string ColorKey = "SelectedColor";
    private const int NoTray = -1;
    private const int Colors = 4;

    [Authored] internal Button[] colorList = [];

    /// <summary>By the levels that unlock them.</summary>
    [Authored] internal Button[] trayList = [];

    private static int SelectedTray => Prefs.GetLastAccountInt(Challenges.TrayKey, NoTray);

    public override IEnumerator Show()
    {
        yield return base.Show();

        var color = Prefs.GetLastAccountInt(ColorKey, 0);
        if (color is < 0 or >= Colors)
            color = Random.Shared.Next(Colors);
        SelectColor(color);

        var level = Finder.FindOrThrow<LevelUtil>().GetCurrentLevel()?.Level ?? 0;
        foreach (var (index, tray) in trayList.Index())
            tray.Interactable = index < level;

        // Only shown: a tray that is out of reach for now stays the player's choice.
        Mark(trayList, (SelectedTray is > 0 and var chosen && chosen <= level ? chosen : level) - 1);
    }

    public void SelectTray(int trayIndex)
    {
        Prefs.SetLastAccountInt(Challenges.TrayKey, trayIndex + 1);
        Mark(trayList, trayIndex);
    }

    public void SelectColor(int colorIndex)
    {
        Prefs.SetLastAccountInt(ColorKey, colorIndex);
        Mark(colorList, colorIndex);
    }

    public override void GoBack()
    {
        if (AccountProvider.Find().Initialized)
            Prefs.SelectedTray.Set(SelectedTray);
        base.GoBack();
    }

    private static void Mark(Button[] buttons, int chosen)
    {
        foreach (var (index, button) in buttons.Index())
            button.Get<Animator>()!.SetBool(Selected, index == chosen);
    }
}
