namespace zyv.core.match;

/// <summary>
/// Remembers whether a match's host was there all the time between the end of one connection and its first word on the next. Then it
/// can't have forgotten whose seat it refuses.
/// </summary>
internal sealed class HostPresence
{
    /// <summary>Between the last answered ping and the next connection, if the host was never away.</summary>
    private static readonly TimeSpan longestGap = TimeSpan.FromMilliseconds(VeskOnlineMatch.PING_DELAY + 3_000);

    private DateTimeOffset lastPing;
    private DateTimeOffset? lastSign;
    private bool hasHungUp;

    public bool IsUnbroken => hasHungUp && lastSign?.IsWithin(longestGap) == true;

    /// <summary>A join counts as a ping, since the host answers it too.</summary>
    public void NotePing() => lastPing = Calendar.Now;

    /// <summary>The host was there at the last ping. When it spoke nobody knows, for a word waits while the computer sleeps.</summary>
    public void NoteWord() => (lastSign, hasHungUp) = (lastPing, false);

    /// <summary>A connection has ended, or didn't open.</summary>
    public void NoteEnd()
    {
        if (hasHungUp)
            lastSign = null;
        hasHungUp = true;
    }
}
