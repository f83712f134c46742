using System.Runtime.InteropServices;

namespace zyv.core.input.context;

internal static class ListMaps
{
    /// <summary>The key's list, which is made when it is first asked for.</summary>
    public static List<TItem> ListFor<TKey, TItem>(this Dictionary<TKey, List<TItem>> lists, TKey key) where TKey : notnull =>
        CollectionsMarshal.GetValueRefOrAddDefault(lists, key, out _) ??= [];
}
