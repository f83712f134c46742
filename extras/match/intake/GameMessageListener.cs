/*
 * Listens to the session from start to destruction and hands on only game messages, which the
 * queue then keeps apart by game ID.
 */
using Stage;
using Vesk.json.events;
using Vesk.messages;
using zyv.core.session;

namespace zyv.core.match.messages;

/// <summary>Fills the <see cref="GameMessageQueue"/> with the messages of every game.</summary>
public class GameMessageListener : Component, IOnStarted, IOnDestroyed
{
    private GameMessageQueue queue = null!;
    private SessionProvider? sessionProvider;

    public void OnStarted()
    {
        queue = GameMessageQueue.Find();
        sessionProvider = SessionProvider.Find();
        // Comes last, because Keep uses the queue without a null check.
        sessionProvider.AddListener<NetworkMessageEvent>(Keep);
    }

    /// <summary>
    /// Skips the removal if the provider is already gone.
    /// </summary>
    public void OnDestroyed() => sessionProvider.OrNone()?.RemoveListener<NetworkMessageEvent>(Keep);

    private void Keep(NetworkMessageEvent message)
    {
        if (message is IGameMessage ofGame)
            queue.Enqueue(ofGame);
    }
}
