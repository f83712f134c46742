using Stage;

namespace Tests;

/// <summary>The clock of whichever host runs, for services that outlive a restart of the game.</summary>
internal sealed class HostClock : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => Host.Current.Time.GetUtcNow();

    public override long GetTimestamp() => Host.Current.Time.GetTimestamp();

    public override long TimestampFrequency => Host.Current.Time.TimestampFrequency;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        Host.Current.Time.CreateTimer(callback, state, dueTime, period);
}
