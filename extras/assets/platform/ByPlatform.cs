namespace zyv.core.platformdependent;

/// <summary>What all components share that hold a value for each platform.</summary>
internal static class ByPlatform
{
    /// <summary>The first value of a platform counts. A second one is put aside under no platform; any further one is dropped.</summary>
    public static void Refill<T>(this Dictionary<uint, T> map, IEnumerable<(uint Platform, T Value)> authored)
    {
        map.Clear();
        foreach (var (platform, value) in authored)
            map.TryAdd(map.ContainsKey(platform) ? PlatformUtil.UNINITIALIZED : platform, value);
    }

    /// <summary>That of the current platform, else that of the default one, else none.</summary>
    public static T? ForThisDevice<T>(this Dictionary<uint, T> map) where T : class =>
        map.GetValueOrDefault(PlatformUtil.CurrentPlatform) ?? map.GetValueOrDefault(PlatformUtil.DefaultPlatform);
}
