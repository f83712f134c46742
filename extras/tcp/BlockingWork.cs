using System.Collections;
using zyv.core.commands;

namespace zyv.core.trellServer;

/// <summary>Does on a thread of its own what has to wait for a server. An exception there becomes the status.</summary>
/// <param name="giveUp">Ends the wait when the command is stopped, since nothing else could stop that thread.</param>
internal sealed class BlockingWork<T>(Func<T> work, Action giveUp) : FailableCommand
{
    /// <summary>None before the end, and after a failure.</summary>
    public T? Result { get; private set; }

    protected override IEnumerator execute()
    {
        var task = Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        var hasEnded = false;
        try
        {
            while (!task.IsCompleted)
                yield return null;
            hasEnded = true;
        }
        finally
        {
            if (!hasEnded)
                giveUp();
        }

        if (task.Exception is { } failure)
            Outcome = failure.GetBaseException();
        else
            Result = task.Result;
    }
}
