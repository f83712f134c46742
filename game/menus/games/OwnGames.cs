/*
 * Builds the panel of the player's games and hands its parts to a
 * TricksContinueGamePromptBehaviour. Build makes the refresh button, the prototype row and three
 * notices, stores them in the behaviour's fields, and places them with the help of Panel, which
 * knows nothing of the behaviour. It doesn't attach the behaviour to anything; that is left to the
 * caller.
 */
using lib.tricks_client.match.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>The panel with the player's own games, under way and just finished.</summary>
internal static class OwnGames
{
    private const float Margin = 32;

    /// <param name="games">Belongs on the screen's root.</param>
    public static SceneObject Build(TricksContinueGamePromptBehaviour games)
    {
        var refresh = new Button().Calls(games, static games => games.Event_Refresh());
        games.browserButton = refresh;
        games.itemPrefab = OwnGameRow.Build(games);
        games.noGames = EmptyList.Build("MoonsWoodcutter", "games.none");
        games.gameListSpinner = Marks.Spinner(72).At(Place.Centre(72, 72));
        // Placed below, it reaches from 18 to 58 above the bottom. That covers the note, at 18 to
        // 38, and stays clear of the list, which ends at 60.
        games.couldNotLoad = Failure();
        (games.noGames.IsActive, games.gameListSpinner.IsActive, games.couldNotLoad.IsActive) = (false, false, false);

        // The prototype row goes into the scrolling list itself and doesn't show there, being
        // inactive. The failure is added to the finished panel and not to the notices, because
        // those fill the area of the rows and it belongs lower.
        var panel = Panel(refresh, Lists.Scrolling(games.itemPrefab.gameObject), games.noGames, games.gameListSpinner)
            .With(games.couldNotLoad.At(Place.AlongBottom(40, y: 18, left: Margin, right: Margin))).Its(out RectangleTransform pane);
        games.activeGamesPane = pane;
        return panel;
    }

    /// <param name="insteadOfGames">Stand where the rows would.</param>
    public static SceneObject Panel(Button refresh, SceneObject list, params SceneObject[] insteadOfGames) => new("Own games")
    {
        new Panel(Surfaces.Panel),
        Texts.Line("games.title", Letters.Display(28)).Localized().At(Place.AlongTop(44, y: 26, left: Margin, right: 150)),
        ButtonName.On(Buttons.Round("refresh", refresh).At(Place.TopRight(Margin, 27, 42, 42)), "games.refresh", NamePlace.Left),
        list.At(Place.Fill(12, 76, 8, 60)),
        new SceneObject("Instead of games") { Place.Fill(Margin, 84, Margin, 64), insteadOfGames },
        Texts.Line("games.note", Letters.Note, Alignment.Centre).Localized().At(Place.AlongBottom(20, y: 18, left: Margin, right: Margin)),
    };

    /// <summary>In the place of the note.</summary>
    private static SceneObject Failure() => new SceneObject("Failure")
    {
        new Panel(Surfaces.Alert), new HorizontalLayout { Spacing = 8, Alignment = Alignment.Centre },
        Marks.Icon("alert", 18, Palette.Danger), new SceneObject("Words") { Texts.Fitted("games.failed", Letters.Text(15, FontWeight.SemiBold).In(Palette.Danger)) },
    }.Localized();
}
