using Stage;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.match.messages;

/// <summary>For a scene that follows several games at once: a queue of messages for each.</summary>
public class GameMessageQueue : DataProvider, IOnCreated
{
    private readonly Dictionary<GameID, Queue<IGameMessage>> queues = [];

    public static GameMessageQueue Find() => Get<GameMessageQueue>();

    public void Enqueue(IGameMessage message)
    {
        if (!queues.TryGetValue(message.GameID!, out var queue))
            queues[message.GameID!] = queue = [];
        queue.Enqueue(message);
    }

    /// <summary>Fails if that game has none.</summary>
    public IGameMessage Dequeue(GameID game) => queues[game].Dequeue();

    public int GetCount(GameID game) => queues.GetValueOrDefault(game)?.Count ?? 0;

    void IOnCreated.OnCreated() => Initialized = true;
}
