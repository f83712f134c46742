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

    private DateTimeOffset? lastWord;
    private bool hasHungUp;

    public bool IsUnbroken => hasHungUp && lastWord is { } last && (Now - last).Duration() < longestGap;

    /// <summary>By the calendar: other clocks stand while the computer sleeps.</summary>
    private static DateTimeOffset Now => Host.Current.Time.GetUtcNow();

    public void NoteWord() => (lastWord, hasHungUp) = (Now, false);

    /// <summary>A connection has ended, or didn't open.</summary>
    public void NoteEnd()
    {
        if (hasHungUp)
            lastWord = null;
        hasHungUp = true;
    }
}
