/*
 * Checks that menu entries which need a service explain its absence in a message when the game
 * runs without one, and that Escape leads back to the list they were chosen from.
 */
using Stage.Drawing;
using Stage.Input;
using Tricks.Gallery;
using Tricks.Older;
using vorn.src.menus;

namespace Tests;

/// <summary>The older menus as the game comes: without any service.</summary>
public sealed class OfflineMenusTests : WholeGameTest
{
    protected override void Load() => Showpieces.Load("older-menus");

    [TestCase("More games", "No other games")]
    [TestCase("Any opponent", "This copy of the game has no online services")]
    [TestCase("New online game", "This copy of the game has no online services")]
    [TestCase("Rankings of the lobby", "This copy of the game has no online services")]
    public void What_needs_a_service_says_so_and_leads_back(string way, string words)
    {
        Launch();
        Press("More screens", With.Keys);
        Press(way, With.Keys);
        Game.RunUntil(() => !IsInputBlocked && Words.Exists(text => text.Contains(words)));
        Host.RunSeconds(0.5f);
        Host.Press(Key.Escape);
        // Both parts are needed: the message must be gone and MoreScreens still open. An Escape
        // that closed both, back to the home screen, would never meet this.
        Game.RunUntil(static () => !IsInputBlocked && DialogRenderer.IsOpen<MoreScreens>() && !DialogRenderer.IsOpen<OkDialog>());
    }
}
