/*
 * Drives the trays dialog behind the achievements screen through the real menus, and checks which
 * tray is marked, which can be pressed and what the store then keeps. The achievements are
 * completed before the screen opens, and Tables leads on from there. The lookups read the live
 * scene each time, so a test waits until the dialog has settled before it asks them.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;
using vorn.src.menus;

namespace Tests;

public sealed class TraysScreenTests : AchievementsTest
{
    private static TraySelectionDialog? Trays => Scenes.Find<TraySelectionDialog>();

    /// <summary>
    /// Counts from one, and gives 0 when no row is chosen, because FindIndex returns -1 then.
    /// </summary>
    private static int Chosen => Array.FindIndex(Trays!.trayList, static tray => tray.Get<ListRow>()!.IsChosen) + 1;

    [Test]
    public void Each_device_chooses_an_earned_one_and_comes_back_to_the_achievements([Values] With device)
    {
        Start();
        Complete(8);
        Press("Play", device);
        Open(device);
        for (var visit = 0; visit < 2; visit++)
        {
            Press("Tables", device);
            Game.RunUntil(static () => Trays is { Visible: true });
            Host.RunSeconds(0.5f);
            // Eight achievements open three trays. The third is marked until one is picked, and
            // the second visit finds tray 2 from the first.
            Assert.That((Chosen, Trays!.trayList.Count(static tray => tray.Interactable)), Is.EqualTo((visit == 0 ? 3 : 2, 3)));

            Press(Trays.trayList[1], device);
            Host.RunSeconds(0.5f);
            Assert.That((Chosen, Store.GetLevel()), Is.EqualTo((2, 2)));
            if (device == With.Gamepad)
                Host.Press(GamepadButton.East);
            else
                Host.Press(Key.Escape);
            Host.RunSeconds(0.5f);
            Assert.That((Trays.Visible, Dialog!.Visible), Is.EqualTo((false, true)));
        }
        Assert.That(Scenes.FindAll<TraySelectionDialog>(), Has.Count.EqualTo(1));
    }

    [Test]
    public void What_is_locked_says_what_opens_it_and_cannot_be_chosen()
    {
        Start();
        Press("Play");
        Open();
        Press("Tables");
        Host.RunSeconds(1);

        Host.Click(Trays!.trayList[3]);
        Host.RunSeconds(0.5f);

        // The store still holds -1, no pick, though the first tray is shown as chosen.
        Assert.That((Chosen, Store.GetLevel()), Is.EqualTo((1, -1)));
        Assert.That(Words, Has.Member("Level 4: 14 achievements"));
    }

    [Explicit("Only makes pictures.")]
    [TestCase(960, 600, 0)]
    [TestCase(1280, 800, 10)]
    [TestCase(2560, 1440, int.MaxValue)]
    public void Pictures(int width, int height, int completed)
    {
        // Set before Start, so that the menus are laid out at this size from the beginning.
        BeforeEachStart = host => host.Screen.Resize(width, height, fullScreen: false);
        Start();
        Complete(completed);
        Press("Play");
        Open();
        SavePicture("achievements");
        Press("Tables");
        Host.RunSeconds(1);
        SavePicture("trays");
    }
}
