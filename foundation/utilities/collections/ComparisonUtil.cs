namespace Utils.commands;

/// <summary>Builds orders out of others: by a key, the other way round, with a tie-break.</summary>
public static class ComparisonUtil
{
    public static IComparer<T> OrderingOn<T, U>(Func<T, U> mapping) => new SimpleComparer<T, U>(mapping);

    public static IComparer<T> MappedFrom<T, U>(this IComparer<U>? comparer, Func<T, U> mapping) =>
        new SimpleComparer<T, U>(mapping, comparer);

    public static IComparer<T> Descending<T>(this IComparer<T> comparer) => new DescendingComparer<T>(comparer);

    /// <summary>Asks the next order where this one sees no difference.</summary>
    public static IComparer<T> ThenBy<T>(this IComparer<T> self, IComparer<T>? nextComparison) =>
        self is ComposedComparer<T> chain
            ? chain.ThenBy(nextComparison)
            : new ComposedComparer<T>([self]).ThenBy(nextComparison);
}
