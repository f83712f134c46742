/*
 * Pins down how a TrellTime, which holds its milliseconds in timestamp, is written as JSON,
 * converted and calculated with. The calculations start from one instant late on 31 January of a
 * leap year, where the ends of month and year are near.
 */
using System.ComponentModel;
using Vesk.json;
using zyv.core.trellServer;

namespace Tests;

public sealed class TrellTimeTests
{
    private static readonly TrellTime lastOfJanuary = new(new DateTime(2024, 1, 31, 22, 5, 0).ToUnixTimeMilliseconds());

    [TestCase("1000")]
    [TestCase("1700000000000")]
    public void It_travels_as_a_bare_number(string number)
    {
        var text = $$"""{"start":{{number}},"end":{{number}}}""";
        var times = JSON.Deserialize<Times>(text)!;

        Assert.That((times.Start.timestamp, times.End?.timestamp), Is.EqualTo((long.Parse(number), long.Parse(number))));
        Assert.That(JSON.ToJSON(times), Is.EqualTo(text));
        Assert.That(TypeDescriptor.GetConverter(typeof(TrellTime)).ConvertTo(times.Start, typeof(long)), Is.EqualTo(long.Parse(number)));
    }

    [Test]
    public void Dates_move_by_the_calendar_and_spans_by_whole_milliseconds()
    {
        // A month after 31 January is the last day of February, the 29th in 2024. Two hours after
        // 22:05 is already February, and 31 days back is 31 December 2023.
        Assert.That((lastOfJanuary.AddMonths(1).Day, lastOfJanuary.AddHours(2).Month, lastOfJanuary.AddDays(-31).Year), Is.EqualTo((29, 2, 2023)));
        // A span of 1.9 ms is cut to 1, not rounded to 2, and below the same holds for
        // subtraction.
        Assert.That(lastOfJanuary + TimeSpan.FromMilliseconds(1.9) - lastOfJanuary, Is.EqualTo(TimeSpan.FromMilliseconds(1)));
        Assert.That(lastOfJanuary - TimeSpan.FromMilliseconds(1.9), Is.EqualTo(new TrellTime(lastOfJanuary.timestamp - 1)));
        Assert.That((TrellTime.MinValue.Year, TrellTime.MaxValue.Year), Is.EqualTo((1, 9999)));
    }

    /// <summary>
    /// Taking the zone's offset off again must give the UTC time, so the test does not depend on
    /// the zone it runs in.
    /// </summary>
    [Test]
    public void Players_read_it_in_the_time_of_their_place() =>
        Assert.That(lastOfJanuary.AsLocalTime - TimeZoneInfo.Local.GetUtcOffset(lastOfJanuary.AsLocalTime), Is.EqualTo(new DateTime(2024, 1, 31, 22, 5, 0)));

    private sealed class Times
    {
        [JsonName("start")] public TrellTime Start { get; set; }
        [JsonName("end")] public TrellTime? End { get; set; }
    }
}
