using System.Collections.Concurrent;
using Stage;

namespace zyv.core;

/// <summary>Tells its listeners on the main thread what any thread has logged: the console of the game, for example.</summary>
public sealed class LogDispatcher : Component, IOnCreated, IEveryFrame, IOnDestroyed
{
    private readonly ConcurrentQueue<LogEntry> pending = new();
    private List<LogProcessor> processors = [];

    public event LogCallback? logMessageReceived;

    public void OnCreated()
    {
        Log.Written += handleLog;
        processors = gameObject.GetAll<LogProcessor>();
    }

    public void OnDestroyed() => Log.Written -= handleLog;

    public void EveryFrame()
    {
        // No more than there are now: a listener that logs would otherwise never let the frame end.
        for (var left = pending.Count; left > 0 && pending.TryDequeue(out var entry); left--)
        {
            var type = entry.Type;
            foreach (var processor in processors)
                processor.ProcessLog(entry.Text, entry.StackTrace, ref type);
            logMessageReceived?.Invoke(entry.Text, entry.StackTrace, type);
        }
    }

    private void handleLog(string text, string stackTrace, LogType type) => pending.Enqueue(new LogEntry(text, stackTrace, type));
}
