/*
 * Builds two ranking screens and the menu that leads to them. The screens share a pattern: create
 * a renderer with a RankItem as its row template, build the panels, hand the renderer the Content
 * of their lists, and frame the result for that renderer. The menu has no lists; its buttons call
 * a RankingsMenu, which does the going.
 */
using ravirorade.utils;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using vorn.src.leaderboards;

namespace Tricks.Older;

/// <summary>The older rankings: one screen for each service that knows them, and the way there.</summary>
internal static class RankingScreens
{
    private const float PanelTop = 100;
    private const float PanelHeight = 640;

    /// <summary>As the lobby tells them.</summary>
    public static SceneObject OfLobby()
    {
        var rankings = new LeaderboardDialogRenderer { entryPrefab = RankItem.Build() };
        var back = rankings.GoingBack();
        var panel = RankPanel.Build(Room.PanelPlace()).Its(out RankPanel lists);
        // The renderer gets the scroll view of everyone's list only, but the contents of both
        // lists.
        rankings.rankingsScrollRect = lists.AllPlayers;
        (rankings.rankingsList, rankings.friendsList) = (lists.AllPlayers.Content!, lists.FriendsOnly.Content!);

        var clock = TowerClock.Build(scale: 0.7f).Its(out TowerClock time);
        time.Time = new TimeOnly(6, 0);
        var content = new SceneObject("Rankings")
        {
            Place.Fill(), Room.Beside(clock, Room.RailAboveSeats, Figures.Standing("BellsMonarch", 320, Room.RailAboveSeats, 1.1f)),
            Room.Frame(Room.Title("leaderboard.title", back).Localized(), panel), Templates(rankings.entryPrefab),
        };
        // The rows can't be pressed, so the first selection is the scroll bar of everyone's list,
        // the one that shows at the start.
        return Frames.Menu(content, first: lists.AllPlayers.VerticalBar, back).For(rankings);
    }

    /// <summary>As the scoreboard service tells them: for this game, and for all games that it knows.</summary>
    public static SceneObject OfScoreboards()
    {
        var rankings = new VantleLeaderboardDialogRenderer { entryPrefab = RankItem.Build(), client = ZOVConstants.PlatformClient };
        var back = rankings.GoingBack();
        // The panels lie side by side: the first spans 56 to 616 across, the second 664 to 1224,
        // with 48 between them. Both have a heading, since their tabs read alike.
        var game = RankPanel.Build(Place.TopLeft(56, PanelTop, 560, PanelHeight), "older.rankings.game").Its(out RankPanel ofGame);
        var all = RankPanel.Build(Place.TopLeft(664, PanelTop, 560, PanelHeight), "older.rankings.all").Its(out RankPanel ofAll);
        (rankings.rankingsList, rankings.friendsList) = (ofGame.AllPlayers.Content!, ofGame.FriendsOnly.Content!);
        (rankings.overallrankingsList, rankings.overallfriendsList) = (ofAll.AllPlayers.Content!, ofAll.FriendsOnly.Content!);

        var content = new SceneObject("Rankings")
        {
            Place.Fill(), Room.Bare(), Room.Frame(Room.Title("leaderboard.title", back).Localized(), game, all), Templates(rankings.entryPrefab),
        };
        return Frames.Menu(content, first: ofGame.AllPlayers.VerticalBar, back).For(rankings);
    }

    public static SceneObject Menu()
    {
        var menu = new RankingsMenu();
        var close = menu.GoingBack();
        // Kept in a variable because the frame also needs it as the first selection.
        var players = new Button().Calls(menu, static menu => menu.GoToLeaderboards());
        var panel = Panels.Titled("older.rankings", close).Localized().Sized(500, 390).With(
            Way("leaderboard.title", players, y: 110),
            Way("older.rankings.all", new Button().Calls(menu, static menu => menu.GoToVantle()), y: 188),
            Way("achievements.title", new Button().Calls(menu, static menu => menu.GoToChallenges()), y: 266));
        return Frames.Panel(panel, first: players, back: close).For(menu);

        // At a height of 58 and steps of 78, the buttons stand 20 apart.
        static SceneObject Way(string key, Button button, float y) => Buttons.Plain(key, button).Localized().At(Place.AlongTop(58, y, left: 60, right: 60));
    }

    /// <summary>
    /// Holds the row that the renderer has as entryPrefab. The inactive parent keeps the template
    /// itself out of sight.
    /// </summary>
    private static SceneObject Templates(LeaderboardEntry row) => new("Templates", active: false) { row.gameObject };
}
