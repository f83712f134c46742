/*
 * Counts holders by instance id in one static dictionary. AddReference raises the count and
 * RemoveReference lowers it, so the calls must come in pairs; the last to let go takes out the
 * entry and has ResourceUtil unload the asset.
 */
using Stage;
using zyv.core.util;

namespace zyv.core.bundles;

/// <summary>Unloads an asset as soon as the last of those lets go who have counted themselves here.</summary>
public static class AssetRefCounter
{
    private static readonly Dictionary<int, int> counts = [];

    /// <summary>
    /// The counts are static and would outlast a host, so they are emptied whenever Host.Made is
    /// raised.
    /// </summary>
    static AssetRefCounter() => Host.Made += counts.Clear;

    /// <summary>By <see cref="LiveObject.InstanceId"/>.</summary>
    public static IReadOnlyDictionary<int, int> RefCount => counts;

    /// <param name="key">An <see cref="LiveObject.InstanceId"/>.</param>
    public static bool ContainsKey(int key) => counts.ContainsKey(key);

    public static void AddReference(LiveObject? asset)
    {
        if (asset.IsLive())
            counts[asset.InstanceId] = counts.GetValueOrDefault(asset.InstanceId) + 1;
    }

    public static void RemoveReference(LiveObject? asset)
    {
        if (!asset.IsLive())
            return;
        if (!counts.TryGetValue(asset.InstanceId, out var count))
            throw new InvalidOperationException($"Tried to remove a Material reference to a Material that we weren't tracking! {asset.Name}");

        if (count > 1)
        {
            counts[asset.InstanceId] = count - 1;
            return;
        }
        // A count of 2 is stored as 1 above, but at 1 the entry goes. None ever stands at 0, which
        // lets ContainsKey tell whether an asset is counted.
        counts.Remove(asset.InstanceId);
        ResourceUtil.UnloadAsset(asset);
    }

    public static void AddTextureReference(Texture? texture) => AddReference(texture);

    public static void RemoveTextureReference(Texture? texture) => RemoveReference(texture);
}
