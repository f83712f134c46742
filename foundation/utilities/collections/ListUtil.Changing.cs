using Vesk.utils;

namespace Utils;

public static partial class ListUtil
{
    /// <summary>
    /// Shuffles the elements from the starting index on. One seed always gives one order, so that a match can be repeated.
    /// </summary>
    public static void Shuffle<T>(this IList<T> list, int startingIndex = 0, int? seed = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(startingIndex);

        // The class library promises to keep the sequence of a seeded generator.
        var random = new Random(seed ?? unchecked((int)DateTime.Now.Ticks));
        for (var end = list.Count; startingIndex < end;)
        {
            var drawn = random.Next(startingIndex, end);
            end--;
            (list[drawn], list[end]) = (list[end], list[drawn]);
        }
    }

    /// <summary>Drops the elements that fail the test; the others keep their order. If the test throws, nothing has changed.</summary>
    public static void KeepOnly<T>(this Queue<T> queue, Predicate<T> stays)
    {
        var staying = Array.FindAll(queue.ToArray(), stays);
        queue.Clear();
        Array.ForEach(staying, queue.Enqueue);
    }

    public static void NonAllocatingUnionWith<T>(this ICollection<T> collection, VersionedSet<T> other)
    {
        foreach (var element in other)
            addMissing(collection, element);
    }

    public static void NonAllocatingUnionWith<T>(this ICollection<T> collection, HashSet<T> other)
    {
        foreach (var element in other)
            addMissing(collection, element);
    }

    public static void NonAllocatingUnionWith<T>(this ICollection<T> collection, IList<T> other)
    {
        for (var i = 0; i < other.Count; i++)
            addMissing(collection, other[i]);
    }

    private static void addMissing<T>(ICollection<T> collection, T element)
    {
        if (!collection.Contains(element))
            collection.Add(element);
    }

    public static void NonAllocatingExceptWith<T>(this ICollection<T> collection, VersionedSet<T> other)
    {
        foreach (var element in other)
            collection.Remove(element);
    }

    public static void NonAllocatingExceptWith<T>(this ICollection<T> collection, HashSet<T> other)
    {
        foreach (var element in other)
            collection.Remove(element);
    }

    public static void NonAllocatingExceptWith<T>(this ICollection<T> collection, IList<T> other)
    {
        for (var i = 0; i < other.Count; i++)
            collection.Remove(other[i]);
    }
}
