using System.Collections.Concurrent;

namespace Stage;

/// <summary>
/// Brings awaited work back to the thread of the frames. Once a frame it runs what was queued before it began, no more:
/// some loops queue themselves again at once, and running them to their end would hang the window.
/// </summary>
internal sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> queue = new();
    private readonly int threadId = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback work, object? state) => queue.Enqueue((work, state));

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (Environment.CurrentManagedThreadId == threadId)
        {
            work(state);
            return;
        }

        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(_ =>
        {
            try
            {
                work(state);
                done.SetResult();
            }
            catch (Exception exception)
            {
                done.SetException(exception);
            }
        }, null);
        done.Task.GetAwaiter().GetResult();
    }

    public override SynchronizationContext CreateCopy() => this;

    public void RunQueued()
    {
        for (var left = queue.Count; left > 0 && queue.TryDequeue(out var entry); left--)
        {
            try
            {
                entry.Work(entry.State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}
