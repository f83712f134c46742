namespace Vesk.entities.ai;

/// <summary>Values that are drawn as often as their weights say.</summary>
public sealed class WeightedDistribution<T> where T : notnull
{
    private readonly Dictionary<T, int> weights;
    private readonly int totalWeight;

    /// <param name="weights">Not to be changed afterwards. One seed draws the same values as long as they come in the same order.</param>
    public WeightedDistribution(Dictionary<T, int> weights)
    {
        foreach (var weight in weights.Values)
            ArgumentOutOfRangeException.ThrowIfNegative(weight);
        this.weights = weights;
        totalWeight = weights.Values.Sum();
    }

    /// <summary>Whether there is nothing to draw. Values without weight don't count.</summary>
    public bool IsEmpty => totalWeight == 0;

    public T Roll(Random random)
    {
        var place = random.Next(totalWeight);
        foreach (var (value, weight) in weights)
        {
            if (place < weight)
                return value;
            place -= weight;
        }
        throw new InvalidOperationException($"No value has any weight, so none can be drawn. Ask {nameof(IsEmpty)} first.");
    }

    public WeightedDistribution<T> Map(Func<Dictionary<T, int>, Dictionary<T, int>> mapping) => new(mapping(weights));

    public WeightedDistribution<T> Filtered(Func<T, bool> predicate) =>
        Map(all => all.Where(entry => predicate(entry.Key)).ToDictionary());
}
