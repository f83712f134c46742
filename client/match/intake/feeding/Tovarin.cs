using System.Collections;
using Stage;
using Vesk.messages;
using Vesk.messages.sequence;

namespace zyv.core.match.tovarin;

/// <summary>
/// Feeds one message at a time to each of its queues in turn, and waits at each while it blocks. That is why a choice opens only
/// when the cards before it are nearly there. Whatever comes before the game's state is dropped.
/// </summary>
public class Tovarin(params ITovarinExecutionQueue[] queues)
{
    /// <summary>A server may wrap the state in a sequence of this name.</summary>
    internal const string StateSequence = "SerializedGameStateSequence";

    private readonly IReadOnlyList<ITovarinExecutionQueue> queues = [.. queues];
    private bool initialized;

    /// <param name="message">The next one may come only when the routine has ended.</param>
    /// <param name="routine">To be stepped once a frame; a queue's error is thrown there. None for a message that is dropped.</param>
    public void Enqueue(IGameMessage message, out IEnumerator? routine) => routine = process(message) ? Feed(message) : null;

    /// <summary>Like <see cref="Enqueue"/>, as a command that reports a queue's error.</summary>
    public void Process(IGameMessage message, out TovarinEnqueueCommand? command) => command = process(message) ? new(message, queues) : null;

    private bool process(IGameMessage message)
    {
        if (initialized)
            return true;

        switch (message)
        {
            case SequenceMessage { Msg: StartSequence { Name: StateSequence } }:
                return true;
            case SequenceMessage { Msg: SerializedGameState }:
                return initialized = true;
            case SequenceMessage early:
                Log.Error($"Tovarin is not initialized: Skipping {early.Msg?.GetType()}");
                return false;
            default:
                Log.Error($"Received a non-SequenceMessage GameMessage while Tovarin is not initialized: Skipping {message.GetType()}");
                return false;
        }
    }

    private IEnumerator Feed(IGameMessage message)
    {
        foreach (var queue in queues)
        {
            queue.Enqueue(message);
            while (queue.Blocking)
                yield return null;
        }
    }
}
