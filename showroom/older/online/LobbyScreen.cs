/*
 * Builds the lobby's list of open games around one TricksRankedGameSelect. The rows come from a
 * prefab that is made here and kept in the tree under an inactive object. A row reports its game
 * through the shared events object, which passes it on to the lobby to join; the create button
 * leads to the set-up dialog instead.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using tricks.menus;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core.prefabs.prefabProvider;
using zyv.core.ui.circuitBehaviours;

namespace Tricks.Older;

/// <summary>The games that wait in the lobby. Its twin shows the player's own beside them; here they have a screen to themselves.</summary>
internal static class LobbyScreen
{
    public static SceneObject Build()
    {
        var (lobby, entering) = (new TricksRankedGameSelect(), new DataCompositionEvents());
        entering.dataCompositionEvents.Call(lobby, static (lobby, game) => lobby.Event_JoinGame(game!));
        // The row gets the same events object that the lobby listens to; with another one its
        // presses would not arrive.
        lobby.rows = new ProviderInstantiator { BasicPrefab = OpenGameRow.Build(entering, "older.join") };
        lobby.noGames = EmptyList.Build("KeysSwan", "playonline.open.none");
        // The words for an empty list start hidden, so they do not show before the lobby knows its
        // games.
        lobby.noGames.IsActive = false;

        var list = Lists.Scrolling().Its(out ScrollView view);
        view.Content!.gameObject.Add(lobby.rows);
        var create = new Button().Calls(lobby, static lobby => lobby.Goto<ConfigureGameDialog>());
        var back = lobby.GoingBack();
        var content = new SceneObject("Lobby")
        {
            Place.Fill(), Room.Bare(),
            Room.Frame(Room.Title("menu.multiplayer", back).Localized(), OpenGames.Panel(list, create, lobby.noGames).At(Place.TopLeft(320, 100, 640, 640))),
            new SceneObject("Templates", active: false) { lobby.rows.BasicPrefab.gameObject },
        };
        return Frames.Menu(content, first: create, back).For(lobby);
    }
}
