/*
 * Chooses trays and colours in the options and compares the row marked as chosen with the number
 * stored for the account. The setup stops at the options, so that a test can store numbers before
 * OpenTrays builds the selection from them.
 */
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;
using vorn.src.menus;
using vorn.src.preferences;

namespace Tests;

public sealed class TraySelectionTests : OlderGameTest
{
    private const string Tray = "SelectedTray";
    private const string Colour = "SelectedColor";

    [SetUp]
    public void OpenOptions()
    {
        Open();
        Press("settings");
        AwaitScreen<OptionsMenuRenderer>();
    }

    [Test]
    public void A_new_player_has_one_tray_and_chooses_it_by_pressing_it()
    {
        var dialog = OpenTrays();
        Host.RunSeconds(0.5f);
        SavePicture("older-trays");
        Assert.That(Chosen(dialog.trayList), Is.Zero);
        Assert.That(dialog.trayList.Count(static tray => tray.Interactable), Is.EqualTo(1));
        // Showing the first tray as chosen does not store it: the fallback -1 still comes back.
        Assert.That((Chosen(dialog.colorList), Prefs.GetLastAccountInt(Tray, -1)), Is.EqualTo((0, -1)));

        Press(dialog.colorList[2], With.Keys);
        Press(dialog.trayList[0], With.Keys);
        Host.RunFrames(2);
        // Colours are stored by their index, trays by index plus one: colorList[2] gives 2, while
        // trayList[0] gives 1.
        Assert.That((Chosen(dialog.colorList), Prefs.GetLastAccountInt(Colour, 0), Prefs.GetLastAccountInt(Tray, -1)), Is.EqualTo((2, 2, 1)));
        Host.Press(Key.Escape);
        AwaitScreen<OptionsMenuRenderer>();
    }

    [Test]
    public void A_tray_out_of_reach_gives_way_but_stays_stored()
    {
        Prefs.SetLastAccountInt(Tray, 5);
        Prefs.SetLastAccountInt(Colour, 7);
        var dialog = OpenTrays();
        Host.RunFrames(2);
        // Tray 5 is not open to this player, so the first is marked, but the stored 5 stays.
        Assert.That((Chosen(dialog.trayList), Prefs.GetLastAccountInt(Tray, -1)), Is.EqualTo((0, 5)));
        // Colour 7 is treated otherwise: the stored number itself is brought into 0 to 3 and
        // equals the marked row.
        Assert.That(Prefs.GetLastAccountInt(Colour, 0), Is.InRange(0, 3).And.EqualTo(Chosen(dialog.colorList)));
    }

    /// <summary>
    /// Single throws when no row or more than one is marked, so each use also checks that there is
    /// just one choice.
    /// </summary>
    private static int Chosen(Button[] buttons) => Array.IndexOf(buttons, buttons.Single(static button => button.Get<ListRow>()!.IsChosen));

    private TraySelectionDialog OpenTrays()
    {
        Press("Tray and colour", With.Keys);
        return AwaitScreen<TraySelectionDialog>();
    }
}
