namespace Utils;

/// <summary>
/// What the rules, the computer opponent and the client do with sequences that the class library leaves open.
/// </summary>
/// <remarks>
/// Whatever returns a sequence is lazy: each iteration reads its input again, and a bad argument shows at the first step.
/// </remarks>
public static partial class ListUtil
{
    /// <summary>The first of several equal maxima.</summary>
    public static T MaxBy<T>(this IEnumerable<T> sequence, IComparer<T> cmp) =>
        tryFindBest(sequence, cmp, 1, out var best)
            ? best
            : throw new InvalidOperationException("No elements in IEnumerable for MaxBy");

    /// <summary>The first of several equal minima.</summary>
    public static T MinBy<T>(this IEnumerable<T> sequence, IComparer<T> cmp) =>
        tryFindBest(sequence, cmp, -1, out var best)
            ? best
            : throw new InvalidOperationException("No elements in IEnumerable for MinBy");

    public static T MaxByOrElse<T>(this IEnumerable<T> sequence, IComparer<T> cmp, T defaultT) =>
        tryFindBest(sequence, cmp, 1, out var best) ? best : defaultT;

    public static T MinByOrElse<T>(this IEnumerable<T> sequence, IComparer<T> cmp, T defaultT) =>
        tryFindBest(sequence, cmp, -1, out var best) ? best : defaultT;

    public static T MaxOrElse<T>(this IEnumerable<T>? sequence, Func<T> def) =>
        tryFindBest(sequence ?? [], Comparer<T>.Default, 1, out var best) ? best : def();

    public static T MinOrElse<T>(this IEnumerable<T>? sequence, Func<T> def) =>
        tryFindBest(sequence ?? [], Comparer<T>.Default, -1, out var best) ? best : def();

    /// <summary>Every maximal element, in the order of the sequence.</summary>
    public static List<T> AllMaxBy<T>(this IEnumerable<T> sequence, IComparer<T> cmp) => findAllBest(sequence, cmp, 1);

    /// <summary>Every minimal element, in the order of the sequence.</summary>
    public static List<T> AllMinBy<T>(this IEnumerable<T> sequence, IComparer<T> cmp) => findAllBest(sequence, cmp, -1);

    private static bool tryFindBest<T>(IEnumerable<T> sequence, IComparer<T> cmp, int better, out T best)
    {
        best = default!;
        var found = false;
        foreach (var element in sequence)
        {
            if (found && Math.Sign(cmp.Compare(element, best)) != better)
                continue;
            best = element;
            found = true;
        }
        return found;
    }

    private static List<T> findAllBest<T>(IEnumerable<T> sequence, IComparer<T> cmp, int better)
    {
        var best = new List<T>();
        foreach (var element in sequence)
        {
            var comparison = best.Count > 0 && best[0] is not null ? Math.Sign(cmp.Compare(element, best[0])) : 0;
            if (comparison == -better)
                continue;
            if (comparison == better)
                best.Clear();
            best.Add(element);
        }
        return best;
    }
}
