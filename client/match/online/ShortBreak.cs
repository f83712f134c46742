using System.Collections;
using Stage;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>Lets the way to a table outlast a break of the network for as long as the table itself does.</summary>
internal static class ShortBreak
{
    /// <param name="attempt">Asks a server for something that it may also be asked for twice.</param>
    /// <param name="isBroken">Whether that try got no answer. A refusal is one.</param>
    public static IEnumerator Outlast(Func<object> attempt, Func<bool> isBroken)
    {
        var lastTry = Clock.UnscaledTime + (VeskOnlineMatch.MAX_RECONNECT_MILLISECONDS / 1000f);
        yield return attempt();
        while (isBroken() && !Clock.HasReached(lastTry, Clock.UnscaledTime))
        {
            yield return Wait.RealSeconds(VeskOnlineMatch.PauseBetweenTries / 1000f);
            yield return attempt();
        }
    }
}
