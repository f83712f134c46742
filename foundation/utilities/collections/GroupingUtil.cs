namespace Utils;

public static class GroupingUtil
{
    /// <summary>Lets a loop over groups name the key and its elements.</summary>
    public static void Deconstruct<K, V>(this IGrouping<K, V> grouping, out K fst, out IEnumerable<V> snd) =>
        (fst, snd) = (grouping.Key, grouping);
}
