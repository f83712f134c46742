using marro.match.selectionUnblocking;
using Utils;
using Vesk.messages;
using Vesk.messages.sequence;
using zyv.core;
using zyv.core.match;

namespace vorn.match;

/// <summary>The messages that wait to be shown. It knows that the game is over long before the table shows it.</summary>
public class SimpleGameMessageQueue : GameMessageQueueBase
{
    private readonly Queue<IGameMessage> queue = new();
    private IGameMessage? ending;

    /// <summary>The results have arrived, whether they are shown yet or not.</summary>
    public bool GameCompletedRcvd => ending is not null;

    /// <summary>They stay for whoever has already left the table.</summary>
    public ZOVGameResults? Results => ending as ZOVGameResults;

    public override int Count => queue.Count;

    /// <param name="filterPredicate">True for what <b>stays</b>.</param>
    public void RemoveWhere(Predicate<IGameMessage> filterPredicate) => queue.KeepOnly(filterPredicate);

    protected override void enqueue(IGameMessage message)
    {
        queue.Enqueue(message);
        checkForGameEndConditions(message);
    }

    protected override IGameMessage dequeue() => queue.Dequeue();

    protected override void clear()
    {
        queue.Clear();
        ending = null;
    }

    protected virtual void checkForGameEndConditions(IGameMessage message)
    {
        if (message is not SequenceMessage { Msg: { } inner } || !isGameEndMessage(inner))
            return;
        ending = inner;
        Finder.TryFind<VeskOnlineMatch>()?.gameOver = true;
    }

    protected virtual bool isGameEndMessage(IGameMessage msg) => msg is ZOVGameResults;
}
