/*
 * Listens to the session from start to destruction and sorts by type: game messages with the id
 * that the GameMessageQueueBase observes go into it, others are logged and dropped, and a
 * MatchFound may turn it to another game.
 */
using marro.match.selectionUnblocking;
using Stage;
using Vesk.json.events;
using Vesk.messages;
using zyv.core;
using zyv.core.match.messages.incoming;
using zyv.core.matchmaking.messages.incoming;
using zyv.core.session;

namespace ravirorade.match.vesk;

/// <summary>Picks the messages of the table's game out of all that the client hears. It is called in the midst of a rule, so it only enqueues.</summary>
public class ZOVMatchMessageDispatcher : Component, IOnStarted, IOnDestroyed
{
    private SessionProvider? session;
    private GameMessageQueueBase gameQueue = null!;

    public void OnStarted()
    {
        session = SessionProvider.Find();
        gameQueue = Finder.FindOrThrow<GameMessageQueueBase>();
        session.AddListener<NetworkMessageEvent>(handle);
    }

    public void OnDestroyed() => session.OrNone()?.RemoveListener<NetworkMessageEvent>(handle);

    private void handle(NetworkMessageEvent message)
    {
        switch (message)
        {
            // Stands before the id test, so it is neither queued nor reported.
            case PlayerStillInGame:
                break;
            case IGameMessage ours when ours.GameID == gameQueue.GameID:
                gameQueue.Enqueue(ours);
                break;
            case IGameMessage other:
                Log.Warning(
                    $"Received unexpected game message. GameID does not match gameMessage: {other.GameID}, gameQueue: {gameQueue.GameID} message: {other}");
                break;
            // A repeat for the game already observed leaves the waiting messages alone; one for
            // another game empties the queue.
            case MatchFound found:
                gameQueue.MatchFound(found);
                break;
        }
    }
}
