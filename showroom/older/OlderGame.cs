using System.Collections;
using marro;
using Stage;
using Tricks.Matches;
using Tricks.Solo;
using zyv.core;
using zyv.core.commands;

namespace Tricks.Older;

/// <summary>
/// The game with its older screens: the same services and the same two scenes, to which those screens are added. Only
/// <c>./play --show older-menus</c>, <c>older-news</c> and <c>older-table</c> start it.
/// </summary>
internal static class OlderGame
{
    /// <summary>The menus open with the older home screen. After a match they show the landing menu, as always.</summary>
    public static void OpenMenus() => Start().Advance();

    /// <summary>The same, but with the news before the home screen.</summary>
    public static void OpenNews()
    {
        OpenMenus();
        CommandUtil.Execute(ShowNews());

        static IEnumerator ShowNews()
        {
            NewsBoard? board;
            while (!Finder.TryFind(out board))
                yield return null;
            yield return board.Show();
        }
    }

    /// <summary>A match against the computer.</summary>
    public static void OpenTable()
    {
        Start();
        CommandUtil.Execute(new PlayOrContinue(Setups.Solo()));
    }

    private static GameInit Start()
    {
        var startUp = Managers.Start(RegisterScenes);
        startUp.gameObject.Add(new OlderWords());
        BetweenScenes.Install();
        return startUp;
    }

    /// <summary>Without a splash the start leads straight to the menus, and opens none there.</summary>
    private static void RegisterScenes()
    {
        GameScenes.RegisterPassages();
        Scenes.Register(SceneNames.Menus, OlderMenuScene.Build);
        Playmat.Register(OlderPlaymat.Build);
    }
}
