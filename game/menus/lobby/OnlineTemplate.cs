/*
 * Builds the screen for OnlineMatchesPrompt and registers its builder at start. Two behaviours
 * share it: one serves the open games, the way back and the creation of a game, the other the
 * player's own games. Each is passed to the builder of its panel, which connects it, and both are
 * attached to the menu's root at the end.
 */
using lib.tricks_client.match.prompts.behaviours;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Look;
using tricks.match.prompts.behaviours;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;

[assembly: RunAtStart(typeof(OnlineTemplate), nameof(OnlineTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The hub of online play: on the left the games that wait for somebody, on the right the player's own.</summary>
internal static class OnlineTemplate
{
    public static void Register() => Templates.For<OnlineMatchesPrompt>(static () =>
    {
        var (lobby, games) = (new TricksOnlineMatchesPromptBehaviour(), new TricksContinueGamePromptBehaviour());
        var back = new Button().Calls(lobby, static lobby => lobby.Event_Back());
        var create = new Button().Calls(lobby, static lobby => lobby.Event_CreateGame());
        var content = new SceneObject("Online")
        {
            Place.Fill(), Room.Bare(),
            Room.Frame(
                Room.Title("menu.multiplayer", back).Localized(),
                OpenGames.Build(lobby, create).At(Place.TopLeft(56, 100, 624, 640)), OwnGames.Build(games).At(Place.TopLeft(712, 100, 512, 640))),
            InTheCorner(RankingsButton.Build(NamePlace.BelowAtRight), step: 2), InTheCorner(FriendsButton.Build(NamePlace.BelowAtRight), step: 1),
        };
        return Frames.Menu(content, first: create, back).With(lobby, games).With(SettingsButton.InMenu(NamePlace.BelowAtRight));
    });

    /// <summary>In the row that the gear begins.</summary>
    private static SceneObject InTheCorner(SceneObject round, int step) => round.At(Place.TopRight(20 + 60 * step, 20, 48, 48));
}
