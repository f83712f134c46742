/// <summary>
/// Times as they travel: milliseconds since the beginning of 1970. No time is converted between zones; what comes in
/// counts as coordinated universal time.
/// </summary>
public static class UnixTimeUtil
{
    public static readonly DateTime EPOCH = DateTime.UnixEpoch;

    public static DateTime Epoch() => EPOCH;

    /// <summary>The time stamp of this moment.</summary>
    public static long Now() => DateTime.UtcNow.ToUnixTimeMilliseconds();

    public static long ToUnixTimeMilliseconds(this DateTime dateTime) => (dateTime - EPOCH).Ticks / TimeSpan.TicksPerMillisecond;
    public static long ToUnixTimeSeconds(this DateTime dateTime) => (dateTime - EPOCH).Ticks / TimeSpan.TicksPerSecond;

    public static DateTime DateTimeFromMilliseconds(long unixTime) => EPOCH.AddTicks(unixTime * TimeSpan.TicksPerMillisecond);

    /// <summary>Months since 1970; its January is 1.</summary>
    public static int ConvertMonthsToUnix(DateTime t) => (t.Year - EPOCH.Year) * 12 + t.Month;
}
