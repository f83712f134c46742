/*
 * Collects log entries in memory, from construction until Dispose. Log calls Add on whichever
 * thread writes, so a lock guards the list.
 */
namespace Stage;

public readonly record struct LogEntry(string Text, string StackTrace, LogType Type)
{
    public override string ToString() => $"{Type}: {Text}";
}

/// <summary>Keeps everything that is logged while it lives.</summary>
public sealed class LogRecord : IDisposable
{
    private readonly Lock access = new();
    private readonly List<LogEntry> entries = [];

    /// <summary>
    /// The static event holds on to this record, so without Dispose it keeps collecting.
    /// </summary>
    public LogRecord() => Log.Written += Add;

    /// <summary>What has been logged up to now.</summary>
    public IReadOnlyList<LogEntry> Entries
    {
        get
        {
            lock (access)
                return [.. entries];
        }
    }

    public void Clear()
    {
        lock (access)
            entries.Clear();
    }

    public void Dispose() => Log.Written -= Add;

    private void Add(string text, string stackTrace, LogType type)
    {
        lock (access)
            entries.Add(new LogEntry(text, stackTrace, type));
    }
}
