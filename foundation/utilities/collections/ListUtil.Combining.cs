namespace Utils;

public static partial class ListUtil
{
    /// <summary>Every strictly increasing selection of the given length.</summary>
    public static IEnumerable<T[]> Combinations<T>(this IEnumerable<T> list, int length) where T : IComparable<T> =>
        increasing(list, length, mayRepeat: false);

    /// <summary>Every selection of the given length that never decreases.</summary>
    public static IEnumerable<T[]> CombinationsWithRepetition<T>(this IEnumerable<T> list, int length) where T : IComparable<T> =>
        increasing(list, length, mayRepeat: true);

    private static IEnumerable<T[]> increasing<T>(IEnumerable<T> list, int length, bool mayRepeat)
    {
        if (length < 1)
            return [];
        if (length == 1)
            return list.Select(element => new[] { element });

        var smallestStep = mayRepeat ? 0 : 1;
        return from shorter in increasing(list, length - 1, mayRepeat)
               from element in list
               where Math.Sign(Comparer<T>.Default.Compare(element, shorter[^1])) >= smallestStep
               select (T[])[.. shorter, element];
    }

    /// <summary>Every order of the elements: the first element moves through each order of the others.</summary>
    public static IEnumerable<T[]> Permutations<T>(this IEnumerable<T> sequence)
    {
        var elements = sequence.ToArray();
        if (elements.Length <= 1)
        {
            yield return elements;
            yield break;
        }
        foreach (var others in elements.Skip(1).Permutations())
        {
            for (var i = 0; i < elements.Length; i++)
                yield return [.. others[..i], elements[0], .. others[i..]];
        }
    }

    /// <summary>Every way to take one element of each sequence. The first sequence varies slowest.</summary>
    public static IEnumerable<T[]> CartesianProduct<T>(this IEnumerable<IEnumerable<T>> sequences)
    {
        IEnumerable<T[]> product = [[]];
        return sequences.Aggregate(product, (tuples, sequence) =>
            from tuple in tuples
            from element in sequence
            select (T[])[.. tuple, element]);
    }

    /// <summary>A copy that lacks one equal element for each one to remove.</summary>
    public static List<T> Without<T>(this IEnumerable<T> collection, IEnumerable<T> toRemoves)
    {
        var rest = collection.ToList();
        foreach (var toRemove in toRemoves)
            rest.Remove(toRemove);
        return rest;
    }
}
