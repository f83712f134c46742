/*
 * Keeps a bounded queue of log texts and puts them on the clipboard on request. The dispatcher
 * found on an ancestor calls HandleLog for each message, which filters and queues it; Copy joins
 * the queue, oldest first, and hands the text to the CopyToClipboard component on the same object.
 * The queue is touched only under the lock.
 */
using System.Text;
using Stage;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>Remembers the latest errors with their stack traces, for whoever wants to send them on.</summary>
internal sealed class CopyLogsToClipboard : Component, IOnCreated, IOnDestroyed
{
    [Authored] public int historyCount = 10;

    [Authored] public bool errorsOnly = true;

    private readonly Lock access = new();
    private readonly Queue<string> logs = [];
    private readonly StringBuilder stringBuilder = new();
    private CopyToClipboard copier = null!;
    private LogDispatcher dispatcher = null!;

    public void OnCreated()
    {
        this.GetComponentOrThrow(out copier);
        this.GetComponentOnAncestorOrThrow(out dispatcher);
        dispatcher.logMessageReceived += HandleLog;
    }

    public void OnDestroyed()
    {
        // Still null if OnCreated threw before it found the dispatcher; then there is nothing to
        // unsubscribe.
        if (dispatcher is not null)
            dispatcher.logMessageReceived -= HandleLog;
    }

    public void Copy()
    {
        lock (access)
        {
            stringBuilder.Clear();
            foreach (var log in logs)
                stringBuilder.Append(log).Append('\n');
        }
        copier.Copy(stringBuilder.ToString());
    }

    public void Clear()
    {
        lock (access)
            logs.Clear();
    }

    private void HandleLog(string message, string stackTrace, LogType type)
    {
        if (errorsOnly && !LogLines.IsError(type))
            return;
        lock (access)
        {
            // Makes room before adding: with historyCount 10 and ten entries, one goes and the new
            // one is the tenth. At zero or below the queue is emptied first, so the newest entry
            // is still kept.
            while (logs.Count > 0 && logs.Count >= historyCount)
                logs.Dequeue();
            logs.Enqueue(stackTrace == "" ? message : $"{message}\n{stackTrace}");
        }
    }
}

internal sealed class CopyToClipboard : Component
{
    public void Copy(string text) => Clipboard.SetText(text);
}
