using System.Collections;
using Stage;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>
/// Asks the service that keeps the online games until it answers, whatever it says, or until the table that has lost touch is gone. The
/// table says meanwhile that it connects.
/// </summary>
internal sealed class AwaitGameService(VeskOnlineMatch table) : Command
{
    /// <summary>In seconds. A dead line tells of itself by nothing else.</summary>
    private const int LongestAnswer = 5;

    private const float ShortestPause = VeskOnlineMatch.PauseBetweenTries / 1000f;
    private const float LongestPause = 30;

    /// <summary>There was no network, or no answer.</summary>
    public bool WasAway { get; private set; }

    /// <summary>It was away, and answers again.</summary>
    public bool IsBack => WasAway && Completed;

    protected override IEnumerator execute()
    {
        Finder.TryFind<ConnectivityIcon>()?.SetVisible(true);
        var begin = Clock.UnscaledTime;
        while (table.IsLive())
        {
            if (ZYVApplication.NetworkAvailable)
            {
                var check = new CheckActiveInGame(table.GameSession!.GameID!) { LogsErrors = false, Timeout = LongestAnswer };
                yield return check;
                if (!check.IsUnanswered)
                {
                    Finder.TryFind<ConnectivityIcon>()?.SetVisible(false);
                    yield break;
                }
            }
            WasAway = true;

            // Many players may wait for the same restart, and the longer it takes, the less a second matters.
            var nextTry = Clock.UnscaledTime + Math.Clamp((Clock.UnscaledTime - begin) / 10, ShortestPause, LongestPause);
            while (table.IsLive() && (!ZYVApplication.NetworkAvailable || !Clock.HasReached(nextTry, Clock.UnscaledTime)))
                yield return null;
        }
    }
}
