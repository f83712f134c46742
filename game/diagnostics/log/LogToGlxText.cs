using System.Collections.Concurrent;
using System.Text;
using Stage;
using Stage.UI;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>
/// Lists what is logged, below its own object and within a scroll view. While it is hidden it only keeps the newest entries, and
/// shows them when it is seen again.
/// </summary>
internal sealed class LogToGlxText : Component, IOnCreated, IOnActivated, IEveryFrame, IOnDestroyed
{
    [Authored] public Label template = null!;

    /// <summary>The most lines that are shown.</summary>
    [Authored]
    public int maxInstances = 50;

    /// <summary>Characters of each message. To lay out a very long one would take seconds.</summary>
    [Authored]
    public int maxMessageLength = int.MaxValue;

    /// <summary>Of each stack trace. Its beginning tells most, and a whole one would push all else out of sight.</summary>
    [Authored]
    public int maxTraceLines = int.MaxValue;

    private readonly Lock trimming = new();
    private readonly ConcurrentQueue<LogEntry> logQueue = new();
    private readonly StringBuilder sb = new(1024);
    private LogType[] logLevels = Enum.GetValues<LogType>();
    private LogType[] stackTraceLevels = [LogType.Error, LogType.Assert, LogType.Warning, LogType.Exception];
    private ScrollView? scrollRect;
    private bool scrollToBottom;

    public void OnCreated()
    {
        scrollRect = GetAbove<ScrollView>();
        ZYVApplication.logMessageReceivedThreaded += Enqueue;
    }

    public void OnDestroyed() => ZYVApplication.logMessageReceivedThreaded -= Enqueue;

    public void OnActivated() => scrollToBottom = true;

    public void EveryFrame()
    {
        if (scrollToBottom)
            ScrollToBottom();
        scrollToBottom = false;

        // No more than there are now: a thread that never stops logging would otherwise never let the frame end.
        for (var left = logQueue.Count; left > 0 && logQueue.TryDequeue(out var entry); left--)
        {
            scrollToBottom = true;
            if (!logLevels.Contains(entry.Type))
                return;
            Show(entry);
        }
        if (scrollToBottom)
            ScrollToBottom();
    }

    /// <summary>The types that are shown from now on.</summary>
    public void SetLogLevels(params LogType[] types) => logLevels = types;

    /// <summary>The types that are shown with their stack trace from now on.</summary>
    public void SetStackTraceLevels(params LogType[] types) => stackTraceLevels = types;

    /// <summary>All that is shown, a line for each entry.</summary>
    public void CopyToClipboard() => Clipboard.SetText(string.Join('\n', gameObject.GetAllBelow<Label>().Select(static line => line.Text)));

    /// <summary>Called from any thread.</summary>
    private void Enqueue(string message, string stackTrace, LogType type)
    {
        logQueue.Enqueue(new LogEntry(message, stackTrace, type));
        if (logQueue.Count <= maxInstances)
            return;

        // One thread at a time, or two would drop an entry too many.
        lock (trimming)
        {
            while (logQueue.Count > maxInstances)
                logQueue.TryDequeue(out _);
        }
    }

    private void Show(LogEntry entry)
    {
        sb.Clear().Append(entry.Type).Append(": ");
        AppendBeginning(entry.Text, maxMessageLength);
        if (entry.StackTrace != "" && stackTraceLevels.Contains(entry.Type))
        {
            var trace = entry.StackTrace.TrimEnd();
            sb.Append('\n');
            AppendBeginning(trace, LengthOfLines(trace, maxTraceLines));
        }

        var line = LogLines.Next(transform, template, maxInstances);
        (line.Text, line.Colour) = (sb.ToString(), LogLines.ColourOf(entry.Type));
    }

    private void AppendBeginning(string text, int length)
    {
        if (text.Length <= length)
            sb.Append(text);
        else
            sb.Append(text, 0, length).Append(" …");
    }

    private static int LengthOfLines(string text, int lines)
    {
        var end = -1;
        do
            end = text.IndexOf('\n', end + 1);
        while (end >= 0 && --lines > 0);
        return end < 0 ? text.Length : end;
    }

    /// <summary>Lays out the new lines first.</summary>
    private void ScrollToBottom() => scrollRect.OrNone()?.VerticalPosition = 0;
}
