/*
 * Runs the mapping on both sides of each comparison, nulls included, and lets the key comparer
 * decide.
 */
namespace Utils.commands;

/// <summary>Orders things by a key.</summary>
public sealed class SimpleComparer<T, U>(Func<T, U> mapping, IComparer<U>? comparer = null) : IComparer<T>
{
    private readonly IComparer<U> comparer = comparer ?? Comparer<U>.Default;

    public int Compare(T? x, T? y) => comparer.Compare(mapping(x!), mapping(y!));
}
