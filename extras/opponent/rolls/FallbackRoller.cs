namespace Vesk.entities.ai;

/// <summary>All values of the first roller, then all of the next. One that isn't reached draws nothing.</summary>
public readonly record struct FallbackRoller<T>(IRolls<T>[] Rollers) : IRolls<T>
{
    public IEnumerable<T> Roll(Random random) => Rollers.SelectMany(roller => roller.Roll(random));
    public IRolls<T> Filtered(Func<T, bool> predicate) => ForEach(roller => roller.Filtered(predicate));
    public IRolls<T> Scaled(Func<T, double> scaling) => ForEach(roller => roller.Scaled(scaling));
    public IRolls<T> Rekeyed(Func<T, T> rekeyer) => ForEach(roller => roller.Rekeyed(rekeyer));

    private FallbackRoller<T> ForEach(Converter<IRolls<T>, IRolls<T>> change) => new(Array.ConvertAll(Rollers, change));
}
