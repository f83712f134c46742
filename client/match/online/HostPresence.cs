using Stage;

namespace zyv.core.match;

/// <summary>
/// Remembers whether a match's host was there all the time between the end of one connection and its first word on the next. Then it
/// can't have forgotten whose seat it refuses.
/// </summary>
internal sealed class HostPresence
{
    /// <summary>A pong may be that old when the connection ends, and another opens within a moment.</summary>
    private static readonly TimeSpan longestGap = TimeSpan.FromMilliseconds(VeskOnlineMatch.PING_DELAY + 3_000);

    private DateTimeOffset? lastFrame;
    private DateTimeOffset wokeAt;
    private DateTimeOffset? lastWord;
    private bool hasHungUp;

    public bool IsUnbroken => hasHungUp && lastWord is { } last && (Now - last).Duration() < longestGap;

    /// <summary>By the calendar: other clocks stand while the computer sleeps.</summary>
    private static DateTimeOffset Now => Host.Current.Time.GetUtcNow();

    /// <summary>None comes while the computer sleeps.</summary>
    public void NoteFrame()
    {
        if (Now - lastFrame > longestGap)
            wokeAt = Now;
        lastFrame = Now;
    }

    /// <summary>Right after a sleep it may be one from before, and says nothing of the time in between.</summary>
    public void NoteWord()
    {
        NoteFrame();
        (lastWord, hasHungUp) = (Now - wokeAt < longestGap ? null : Now, false);
    }

    /// <summary>A connection has ended, or didn't open.</summary>
    public void NoteEnd()
    {
        if (hasHungUp)
            lastWord = null;
        hasHungUp = true;
    }
}
