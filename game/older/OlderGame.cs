using Stage;
using Tricks.Matches;
using zyv.core;

namespace Tricks.Older;

/// <summary>
/// The game with its older screens: the same services and the same two scenes, to which those screens are added. Only
/// <c>./play --show older-menus</c> starts it.
/// </summary>
internal static class OlderGame
{
    /// <summary>The menus open with the older home screen. After a match they show the landing menu, as always.</summary>
    public static void OpenMenus() => Managers.Start(RegisterScenes).Advance();

    /// <summary>Without a splash the start leads straight to the menus, and opens none there.</summary>
    private static void RegisterScenes()
    {
        GameScenes.RegisterPassages();
        Scenes.Register(SceneNames.Menus, OlderMenuScene.Build);
        Playmat.Register(Playmat.Build);
    }
}
