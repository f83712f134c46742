using Stage;
using Tricks.Look;
using Tricks.Matches;
using tricks.notifications;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>The scene between matches: the room with the great clock, over which the menus open as prompts.</summary>
internal static class MenuScene
{
    public static SceneObject[] Build() => [.. BuildWithoutNotices(), new SceneObject("Notices") { new TricksNotifications() }];

    public static SceneObject[] BuildWithoutNotices() =>
    [
        new SceneObject("Screen") { Design.Canvas(sortingOrder: -1), Room.Menu() },
        BackgroundMusic.OfMenus(),
        SettingsButton.OfScene(),
        Prompters.OfScene(),
        Explanations.OfScene(),
        Lobby.OfScene(),
        ConnectionSigns.OfLobby(),
    ];
}
