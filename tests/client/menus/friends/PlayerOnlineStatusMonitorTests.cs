/*
 * Follows one player through the status monitor by dispatching join and leave events through the
 * hub, then destroys the monitor's scene object and dispatches once more.
 */
using Networking.service;
using ravirorade.ui;
using Stage;
using Vesk.json.events;
using Vesk.utils.ids;
using static ravirorade.ui.PlayerOnlineStatusMonitor;

namespace Tests;

public sealed class PlayerOnlineStatusMonitorTests : SessionTest
{
    [Test]
    public void Players_are_there_from_their_coming_to_their_going_and_nobody_listens_for_a_table_that_is_gone()
    {
        var monitor = new PlayerOnlineStatusMonitor();
        var table = new SceneObject("Table") { monitor }.EnterScene();
        List<(AccountID, Status)> told = [];
        Assert.That(monitor.GetStatus(Zoe), Is.EqualTo(Status.Offline));

        Tell(new GameSessionJoined { PlayerAccountID = Zoe });
        Assert.That(monitor.GetStatus(Zoe), Is.EqualTo(Status.Online));

        // Subscribed only after the join, so the list should hold the leaving and nothing else.
        monitor.OnStatusChanged += (player, status) => told.Add((player, status));
        Tell(new GameSessionLeft { PlayerAccountID = Zoe });
        // Destroying the table must end the monitor's subscription. The join that follows then
        // finds no handler, which the hub logs once, and adds nothing to the list.
        table.DestroyNow();
        Hub.DispatchOfflineMessage(new GameSessionJoined { PlayerAccountID = Zoe }, sanitize: false);
        Assert.That(told, Is.EqualTo([(Zoe, Status.Offline)]));
        Assert.That(Logged, Has.Exactly(1).Contains("Dropping unhandled event"));
    }

    private void Tell(ZYVEvent message) => Hub.DispatchOfflineMessage(message, sanitize: true);
}
