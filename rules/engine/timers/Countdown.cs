using Vesk.utils.ids;

namespace Vesk.actions.timers;

/// <summary>
/// Waits beside the executors, and runs something when the time is over. That takes the lock of the rules, as an answer
/// does, so of the two only the first counts.
/// </summary>
internal sealed class Countdown(Match match, TimerID? timerID, int seconds)
{
    private readonly CancellationTokenSource cancellation = new();

    public async void Start(System.Action expire)
    {
        try
        {
            // Never go on inside this call: it comes from the timers' executor, whose lock the expiry mustn't hold.
            await Task.Delay(TimeSpan.FromSeconds(seconds), match.Time, cancellation.Token)
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
            lock (match.RulesLock)
            {
                if (cancellation.IsCancellationRequested || match.MatchDisposed || !match.EndTimer(timerID))
                    return;
                expire();
            }
            match.Runner.CatchUp();
        }
        catch (OperationCanceledException) when (cancellation.IsCancellationRequested)
        {
            // Somebody answered in time.
        }
        catch (Exception exception)
        {
            Logging.Debug.LogException(exception);
        }
    }

    /// <summary>False when it was cancelled before.</summary>
    public bool Cancel()
    {
        if (cancellation.IsCancellationRequested)
            return false;
        cancellation.Cancel();
        return true;
    }
}
