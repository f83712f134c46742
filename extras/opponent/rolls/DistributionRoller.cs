namespace Vesk.entities.ai;

/// <summary>Draws by weight until every value has come once.</summary>
public readonly record struct DistributionRoller<T>(WeightedDistribution<T> Distribution) : IRolls<T> where T : notnull
{
    public IEnumerable<T> Roll(Random random)
    {
        for (var left = Distribution; !left.IsEmpty;)
        {
            var drawn = left.Roll(random);
            yield return drawn;
            left = left.Filtered(value => !EqualityComparer<T>.Default.Equals(value, drawn));
        }
    }

    public IRolls<T> Filtered(Func<T, bool> predicate) => Over(Distribution.Filtered(predicate));

    /// <summary>Weights are rounded, so a value may stay with none and never come.</summary>
    public IRolls<T> Scaled(Func<T, double> scaling) => Over(Distribution.Map(weights =>
    {
        var scaled = new Dictionary<T, int>(weights.Count);
        foreach (var (value, weight) in weights)
        {
            var newWeight = scaling(value) * weight;
            if (newWeight > double.Epsilon)
                scaled.Add(value, checked((int)Math.Round(newWeight)));
        }
        return scaled;
    }));

    /// <summary>No two values may become the same.</summary>
    public IRolls<T> Rekeyed(Func<T, T> rekeyer) =>
        Over(Distribution.Map(weights => weights.ToDictionary(entry => rekeyer(entry.Key), entry => entry.Value)));

    private static IRolls<T> Over(WeightedDistribution<T> distribution) =>
        distribution.IsEmpty ? BadRoll<T>.Instance : new DistributionRoller<T>(distribution);
}
