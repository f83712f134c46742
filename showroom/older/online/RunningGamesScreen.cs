/*
 * Builds the list of the player's running games around one ContinueGameMenu, which gets the row
 * prefab, the scroll view and the words for an empty list. Its buttons refresh the list, dismiss
 * the screen or go on to the open games. The prefab is kept in the tree under an inactive object,
 * apart from the list that shows the games.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core;

namespace Tricks.Older;

/// <summary>The player's own online games, which their twin shows beside the open ones.</summary>
internal static class RunningGamesScreen
{
    public static SceneObject Build()
    {
        var games = new ContinueGameMenu
        {
            client = ClientVersion.Client, gameEntryPrefab = RunningGameRow.Build(), noActiveGames = EmptyList.Build("MoonsWoodcutter", "games.none"),
        };
        games.noActiveGames.IsActive = false;
        // The scroll view is written into the dialog here, and the next statement takes the place
        // for the entries from it, so the two cannot change places. That statement also stops the
        // view from following the selection, as the rows bring a scroller of their own.
        var list = Lists.Scrolling().Its(out games.scrollRect);
        (games.gameEntryList, games.scrollRect.FollowsSelection) = (games.scrollRect.Content!, false);
        var refresh = new Button().Calls(games, static games => games.Event_Refresh());
        var openGames = new Button().Calls(games, static games => games.GoToOnlineGameSelect());
        var back = games.GoingBack();
        // The list ends at 100 + 564 = 664, which leaves 20 above the lobby button at 684; a
        // taller list needs the button moved as well.
        var content = new SceneObject("Running games")
        {
            Place.Fill(), Room.Bare(),
            Room.Frame(
                Room.Title("menu.multiplayer", back).Localized(),
                OwnGames.Panel(refresh, list, games.noActiveGames).At(Place.TopLeft(392, 100, 496, 564)),
                Buttons.Plain("older.lobby", openGames).Localized().At(Place.TopLeft(392, 684, 496, 56))),
            new SceneObject("Templates", active: false) { games.gameEntryPrefab.gameObject },
        };
        return Frames.Menu(content, first: refresh, back).For(games);
    }
}
