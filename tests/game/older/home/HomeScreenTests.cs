/*
 * Opens a screen from the older home with the keys, then checks that Escape leads back home; each
 * case names the button and the dialog it must open.
 */
using ravirorade.menus;
using Stage.Drawing;
using Stage.Input;
using Tricks.Older;
using vorn.src.challenges;
using vorn.src.menus;

namespace Tests;

public sealed class HomeScreenTests : OlderGameTest
{
    [TestCase("More screens", typeof(MoreScreens))]
    [TestCase("Achievements", typeof(GameChallengeDialogRenderer))]
    [TestCase("Quit", typeof(QuitConfirmDialog))]
    public void Escape_leads_back_from_each_way(string way, Type screen)
    {
        Open();
        Press(way, With.Keys);
        // The dialog must be the only one and of exactly this type, and input must be free again,
        // or the Escape below could come too early.
        Game.RunUntil(() => Showing is [var only] && only.GetType() == screen && !IsInputBlocked);
        Host.RunSeconds(0.5f);
        SavePicture($"older-{screen.Name}");
        Host.Press(Key.Escape);
        AwaitScreen<GameSelectMenu>();
        Host.RunSeconds(0.5f);
        SavePicture("older-home");
    }
}
