/*
 * Checks the way from the session through GameMessageListener into GameMessageQueue, which counts
 * and hands out messages by GameID, the oldest of a game first.
 */
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.match.messages;
using zyv.core.match.messages.incoming;
using zyv.core.session;

namespace Tests.match.intake;

public sealed class GameMessageQueueTests : ClientTest
{
    [Test]
    public void The_listener_sorts_messages_by_their_game_in_their_order_of_arrival()
    {
        var (session, queue) = (Managers.Add(new SessionProvider()), Managers.Add(new GameMessageQueue()));
        Managers.Add(new GameMessageListener());
        Host.RunFrames();
        var (one, other) = (new GameID(), new GameID());

        foreach (var message in new GameMessage[] { new GamePaused { GameID = one }, new GameEnded { GameID = other }, new GameEnded { GameID = one } })
            session.DispatchOfflineMessage(message, sanitize: true);
        // This message is given no GameID and must not disturb the counts: 2 for the first game, 1
        // for the other and 0 for an ID that no message had.
        session.DispatchOfflineMessage(new PlayerNotInGame(), sanitize: true);

        Assert.That(new[] { one, other, new GameID() }.Select(queue.GetCount), Is.EqualTo(new[] { 2, 1, 0 }));
        Assert.That(queue.Dequeue(one), Is.InstanceOf<GamePaused>());
        Assert.That(queue.Dequeue(one), Is.InstanceOf<GameEnded>());
    }
}
