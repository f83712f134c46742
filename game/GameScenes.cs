using Stage;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Menus;
using zyv.core;

namespace Tricks;

/// <summary>The scenes that <see cref="ChangeScene"/> can lead to.</summary>
internal static class GameScenes
{
    public static void Register()
    {
        RegisterPassages();
        Scenes.Register(SceneNames.Splash, SplashScene.Build);
        Scenes.Register(SceneNames.Menus, MenuScene.Build);
        Playmat.Register(Playmat.Build);
    }

    /// <summary>What only lies between two scenes.</summary>
    public static void RegisterPassages()
    {
        Scenes.Register(SceneNames.EmptyScene, OnlyLacquer);
        Scenes.Register(SceneNames.Loading, OnlyLacquer);
    }

    /// <summary>What is passed through without a curtain must not show as a black frame.</summary>
    private static SceneObject[] OnlyLacquer() => [new SceneObject("Screen") { Design.Canvas(sortingOrder: -1), Ground.Build() }];
}
