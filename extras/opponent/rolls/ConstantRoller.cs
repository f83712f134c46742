/*
 * Stands for a single certain value, which an operation keeps, replaces or drops.
 */
namespace Vesk.entities.ai;

/// <summary>Always the same value, once.</summary>
public readonly record struct ConstantRoller<T>(T Value) : IRolls<T>
{
    public IEnumerable<T> Roll(Random random) => [Value];
    public IRolls<T> Filtered(Func<T, bool> predicate) => predicate(Value) ? this : BadRoll<T>.Instance;
    /// <summary>
    /// There is nothing to weigh it against, so factors 0.5 and 3 both keep it unchanged, while 0
    /// drops it.
    /// </summary>
    public IRolls<T> Scaled(Func<T, double> scaling) => scaling(Value) > double.Epsilon ? this : BadRoll<T>.Instance;
    public IRolls<T> Rekeyed(Func<T, T> rekeyer) => new ConstantRoller<T>(rekeyer(Value));
}
