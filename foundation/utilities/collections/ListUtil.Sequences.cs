namespace Utils;

public static partial class ListUtil
{
    /// <summary>The element, or nothing when it is null.</summary>
    public static IEnumerable<T> Only<T>(T? element)
    {
        if (element is not null)
            yield return element;
    }

    public static IEnumerable<T> Only<T>(T?[] elements)
    {
        foreach (var element in elements)
        {
            if (element is not null)
                yield return element;
        }
    }

    public static IEnumerable<U> SelectWhere<T, U>(this IEnumerable<T> source, Func<T, bool> condition, Func<T, U> selector)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(selector);
        ArgumentNullException.ThrowIfNull(condition);
        foreach (var element in source)
        {
            if (condition(element))
                yield return selector(element);
        }
    }

    /// <summary>The first elements that satisfy the condition; reads no further than it must.</summary>
    public static IEnumerable<T> TakeWhere<T>(this IEnumerable<T> source, Func<T, bool> condition, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(condition);
        foreach (var element in source.Where(condition).Take(count))
            yield return element;
    }

    /// <summary>Not an extension, since it would hide the class library's own.</summary>
    public static IEnumerable<T> DistinctBy<T, K>(IEnumerable<T> sequence, Func<T, K> keyGen) =>
        Enumerable.DistinctBy(sequence, keyGen);

    /// <summary>Takes turns, beginning with the first sequence; the longer one ends alone.</summary>
    public static IEnumerable<T> Interleave<T>(this IEnumerable<T> sequence, IEnumerable<T> otherSequence)
    {
        using var first = sequence.GetEnumerator();
        using var second = otherSequence.GetEnumerator();
        bool firstHasMore, secondHasMore;
        do
        {
            if (firstHasMore = first.MoveNext())
                yield return first.Current;
            if (secondHasMore = second.MoveNext())
                yield return second.Current;
        }
        while (firstHasMore || secondHasMore);
    }

    /// <summary>Children before their parent. The structure must be a tree.</summary>
    public static IEnumerable<T> PostOrderTraversal<T>(T root, Func<T, IEnumerable<T>> descendantsSelector)
    {
        foreach (var child in descendantsSelector(root))
        {
            foreach (var descendant in PostOrderTraversal(child, descendantsSelector))
                yield return descendant;
        }
        yield return root;
    }

    /// <summary>Every run of the given length, as views into one copy of the sequence.</summary>
    public static IEnumerable<ArraySegment<T>> Windows<T>(this IEnumerable<T> sequence, int length)
    {
        var elements = sequence.ToArray();
        for (var offset = 0; offset + length <= elements.Length; offset++)
            yield return new(elements, offset, length);
    }

    /// <summary>Each place where something could be put in, with its neighbours; null where there is none.</summary>
    public static IEnumerable<(int, T?, T?)> RefGaps<T>(this IEnumerable<T> sequence) where T : class
    {
        var elements = sequence.ToArray();
        for (var i = 0; i <= elements.Length; i++)
            yield return (i, i > 0 ? elements[i - 1] : null, i < elements.Length ? elements[i] : null);
    }

    /// <summary><see cref="RefGaps{T}"/> for plain values.</summary>
    public static IEnumerable<(int, T?, T?)> Gaps<T>(this IEnumerable<T> sequence) where T : struct
    {
        var elements = sequence.ToArray();
        for (var i = 0; i <= elements.Length; i++)
            yield return (i, i > 0 ? elements[i - 1] : null, i < elements.Length ? elements[i] : null);
    }

    public static IEnumerable<T[]> Batches<T>(this IEnumerable<T> input, int n)
    {
        foreach (var batch in input.Chunk(n))
            yield return batch;
    }

    /// <summary>The elements over and over, without end. An empty sequence ends at once.</summary>
    public static IEnumerable<T> Repeated<T>(this IEnumerable<T> sequence)
    {
        var elements = sequence.ToArray();
        while (elements.Length > 0)
        {
            foreach (var element in elements)
                yield return element;
        }
    }
}
