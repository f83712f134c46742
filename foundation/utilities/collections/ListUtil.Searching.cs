/*
 * Tests and searches collections, and calls a delegate on a single value only if it fits. A null
 * sequence counts as empty in the emptiness tests and the search by condition, whereas the array
 * searches need a real array. Searches stop at the first match and give -1 for none, which the
 * array membership test turns into false.
 */
namespace Utils;

public static partial class ListUtil
{
    public static bool IsEmpty<T>(IEnumerable<T>? list) => list is null || !list.Any();
    public static bool IsEmpty<T>(ICollection<T>? list) => list is null || list.Count == 0;

    public static int FirstIndexOf<T>(this IEnumerable<T>? list, Func<T, bool> condition)
    {
        var index = 0;
        foreach (var element in list ?? [])
        {
            if (condition(element))
                return index;
            index++;
        }
        return -1;
    }

    /// <summary>Whether both hold the same elements equally often, in any order.</summary>
    public static bool HasSameContents<T>(this ICollection<T>? a, ICollection<T>? b) where T : notnull
    {
        if (ReferenceEquals(a, b))
            return true;
        if (a is null || b is null || a.Count != b.Count)
            return false;

        var counts = new Dictionary<T, int>(a.Count);
        foreach (var element in a)
            counts[element] = counts.GetValueOrDefault(element) + 1;
        // [1, 1, 2] against [1, 2, 2] fails at the second 2, whose count is already 0. Since the
        // sizes are equal, no count can be left over once b runs out without a miss.
        foreach (var element in b)
        {
            if (!counts.TryGetValue(element, out var count) || count == 0)
                return false;
            counts[element] = count - 1;
        }
        return true;
    }

    public static int NonAllocatingIndexOf<T>(this T[] array, T item, IEqualityComparer<T> comparer)
    {
        for (var i = 0; i < array.Length; i++)
        {
            if (comparer.Equals(array[i], item))
                return i;
        }
        return -1;
    }

    public static bool ArrayContains<T>(this T[] array, T item, IEqualityComparer<T> comparer) =>
        array.NonAllocatingIndexOf(item, comparer) >= 0;

    /// <summary>Calls the action when the object is of its type, and says whether it was.</summary>
    public static bool As<T>(object? obj, Action<T> action)
    {
        if (obj is not T typed)
            return false;
        action(typed);
        return true;
    }

    /// <summary>
    /// The function isn't called for null; with int as TOut the result is then 0, not null.
    /// </summary>
    public static TOut? AndAnd<TIn, TOut>(TIn? @in, Func<TIn, TOut> func) => @in is null ? default : func(@in);
}
