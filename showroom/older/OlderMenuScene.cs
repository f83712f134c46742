using marro;
using ravirorade.menus;
using Stage;
using Tricks.Menus;
using Tricks.Solo;
using vorn.src.menus;
using zyv.core;

namespace Tricks.Older;

/// <summary>The scene between matches, with the older screens in it.</summary>
internal static class OlderMenuScene
{
    public static SceneObject[] Build() =>
    [
        .. MenuScene.BuildWithoutNotices(),

        // A dialog's model reports to an update manager, and the menus have no other.
        new SceneObject("Older services", Finder.TAG)
        {
            new UpdateManager(), new PoolManager(), new DialogRendererStack { stackZBuffer = 0 }, new HomeWhenEmpty(), new OlderLobby(),
            new ConfigureMultiTouch(),
        },
        .. OlderScreens.OfMenus(),
        PointsToast.Build(),
        new AchievementsScreen().Build(),
        NewsBoard.Services(),
    ];
}
