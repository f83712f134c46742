using Stage;

namespace Tests;

/// <summary>The clock of whichever host runs, for services that outlive a restart of the game. Between two hosts it stands.</summary>
internal sealed class HostClock : TimeProvider
{
    private static volatile TimeProvider latest = Host.IsRunning ? Host.Current.Time : System;

    static HostClock() => Host.Made += () => latest = Host.Current.Time;

    public override long TimestampFrequency => latest.TimestampFrequency;

    public override DateTimeOffset GetUtcNow() => latest.GetUtcNow();

    public override long GetTimestamp() => latest.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        latest.CreateTimer(callback, state, dueTime, period);
}
