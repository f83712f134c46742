using Stage;
using Tricks.Matches;
using Tricks.Menus;
using zyv.core;

namespace Tricks;

/// <summary>The scenes that <see cref="ChangeScene"/> can lead to.</summary>
internal static class GameScenes
{
    public static void Register()
    {
        Scenes.Register(SceneNames.EmptyScene, static () => []);
        Scenes.Register(SceneNames.Loading, static () => []);
        Scenes.Register(SceneNames.Menus, MenuScene.Build);
        Playmat.Register();
    }
}
