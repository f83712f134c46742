namespace Vesk.entities.ai;

/// <summary>What is left when no value can come any more.</summary>
public readonly record struct BadRoll<T> : IRolls<T>
{
    public static readonly IRolls<T> Instance = new BadRoll<T>();

    public IEnumerable<T> Roll(Random random) => [];
    public IRolls<T> Filtered(Func<T, bool> predicate) => Instance;
    public IRolls<T> Scaled(Func<T, double> scaling) => Instance;
    public IRolls<T> Rekeyed(Func<T, T> rekeyer) => Instance;
}
