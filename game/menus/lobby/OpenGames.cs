/*
 * Builds the lobby's panel of open games and fills in the fields of the lobby behaviour that the
 * caller hands over. Build makes the toggle, the row prefab, two notices for an empty list and a
 * spinner, and stores each on the behaviour. It then passes them to Panel, which only lays things
 * out and needs no behaviour.
 */
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using zyv.core.ui.circuitBehaviours;

namespace Tricks.Menus;

/// <summary>The panel with the games that wait in the lobby, and the way to a new one.</summary>
internal static class OpenGames
{
    /// <summary>
    /// The title stops 310 from the right because the toggle row added in Build takes 32 + 268 =
    /// 300 there.
    /// </summary>
    private const float Margin = 32;

    public static SceneObject Build(OnlineMatchesPromptBehaviour lobby, Button create)
    {
        lobby.CreateGameButton = create;
        lobby.passwordGameToggle = new Toggle().Calls(lobby, static (lobby, _) => lobby.Event_ToggleShowPasswordGames());
        var entering = new DataCompositionEvents();
        // Rows know only this event hub and not the lobby, so a join goes from the row through the
        // hub to Event_JoinGame.
        entering.dataCompositionEvents.Call(lobby, static (lobby, game) => lobby.Event_JoinGame(game!));
        lobby.itemPrefab = OpenGameRow.Build(entering);
        lobby.noGames = EmptyList.Build("KeysSwan", "playonline.open.none");
        lobby.hiddenGames = EmptyList.Build("KeysSwan", "playonline.open.hidden");
        // This and the two notices share one area in Panel, so all three start inactive, or they
        // would lie over each other.
        lobby.gameListSpinner = Marks.Spinner(72).At(Place.Centre(72, 72));
        (lobby.noGames.IsActive, lobby.hiddenGames.IsActive, lobby.gameListSpinner.IsActive) = (false, false, false);
        // The list is built around the prefab's own object, so itemPrefab must be set by now.
        return Panel(Lists.Scrolling(lobby.itemPrefab.gameObject), create, lobby.noGames, lobby.hiddenGames, lobby.gameListSpinner)
            .With(Toggles.Row("playonline.open.locked", lobby.passwordGameToggle).Localized().At(Place.TopRight(Margin, 26, 268, 44)));
    }

    /// <param name="insteadOfGames">Stand where the rows would.</param>
    public static SceneObject Panel(SceneObject list, Button create, params SceneObject[] insteadOfGames) => new("Open games")
    {
        new Panel(Surfaces.Panel),
        Texts.Line("playonline.open.title", Letters.Display(28)).Localized().At(Place.AlongTop(44, y: 26, left: Margin, right: 310)),
        list.At(Place.Fill(12, 78, 8, 100)),
        new SceneObject("Instead of games") { Place.Fill(Margin, 84, Margin, 64), insteadOfGames },
        Buttons.Brass("playonline.create", create, icon: "add").Localized().At(Place.AlongBottom(60, y: 30, left: Margin, right: Margin)),
    };
}
