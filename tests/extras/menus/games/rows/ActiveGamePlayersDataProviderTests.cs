/*
 * Checks that ActiveGamePlayersDataProvider shows one piece for each player of a game, and that
 * the pieces follow when the players change.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Vesk;
using Vesk.utils.ids;
using zyv.core.data;

namespace Tests;

public sealed class ActiveGamePlayersDataProviderTests : LobbyTest
{
    [Test]
    public void A_row_shows_a_piece_for_each_player_and_hides_those_left_over()
    {
        var game = new SaveMetaData { gameID = new GameID(), names = [Mira, Corvin] };
        var data = new ReconnectableGameData(game);
        var (players, piece) = (new SceneObject("Players"), new SubscriptionProvider());
        // An inactive piece that serves as the pattern through entry.
        players.Add(new SceneObject("Piece", active: false) { piece });
        new SceneObject("Row") { new SubscriptionProvider { Data = new DataComposition(data) }, new ActiveGamePlayersDataProvider { entry = piece }, players }.EnterScene();
        Assert.That(Shown(), Is.EqualTo(data.Players).And.Exactly(2).Items);

        game.names = [Corvin];
        // Updates the same data object, so the row must notice the change by itself.
        data.UpdateWith(game);
        // Two pieces were shown before; the one left over must no longer be among those found.
        Assert.That(Shown(), Is.EqualTo(data.Players).And.Exactly(1).Items);

        IEnumerable<DataComposition?> Shown()
        {
            Host.RunFrames(1);
            return players.GetAllBelow<SubscriptionProvider>().Select(shown => shown.Data);
        }
    }
}
