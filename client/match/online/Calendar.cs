using Stage;

namespace zyv.core.match;

/// <summary>Tells how long ago something was. Other clocks stand while the computer sleeps.</summary>
internal static class Calendar
{
    public static DateTimeOffset Now => Host.Current.Time.GetUtcNow();

    /// <summary>Whoever sets the clock by more than that makes it long ago.</summary>
    public static bool IsWithin(this DateTimeOffset moment, TimeSpan time) => (Now - moment).Duration() < time;
}
