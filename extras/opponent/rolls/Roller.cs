namespace Vesk.entities.ai;

/// <summary>
/// The roller to write rules with: a value, a distribution or a map of weights becomes one by itself.
/// </summary>
/// <example><c>Roller&lt;string&gt; opening = new Dictionary&lt;string, int&gt; { ["attack"] = 3, ["wait"] = 1 };</c></example>
public readonly record struct Roller<T>(IRolls<T> Impl) : IRolls<T> where T : notnull
{
    public static implicit operator Roller<T>(T value) => new(new ConstantRoller<T>(value));
    public static implicit operator Roller<T>(WeightedDistribution<T> distribution) => new(new DistributionRoller<T>(distribution));
    public static implicit operator Roller<T>(Dictionary<T, int> weights) => new WeightedDistribution<T>(weights);

    public static Roller<T> Constant(T t) => t;

    public IEnumerable<T> Roll(Random random) => Impl.Roll(random);

    public Roller<T> Filtered(Func<T, bool> predicate) => Map(impl => impl.Filtered(predicate));
    public Roller<T> Scaled(Func<T, double> scaling) => Map(impl => impl.Scaled(scaling));
    public Roller<T> Rekeyed(Func<T, T> rekeyer) => Map(impl => impl.Rekeyed(rekeyer));

    public Roller<T> Map(Func<IRolls<T>, IRolls<T>> mapping) => new(mapping(Impl));

    /// <summary>Adds values that come only when all those before them were refused.</summary>
    public Roller<T> ThenFallbackTo(Roller<T> fallback) =>
        Map(impl => new FallbackRoller<T>([.. impl is FallbackRoller<T> { Rollers: var before } ? before : [impl], fallback.Impl]));

    IRolls<T> IRolls<T>.Filtered(Func<T, bool> predicate) => Filtered(predicate);
    IRolls<T> IRolls<T>.Scaled(Func<T, double> scaling) => Scaled(scaling);
    IRolls<T> IRolls<T>.Rekeyed(Func<T, T> rekeyer) => Rekeyed(rekeyer);
}
