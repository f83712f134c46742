using Stage;
using Vesk.messages;
using zyv.core.commands;

namespace zyv.core.match.tovarin;

/// <summary>A queue that makes commands of messages, and blocks until the last of them has run.</summary>
public abstract class BlockingQueue : ITovarinExecutionQueue
{
    protected Command? blocker;

    public virtual bool Blocking => blocker is { Completed: false };

    public void Enqueue(IGameMessage message)
    {
        Enqueue(message, out var error);
        if (error.Exception is { } exception)
            throw exception;
    }

    public abstract void Enqueue(IGameMessage message, out ErrorInfo error);

    /// <summary>The error for a message that doesn't belong here. It is logged as a warning.</summary>
    protected static ErrorInfo Refusal(string why)
    {
        ErrorInfo error = new() { Code = MatchErrors.SEQUENCE_COULD_NOT_BE_PARSED, Exception = new InvalidOperationException(why) };
        Log.Warning($"{error}");
        return error;
    }
}
