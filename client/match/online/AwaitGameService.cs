using System.Collections;
using Stage;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>
/// Asks the service that keeps the online games for the way back until it answers, whatever it says, or until the table that has lost
/// touch is gone. A host that has fallen silent must answer as well. The table says meanwhile that it connects.
/// </summary>
internal sealed class AwaitGameService(VeskOnlineMatch table) : Command
{
    /// <summary>In seconds. A dead line tells of itself by nothing else.</summary>
    private const int LongestAnswer = 5;

    private const float ShortestPause = VeskOnlineMatch.PauseBetweenTries / 1000f;
    private const float LongestPause = 30;

    /// <summary>A host that falls silent again so soon gets a long pause, or the table would come and go.</summary>
    private static readonly TimeSpan probation = TimeSpan.FromMinutes(2);

    private static DateTimeOffset? lastReturnOfHost;

    private bool isAnswered;

    static AwaitGameService() => Host.Made += static () => lastReturnOfHost = null;

    /// <summary>The table has lost touch because its host fell silent. The service may have been there all the time.</summary>
    public bool IsHostSilent { get; init; }

    /// <summary>There was no network, or no answer.</summary>
    public bool WasAway { get; private set; }

    /// <summary>Who was away answers again.</summary>
    public bool IsBack => (WasAway || IsHostSilent) && Completed;

    protected override IEnumerator execute()
    {
        Finder.TryFind<ConnectivityIcon>()?.SetVisible(true);
        var begin = Clock.UnscaledTime;
        if (IsHostSilent && lastReturnOfHost?.IsWithin(probation) == true)
            yield return Pause(LongestPause);
        while (table.IsLive())
        {
            if (ZYVApplication.NetworkAvailable)
            {
                yield return Ask();
                if (isAnswered)
                    break;
            }
            WasAway = true;

            // Many players may wait for the same restart, and the longer it takes, the less a second matters.
            yield return Pause(Math.Clamp((Clock.UnscaledTime - begin) / 10, ShortestPause, LongestPause));
        }
        if (!table.IsLive())
            yield break;
        if (IsHostSilent)
            lastReturnOfHost = Calendar.Now;
        Finder.TryFind<ConnectivityIcon>()?.SetVisible(false);
    }

    private IEnumerator Ask()
    {
        // Right after a restart it may take the service long to name the table. Then a lighter question tells that it is there.
        var game = table.GameSession!.GameID!;
        foreach (var question in (string[])[ZOVPlayTurnCommand.QuestionFor(game), CheckActiveInGame.QuestionFor(game)])
        {
            var request = new GameServiceRequest(question, timeout: LongestAnswer) { LogsErrors = false };
            yield return request;
            isAnswered = !request.Response.IsUnanswered;
            if (!request.Response.HasNetworkError)
                break;
        }
        if (!isAnswered || !IsHostSilent)
            yield break;
        var seat = new CheckSeat(table);
        yield return seat;
        isAnswered = seat.IsAnswered;
    }

    private IEnumerator Pause(float seconds)
    {
        var end = Clock.UnscaledTime + seconds;
        while (table.IsLive() && (!ZYVApplication.NetworkAvailable || !Clock.HasReached(end, Clock.UnscaledTime)))
            yield return null;
    }
}
