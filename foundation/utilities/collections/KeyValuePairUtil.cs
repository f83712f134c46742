/*
 * Splits a pair into its key and value, in that order.
 */
namespace Utils;

public static class KeyValuePairUtil
{
    public static void Deconstruct<K, V>(KeyValuePair<K, V> pair, out K fst, out V snd) => (fst, snd) = (pair.Key, pair.Value);
}
