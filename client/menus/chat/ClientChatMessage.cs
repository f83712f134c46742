using Stage;
using Vesk.utils.ids;

namespace marro;

/// <summary>A line of a chat, wherever it was said.</summary>
public sealed record ClientChatMessage
{
    private static readonly long LastMillisecond = DateTime.MaxValue.ToUnixTimeMilliseconds();

    /// <summary>Milliseconds since 1970 in UTC, by the server's clock; -1 before the server has seen the line.</summary>
    public long Timestamp { get; init; }

    public AccountID? AccountID { get; init; }

    /// <summary>With the digits that tell players of one name apart.</summary>
    public string? ScreenName { get; init; }

    public Dictionary<string, string>? Metadata { get; init; }

    public string? Message { get; init; }

    /// <summary>The program that it was typed into. Only the lobby tells.</summary>
    public string? Game { get; init; }

    /// <summary>On the player's clock. A server may send any number, but not every number is a time.</summary>
    public DateTime LocalTime =>
        TimeZoneInfo.ConvertTimeFromUtc(UnixTimeUtil.DateTimeFromMilliseconds(Math.Clamp(Timestamp, 0, LastMillisecond)), Host.Current.Time.LocalTimeZone);

    public override string ToString() => $"[{LocalTime}] {ScreenName}, {Message}, {Game}";
}
