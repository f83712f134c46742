/*
 * Covers small helpers for Unix time, clamping and query strings, mainly at their edges: times
 * before 1970, bounds that cross, and malformed pairs.
 */
using Utils;

namespace Tests.utilities;

public class SmallUtilitiesTests
{
    /// <summary>
    /// Fractions are cut towards zero, not down: half a millisecond before 1970 gives 0, and
    /// -1000.5 gives -1000.
    /// </summary>
    [TestCase("1970-01-01T00:00:00.0015", 1)]
    [TestCase("1969-12-31T23:59:59.9995", 0)]
    [TestCase("1969-12-31T23:59:58.9995", -1000)]
    [TestCase("2021-03-15T12:00:00", 1615809600000)]
    public void Times_travel_in_milliseconds_cut_towards_1970(string time, long milliseconds) =>
        Assert.That(DateTime.Parse(time).ToUnixTimeMilliseconds(), Is.EqualTo(milliseconds));

    [Test]
    public void Milliseconds_come_back_as_universal_time()
    {
        var time = UnixTimeUtil.DateTimeFromMilliseconds(-1234567890123);

        Assert.That((time.Kind, time.ToUnixTimeMilliseconds()), Is.EqualTo((DateTimeKind.Utc, -1234567890123)));
        // The month counts from one within its year: (2021 - 1970) * 12 + 3 = 615.
        Assert.That(UnixTimeUtil.ConvertMonthsToUnix(new(2021, 3, 15)), Is.EqualTo(615));
    }

    /// <summary>
    /// With a minimum of 10 and a maximum of 0, 5 gives 0, so the maximum decides when the bounds
    /// cross.
    /// </summary>
    [TestCase(5, 10, 0, 0)]
    [TestCase(-3, 0, 10, 0)]
    [TestCase(7, 0, 10, 7)]
    public void The_upper_bound_wins(int value, int min, int max, int clamped) =>
        Assert.That(MathUtils.Clamp(value, min, max), Is.EqualTo(clamped));

    [Test]
    public void Queries_are_split_into_names_and_values()
    {
        var pairs = HTTPUtils.ParseQueryString("shop/list?a=1&b&c=2=3&A=%20");

        // Names ignore case, so A joins a as "1,%20", with the value left undecoded. A part with
        // no equals sign, or with two, keeps its name but has an empty value.
        Assert.That(pairs.AllKeys, Is.EqualTo(new[] { "a", "b", "c" }));
        Assert.That((pairs["a"], pairs["b"], pairs["c"]), Is.EqualTo(("1,%20", "", "")));
    }
}
