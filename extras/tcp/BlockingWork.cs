using System.Collections;
using zyv.core.commands;

namespace zyv.core.trellServer;

/// <summary>
/// Does on a thread of its own what has to wait for a server. An exception there becomes the status. Nothing stops that thread
/// but the end of its wait, such as the closing of its socket.
/// </summary>
internal sealed class BlockingWork<T>(Func<T> work) : FailableCommand
{
    /// <summary>None before the end, and after a failure.</summary>
    public T? Result { get; private set; }

    protected override IEnumerator execute()
    {
        var task = Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        while (!task.IsCompleted)
            yield return null;
        if (task.Exception is { } failure)
            Outcome = failure.GetBaseException();
        else
            Result = task.Result;
    }
}
