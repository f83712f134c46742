/*
 * Checks the charts that turn a number of tricks into points and into the name of a result. In
 * each expected text the position stands for the number of tricks, starting with none, so its
 * length also tells how long the round can be. Beyond the end of a chart, the standard lookup logs
 * an error and returns zero, while the general ones throw.
 */
using tricks.vesk.enums;
using static tricks.vesk.enums.TricksScoreChart;

namespace Tests.Rounds;

public class TricksScoreChartUtilsTests
{
    /// <summary>
    /// Fourteen entries cover rounds of thirteen tricks, eight those of seven and six those of
    /// five. On OnlyVictorious, ten tricks or more earn a person nothing but the computer 12.
    /// </summary>
    [TestCase(Standard, "6 6 6 6 1 2 3 6 6 6 0 0 0 0")]
    [TestCase(OnlyHumble, "6 6 6 6 0 0 0 0 0 0 0 0 0 0")]
    [TestCase(OnlyHumbleDefeated, "6 6 6 6 1 2 3 0 0 0 0 0 0 0")]
    [TestCase(OnlyDefeatedVictorious, "0 0 0 0 1 2 3 6 6 6 9 9 9 9")]
    [TestCase(OnlyVictorious, "0 0 0 0 0 0 0 6 6 6 0 0 0 0")]
    [TestCase(OnlyVictorious, "0 0 0 0 0 0 0 6 6 6 12 12 12 12", true)]
    [TestCase(Meek, "6 6 2 3 6 6 0 0")]
    [TestCase(HumbleBonus, "12 12 12 12 1 2 3 6 6 6 0 0 0 0")]
    [TestCase(DarkWoods, "9 9 9 9 6 6 6 3 2 1 0 0 0 0")]
    [TestCase(MeekHeroic, "6 1 2 6 6 0")]
    public void Points_from_no_trick_upwards(TricksScoreChart chart, string points, bool forComputer = false)
    {
        // With one person at the table, the second player is the computer.
        var table = new TricksTable(TricksTable.Deal("K2 K4", "K6 K8", people: 1)).Start();
        var player = forComputer ? table.Second : table.First;

        // The index supplies the number of tricks, and the points are compared as text.
        Assert.That(points.Split().Select((_, tricks) => $"{TricksScoreChartUtils.PointsPerTricks(chart, tricks, player)}"), Is.EqualTo(points.Split()));
    }

    /// <summary>
    /// The names follow the points of the chart: on DarkWoods, for example, victorious covers 4 to
    /// 6 tricks and defeated 7 to 9, the reverse of Standard.
    /// </summary>
    [TestCase(Standard, "hhhhdddvvvgggg")]
    [TestCase(OnlyDefeatedVictorious, "dddddddvvvvvvv")]
    [TestCase(Meek, "hhddvvgg")]
    [TestCase(DarkWoods, "hhhhvvvdddgggg")]
    [TestCase(MeekHeroic, "hddvvg")]
    public void Humble_defeated_victorious_or_greedy_from_no_trick_upwards(TricksScoreChart chart, string initials)
    {
        // The four names begin with different letters, so Single finds exactly one for each
        // initial.
        string[] bands = ["humble", "defeated", "victorious", "greedy"];

        Assert.That(
            initials.Select((_, tricks) => TricksScoreChartUtils.ResultsDescriptionsPerTricks(chart, tricks)),
            Is.EqualTo(initials.Select(initial => $"rules.trickmeter.row.{bands.Single(band => band[0] == initial)}")));
    }

    [Test]
    public void Beyond_its_end_a_chart_says_so()
    {
        Assert.That(TricksScoreChartUtils.StandardPointsPerTricks(14), Is.Zero);
        Assert.That(LoggedErrors.Take(), Has.One.Contains("Unexpected number of tricks earned: 14"));
        // The Meek chart ends at seven tricks, so eight is the first number outside it.
        Assert.That(() => TricksScoreChartUtils.PointsPerTricks(Meek, 8, isAI: false), Throws.InstanceOf<ArgumentOutOfRangeException>());
        Assert.That(() => TricksScoreChartUtils.ResultsDescriptionsPerTricks(OnlyHumble, 1), Throws.InstanceOf<ArgumentOutOfRangeException>());
    }
}
