using Logging;

namespace Benchmarks.rules;

/// <summary>An opponent that fails plays on at random, so the game ends as if all were well. Only the log tells.</summary>
public sealed class ErrorCount(IEngineLog log) : IEngineLog
{
    private int count;

    public int Count => count;

    public void Info(string message, object? context) => log.Info(message, context);
    public void Warning(string message, object? context) => log.Warning(message, context);
    public void Exception(Exception exception, object? context) => Error(exception.ToString(), context);

    public void Error(string message, object? context)
    {
        Interlocked.Increment(ref count);
        log.Error(message, context);
    }
}
