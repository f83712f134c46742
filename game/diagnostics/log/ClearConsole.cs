using Stage;

namespace Tricks.Diagnostics;

/// <summary>Begins the console anew: the lines on the screen, and what <see cref="CopyLog"/> remembers.</summary>
internal sealed class ClearConsole : Component
{
    /// <summary>The parent of the lines. Its first child is their template.</summary>
    [Authored]
    public Transform ConsoleLogHistory { get; init; } = null!;

    [Authored]
    public CopyLogsToClipboard CopyLog { get; init; } = null!;

    public void Clear()
    {
        // At once, or the next entry could be written on a line that is about to go.
        while (ConsoleLogHistory.Children.Count > 1)
            ConsoleLogHistory.Children[^1].gameObject.DestroyNow();
        CopyLog.Clear();
    }
}
