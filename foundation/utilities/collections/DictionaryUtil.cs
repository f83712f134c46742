namespace Utils;

public static class DictionaryUtil
{
    /// <summary>The stored value, or what the function gives; that isn't stored.</summary>
    public static V GetOrElse<K, V>(this IDictionary<K, V> dict, K key, Func<V> defaultValue) =>
        dict.TryGetValue(key, out var value) ? value : defaultValue();

    /// <summary>The sum of both counts for every key of either.</summary>
    public static Dictionary<K, int> AddCounts<K>(this IDictionary<K, int> self, IDictionary<K, int> other) where K : notnull
    {
        var sum = new Dictionary<K, int>(self);
        foreach (var (key, count) in other)
            sum[key] = sum.GetValueOrDefault(key) + count;
        return sum;
    }
}
