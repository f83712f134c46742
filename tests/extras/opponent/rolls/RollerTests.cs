/*
 * Checks weighted random orders and what can be done to them: filtering, scaling, renaming and
 * chaining with fallbacks. One group of tests rolls many times with a seeded generator and
 * compares how often each value comes first with its weight. The other uses LowestDraw, which
 * makes the order predictable and records the size of each draw.
 */
using Vesk.entities.ai;

namespace Tests.Opponent;

public class RollerTests
{
    private const int Rolls = 20_000;

    /// <summary>
    /// The weights add up to 10, so the shares are 10, 30 and 60 percent. Snow has weight 0 and
    /// must never come.
    /// </summary>
    private static readonly Roller<string> Weather = new Dictionary<string, int> { ["sun"] = 1, ["snow"] = 0, ["rain"] = 3, ["fog"] = 6 };

    private static IEnumerable<TestCaseData> Changes()
    {
        yield return new TestCaseData(Weather, "sun 10, rain 30, fog 60").SetArgDisplayNames("plain");
        // Shares follow from the remaining total: without fog it is 1 + 3 = 4, hence 25 and 75.
        yield return new TestCaseData(Weather.Filtered(value => value != "fog"), "sun 25, rain 75").SetArgDisplayNames("filtered");
        // Sun grows to 11, so the total is 20 and the shares are 55, 15 and 30.
        yield return new TestCaseData(Weather.Scaled(value => value == "sun" ? 11 : 1), "sun 55, rain 15, fog 30").SetArgDisplayNames("scaled");
        yield return new TestCaseData(Weather.Rekeyed(value => value + "!"), "sun! 10, rain! 30, fog! 60").SetArgDisplayNames("rekeyed");
        // Fog has a share of 0 because it is never first, but it still has to come in each roll
        // after sun.
        yield return new TestCaseData(Weather.Filtered(value => value == "sun").ThenFallbackTo(Weather.Filtered(value => value == "fog")), "sun 100, fog 0")
            .SetArgDisplayNames("with a fallback");
    }

    [TestCaseSource(nameof(Changes))]
    public void Each_value_comes_once_and_first_as_often_as_its_weight_says(Roller<string> roller, string shares)
    {
        var random = new Random(3);
        var expected = shares.Split(", ").Select(share => share.Split(' ')).ToDictionary(share => share[0], share => int.Parse(share[1]) / 100.0);
        var firsts = expected.Keys.ToDictionary(value => value, _ => 0);

        for (var roll = 0; roll < Rolls; roll++)
        {
            var values = roller.Roll(random).ToList();
            // Each roll must hold every expected value once and nothing else, which also rules out
            // snow.
            Assert.That(values, Is.EquivalentTo(expected.Keys));
            firsts[values[0]]++;
        }

        foreach (var (value, share) in expected)
            Assert.That(firsts[value] / (double)Rolls, Is.EqualTo(share).Within(0.015), value);
    }

    /// <summary>
    /// Halves go to the even neighbour: 1 times 2.5 gives 2, and 3 times 2.5 is 7.5 and gives 8. A
    /// product that rounds to 0 or is negative removes the value.
    /// </summary>
    [TestCase(1, 0.3, null)]
    [TestCase(1, 2.5, 2)]
    [TestCase(3, 2.5, 8)]
    [TestCase(3, -1, null)]
    public void Scaled_weights_are_rounded_to_the_even_one_and_none_never_comes(int weight, double factor, int? scaled)
    {
        var random = new LowestDraw();
        Roller<string> roller = new Dictionary<string, int> { ["a"] = weight };

        Assert.That(roller.Scaled(_ => factor).Roll(random).Count(), Is.EqualTo(scaled is null ? 0 : 1));
        // The size of the draw is the total weight, so it reveals the rounded weight; with nothing
        // left there is no draw.
        Assert.That(random.Ranges, Is.EqualTo(scaled is null ? [] : new[] { scaled.Value }));
    }

    [Test]
    public void A_fallback_draws_only_when_all_before_it_are_used_up()
    {
        var random = new LowestDraw();
        var roller = Roller<int>.Constant(5).ThenFallbackTo(new Dictionary<int, int> { [6] = 1, [7] = 1 }).ThenFallbackTo(8);

        // First stops after one value, and a constant needs no draw, so the fallbacks must stay
        // untouched until more is asked for.
        Assert.That(roller.Roll(random).First(), Is.EqualTo(5));
        Assert.That(random.Ranges, Is.Empty);
        Assert.That(roller.Roll(random), Is.EqualTo(new[] { 5, 6, 7, 8 }));
        // The filter reaches through the whole chain and keeps its order.
        Assert.That(roller.Filtered(value => value is 7 or 8).Roll(random), Is.EqualTo(new[] { 7, 8 }));
    }

    [Test]
    public void Weights_that_make_no_sense_are_refused()
    {
        // A negative weight is refused on construction, a total of 0 when rolling, and keys that
        // fall together when renaming.
        Assert.That(() => new WeightedDistribution<int>(new() { [1] = 2, [2] = -1 }), Throws.InstanceOf<ArgumentOutOfRangeException>());
        Assert.That(() => new WeightedDistribution<int>(new() { [1] = 0 }).Roll(new Random(1)), Throws.InvalidOperationException);
        Assert.That(() => Weather.Rekeyed(_ => "same"), Throws.ArgumentException);
    }

    /// <summary>Always draws 0, and notes out of how many.</summary>
    private sealed class LowestDraw : Random
    {
        public List<int> Ranges { get; } = [];

        /// <summary>
        /// Rollers have to draw through this overload for Ranges to show it.
        /// </summary>
        public override int Next(int maxValue)
        {
            Ranges.Add(maxValue);
            return 0;
        }
    }
}
