using System.Text;
using Stage;
using Stage.UI;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>
/// A plainer view of the log, which cuts long entries and needs no scroll view: its object is the content, and moves within
/// <see cref="scrollRectTransform"/>.
/// </summary>
internal sealed class LogToText : Component, IOnCreated, IEveryFrame, IOnDestroyed
{
    public const int MaxLogLength = 1000;

    private const string Truncated = "... TRUNCATED";

    // The second finds the new line laid out.
    private const int FramesToScroll = 2;

    [Authored] public ScrollBar? Bar;

    /// <summary>The most lines that are shown.</summary>
    [Authored]
    public int MaxInstances = 20;

    [Authored] public Label TextPrototype = null!;

    /// <summary>What is seen of the content.</summary>
    [Authored]
    public RectangleTransform? scrollRectTransform;

    /// <summary>Without it, only errors come with their stack trace.</summary>
    [Authored]
    public bool fullStackLogsAndWarnings = true;

    private readonly StringBuilder logStringBuilder = new(1024);
    private LogDispatcher dispatcher = null!;
    private int scrollToBottom;

    /// <summary>How high the visible part was when it was last scrolled.</summary>
    public float reportedY { get; private set; }

    public void OnCreated()
    {
        TextPrototype.gameObject.IsActive = false;
        this.GetComponentOnAncestorOrThrow(out dispatcher);
        dispatcher.logMessageReceived += HandleLog;
    }

    public void OnDestroyed()
    {
        if (dispatcher is not null)
            dispatcher.logMessageReceived -= HandleLog;
    }

    public void EveryFrame()
    {
        if (scrollToBottom == 0)
            return;
        scrollToBottom--;
        Bar.OrNone()?.Value = 0;
        if (!scrollRectTransform.IsLive())
            return;
        reportedY = scrollRectTransform.Height;
        var rt = (RectangleTransform)transform;
        rt.AnchoredPosition = rt.AnchoredPosition with { Y = rt.Height - reportedY };
    }

    private void HandleLog(string message, string stackTrace, LogType type)
    {
        scrollToBottom = FramesToScroll;
        var line = LogLines.Next(TextPrototype.transform.Parent!, TextPrototype, MaxInstances);
        (line.Text, line.Colour) = (Describe(message, stackTrace, type), LogLines.ColourOf(type));
    }

    private string Describe(string message, string stackTrace, LogType type)
    {
        logStringBuilder.Clear().Append(type).Append(": ");
        if (message.Length > MaxLogLength)
            return logStringBuilder.Append(message, 0, MaxLogLength).Append(Truncated).ToString();

        logStringBuilder.Append(message).Append('\n');
        if (fullStackLogsAndWarnings || LogLines.IsError(type))
        {
            var room = MaxLogLength - message.Length;
            if (stackTrace.Length > room)
                logStringBuilder.Append(stackTrace, 0, room).Append(Truncated);
            else
                logStringBuilder.Append(stackTrace);
        }
        return logStringBuilder.ToString().TrimEnd();
    }
}
