using Stage;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.matchmaking.messages.incoming;

namespace marro.match.selectionUnblocking;

/// <summary>Keeps the messages of one game in their order of arrival, until the table has time for them.</summary>
public abstract class GameMessageQueueBase : DataProvider, IOnCreated
{
    /// <summary>The game whose messages it keeps. None at first.</summary>
    public GameID? GameID { get; private set; }

    public abstract int Count { get; }

    /// <summary>Forgets all that it holds, even if the game is the same.</summary>
    public void Observe(GameID? gameID)
    {
        GameID = gameID;
        clear();
    }

    /// <summary>Turns to that game, unless it observes it already.</summary>
    public void MatchFound(MatchFound message)
    {
        if (message.GameID != GameID)
            Observe(message.GameID);
    }

    /// <summary>A message of another game is dropped.</summary>
    public void Enqueue(IGameMessage message)
    {
        if (message.GameID is null)
            throw new InvalidOperationException($"GameID is null: {message.GetType()}");
        if (message.GameID == GameID)
            enqueue(message);
    }

    public IGameMessage Dequeue() => dequeue();

    void IOnCreated.OnCreated() => Initialized = true;

    protected abstract void enqueue(IGameMessage message);

    protected abstract IGameMessage dequeue();

    protected abstract void clear();
}
