namespace Vesk.entities.ai;

/// <summary>
/// Values in a random order in which the likelier ones tend to come first. A computer player takes one after another until
/// one suits it.
/// </summary>
/// <remarks>It never changes: each operation gives another one, and any of them can be rolled again and again.</remarks>
public interface IRolls<T>
{
    /// <summary>Draws only as far as the caller reads.</summary>
    IEnumerable<T> Roll(Random random);

    IRolls<T> Filtered(Func<T, bool> predicate);

    /// <summary>Makes each value so many times as likely.</summary>
    IRolls<T> Scaled(Func<T, double> scaling);

    /// <summary>Puts another value in the place of each.</summary>
    IRolls<T> Rekeyed(Func<T, T> rekeyer);
}
