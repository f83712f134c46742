namespace Utils.commands;

/// <summary>Asks several orders in turn until one sees a difference.</summary>
public sealed class ComposedComparer<T>(IEnumerable<IComparer<T>> comparers) : IComparer<T>
{
    private readonly IComparer<T>[] comparers = [.. comparers];

    public int Compare(T? x, T? y)
    {
        foreach (var comparer in comparers)
        {
            var result = comparer.Compare(x, y);
            if (result != 0)
                return result;
        }
        return 0;
    }

    /// <summary>A new chain; this one stays as it is.</summary>
    public ComposedComparer<T> ThenBy(IComparer<T>? nextComparison) =>
        new(nextComparison is null ? comparers : comparers.Append(nextComparison));
}
