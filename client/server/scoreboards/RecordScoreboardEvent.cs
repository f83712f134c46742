using System.Collections;
using zyv.core.commands;

namespace platformCore.scoreboard;

/// <summary>Counts an event on the device, where it waits until a flush gets it to the scoreboard.</summary>
/// <param name="account">Empty for a guest, whose events are never sent.</param>
public sealed class RecordScoreboardEvent(string evt, int delta, string account, string url, string client, bool flushWhenDone) : Command
{
    protected override IEnumerator execute()
    {
        new PendingScores(account).Add(evt, delta);
        if (flushWhenDone)
            yield return new FlushScoreboardEvents(account, url, client);
    }
}
