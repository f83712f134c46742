using Vesk.utils.localization;

namespace ravirorade.utils;

/// <summary>Puts the time for a turn into words.</summary>
public static class ZOVTimerUtils
{
    /// <summary>In the largest unit of which there is more than one: a day reads "24 hours".</summary>
    public static string? GetTimerDisplayString(TimeSpan span) => span switch
    {
        { TotalDays: > 1 } => L.LT("lobby.timerdisplay.daysformat", Whole(span.TotalDays)),
        { TotalHours: > 1 } => L.LT("lobby.timerdisplay.hoursformat", Whole(span.TotalHours)),
        _ => L.LT("lobby.timerdisplay.minsformat", Whole(span.TotalMinutes)),
    };

    private static string Whole(double amount) => $"{Math.Round(amount, MidpointRounding.AwayFromZero):F0}";
}
