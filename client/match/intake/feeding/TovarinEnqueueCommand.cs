using System.Collections;
using Vesk.messages;
using zyv.core.commands;

namespace zyv.core.match.tovarin;

/// <summary>Feeds one message to the queues. It ends with the first that refuses it.</summary>
public class TovarinEnqueueCommand(IGameMessage message, IReadOnlyCollection<ITovarinExecutionQueue> queues) : Command
{
    public ErrorInfo Error { get; private set; }

    public bool Succeeded => Error.Succeeded;

    protected override IEnumerator execute()
    {
        foreach (var queue in queues)
        {
            queue.Enqueue(message, out var error);
            Error = error;
            if (error.Failed)
                yield break;
            while (queue.Blocking)
                yield return null;
        }
    }
}
