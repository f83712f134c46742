/*
 * Checks that ActiveGameLastTurnTimeRenderer writes lastMove, given in Unix milliseconds, into its
 * label as local date and time.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Vesk;
using Vesk.utils.ids;
using zyv.core.data;

namespace Tests;

public sealed class ActiveGameLastTurnTimeRendererTests : LobbyTest
{
    [Test]
    public void A_row_tells_when_somebody_last_played()
    {
        var game = new SaveMetaData { gameID = new GameID(), names = [Mira, Corvin], lastMove = 1798325000000 };
        var time = new Label();
        new SceneObject("Row") { new SubscriptionProvider { Data = new DataComposition(new ReconnectableGameData(game)) }, time, new ActiveGameLastTurnTimeRenderer() }.EnterScene();
        Host.RunFrames(1);
        // The expected text uses the same conversion and the current culture, so the test doesn't
        // depend on the time zone or language of the machine.
        Assert.That(time.Text, Is.EqualTo($"{DateTimeOffset.FromUnixTimeMilliseconds(game.lastMove).LocalDateTime:g}"));
    }
}
