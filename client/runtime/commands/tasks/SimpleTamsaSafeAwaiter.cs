using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace zyv.core.commands;

/// <summary>What an asynchronous function waits on while a command runs for it. It goes on on the main thread.</summary>
public class SimpleTamsaSafeAwaiter : INotifyCompletion
{
    private readonly Lock access = new();
    private Action? _continuation;
    private Exception? exception;

    public bool IsCompleted { get; private set; }

    public void OnCompleted(Action continuation)
    {
        lock (access)
        {
            // Another thread that registers late would otherwise wait for ever.
            if (!IsCompleted)
            {
                _continuation = continuation;
                return;
            }
        }
        SyncContextUtil.RunOnTamsaScheduler(continuation);
    }

    /// <param name="e">What the awaiting function is to be told; none when all went well.</param>
    public void Complete(Exception? e)
    {
        lock (access)
        {
            exception = e;
            IsCompleted = true;
        }
        if (_continuation is not null)
            SyncContextUtil.RunOnTamsaScheduler(_continuation);
    }

    public void GetResult()
    {
        if (exception is not null)
            ExceptionDispatchInfo.Throw(exception);
    }
}

/// <inheritdoc/>
public sealed class SimpleTamsaSafeAwaiter<T> : SimpleTamsaSafeAwaiter
{
    private T _result = default!;

    public void Complete(T result, Exception? e)
    {
        _result = result;
        Complete(e);
    }

    public new T GetResult()
    {
        base.GetResult();
        return _result;
    }
}
