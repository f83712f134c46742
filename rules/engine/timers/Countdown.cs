namespace Vesk.actions.timers;

/// <summary>Waits beside the executors, and runs something when the time is over.</summary>
internal sealed class Countdown(Match match, int seconds)
{
    private readonly CancellationTokenSource cancellation = new();

    public async void Start(System.Action expire)
    {
        try
        {
            // Never go on inside this call: it comes from the timers' executor, whose lock the expiry mustn't hold.
            await Task.Delay(TimeSpan.FromSeconds(seconds), match.Time, cancellation.Token)
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
            if (!cancellation.IsCancellationRequested && !match.MatchDisposed)
                expire();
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
