using Stage;

namespace zyv.core.trellServer;

/// <summary>Pings the server as long as it answers, and measures how long that takes.</summary>
internal sealed class Pulse : IDisposable
{
    private static readonly TimeSpan PING_DELAY = TimeSpan.FromMilliseconds(3000);

    /// <summary>How often it looks whether an answer that is late has come.</summary>
    private static readonly TimeSpan MIN_WAIT = TimeSpan.FromMilliseconds(100);

    private readonly Lock gate = new();
    private readonly TimeProvider time = Host.Current.Time;
    private readonly Action ping;
    private readonly ITimer timer;
    private long lastPingTime;
    private bool waitingForPong;
    private volatile int latencyAverage;

    public Pulse(Action ping)
    {
        this.ping = ping;
        timer = time.CreateTimer(_ => Beat(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    /// <summary>In milliseconds: of the last ping that was answered, or of one that has waited for longer.</summary>
    public int LatencyAverage => latencyAverage;

    /// <summary>Begins anew, on a new connection.</summary>
    public void ResetPings()
    {
        lock (gate)
            waitingForPong = false;
        timer.Change(PING_DELAY, Timeout.InfiniteTimeSpan);
    }

    public void Stop() => timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

    /// <summary>A pong has come.</summary>
    public void TakeAnswer()
    {
        lock (gate)
        {
            if (waitingForPong)
                latencyAverage = AgeOfPing();
            waitingForPong = false;
        }
    }

    public void Dispose() => timer.Dispose();

    private void Beat()
    {
        bool isDue;
        lock (gate)
        {
            isDue = !waitingForPong;
            if (isDue)
                (waitingForPong, lastPingTime) = (true, time.GetTimestamp());
            else
                latencyAverage = Math.Max(latencyAverage, AgeOfPing());
        }
        timer.Change(isDue ? PING_DELAY : MIN_WAIT, Timeout.InfiniteTimeSpan);
        if (isDue)
            ping();
    }

    private int AgeOfPing() => (int)time.GetElapsedTime(lastPingTime).TotalMilliseconds;
}
