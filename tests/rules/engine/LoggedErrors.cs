using System.Collections.Concurrent;
using Logging;

namespace Tests;

/// <summary>Keeps what the rules log, so that tests can ask for it and the screen stays quiet.</summary>
public sealed class LoggedErrors : IEngineLog
{
    private static readonly ConcurrentQueue<string> entries = new();

    /// <summary>Everything logged since the last call.</summary>
    public static List<string> Take()
    {
        var taken = new List<string>();
        while (entries.TryDequeue(out var entry))
            taken.Add(entry);
        return taken;
    }

    public static void Install() => EngineLog.Current = new LoggedErrors();

    void IEngineLog.Info(string message, object? context) { }
    void IEngineLog.Warning(string message, object? context) { }
    void IEngineLog.Error(string message, object? context) => entries.Enqueue(message);
    void IEngineLog.Exception(Exception exception, object? context) => entries.Enqueue(exception.ToString());
}
