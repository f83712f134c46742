using System.ComponentModel;
using System.Globalization;
using zyv.core.networking.trellServer;

namespace zyv.core.trellServer;

/// <summary>A moment on the game server's clock. Its calendar parts are those of coordinated universal time.</summary>
/// <param name="timestamp">Milliseconds since the beginning of 1970.</param>
[TypeConverter(typeof(TrellTimeConverter))]
public readonly record struct TrellTime(long timestamp) : IComparable<TrellTime>, IFormattable
{
    public static readonly TrellTime MinValue = From(DateTime.MinValue);
    public static readonly TrellTime MaxValue = From(DateTime.MaxValue);

    /// <summary>For the player to read.</summary>
    public DateTime AsLocalTime => Utc.ToLocalTime();

    public int Year => Utc.Year;
    public int Month => Utc.Month;
    public int Day => Utc.Day;
    public int Hour => Utc.Hour;
    public int Minute => Utc.Minute;

    private DateTime Utc => UnixTimeUtil.DateTimeFromMilliseconds(timestamp);

    public static TrellTime operator +(TrellTime left, TimeSpan span) => new(left.timestamp + (long)span.TotalMilliseconds);
    public static TrellTime operator -(TrellTime left, TimeSpan span) => new(left.timestamp - (long)span.TotalMilliseconds);
    public static TimeSpan operator -(TrellTime left, TrellTime right) => TimeSpan.FromMilliseconds(left.timestamp - right.timestamp);

    public static bool operator <(TrellTime left, TrellTime right) => left.timestamp < right.timestamp;
    public static bool operator >(TrellTime left, TrellTime right) => left.timestamp > right.timestamp;
    public static bool operator <=(TrellTime left, TrellTime right) => left.timestamp <= right.timestamp;
    public static bool operator >=(TrellTime left, TrellTime right) => left.timestamp >= right.timestamp;

    public static TrellTime FromMilliseconds(long ms) => new(ms);

    public int GetYear(Calendar calendar) => calendar.GetYear(Utc);

    /// <summary>A month after the last of January is the last of February.</summary>
    public TrellTime AddMonths(int months) => From(Utc.AddMonths(months));

    public TrellTime AddDays(double days) => From(Utc.AddDays(days));

    public TrellTime AddHours(double hours) => From(Utc.AddHours(hours));

    public TrellTime AddTimeSpan(TimeSpan timeSpan) => From(Utc.Add(timeSpan));

    public int CompareTo(TrellTime other) => timestamp.CompareTo(other.timestamp);

    public override string ToString() => Utc.ToString(CultureInfo.CurrentCulture);

    public string ToString(IFormatProvider? provider) => Utc.ToString(provider);

    public string ToString(string? format) => Utc.ToString(format, CultureInfo.CurrentCulture);

    public string ToString(string? format, IFormatProvider? provider) => Utc.ToString(format, provider);

    private static TrellTime From(DateTime utc) => new(utc.ToUnixTimeMilliseconds());
}
