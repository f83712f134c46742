using Stage;

namespace zyv.core.match;

/// <summary>Tells how long ago something was. Other clocks stand while the computer sleeps.</summary>
internal static class Calendar
{
    public static DateTimeOffset Now => Host.Current.Time.GetUtcNow();

    /// <summary>Whether the moment is less than that time away, also ahead: somebody may have set the clock back.</summary>
    public static bool IsWithin(this DateTimeOffset moment, TimeSpan time) => (Now - moment).Duration() < time;
}
