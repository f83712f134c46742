/*
 * Stores a size under two integer keys made from one stem. TryGet, Store and DeleteKey are static,
 * so ScreenPrefsDefinition can use them for its own size without an instance, while createSetting
 * passes them to the setting of this definition. UserPref and SystemPref differ only in whether
 * the setting belongs to the account.
 */
using zyv.core.settings.playerPrefs;
using zyv.core.settings.playerPrefs.definitions;

namespace zyv.core.util;

/// <summary>A size, stored as two numbers. One without the other counts as nothing.</summary>
public sealed class ScreenResolutionPrefDefinition(string key, bool isAccountSetting, ScreenResolution defaultValue)
    : PrefDefinition<ScreenResolution>(key, isAccountSetting, defaultValue)
{
    public static ScreenResolutionPrefDefinition UserPref(string key, ScreenResolution defaultValue) =>
        new(key, isAccountSetting: true, defaultValue);

    public static ScreenResolutionPrefDefinition SystemPref(string key, ScreenResolution defaultValue) =>
        new(key, isAccountSetting: false, defaultValue);

    /// <summary>
    /// Reading, writing and deleting all build their keys here. With other endings, sizes already
    /// stored would no longer be found.
    /// </summary>
    public static void GetKeys(string key, out string xKey, out string yKey) => (xKey, yKey) = ($"{key}.x", $"{key}.y");

    public static bool TryGet(string key, out ScreenResolution resolution)
    {
        resolution = default;
        GetKeys(key, out var xKey, out var yKey);
        // The size is set only after both reads succeed, so on false it is still 0x0, never half
        // filled.
        if (!PrefStorage.TryGetInt(xKey, out var width) || !PrefStorage.TryGetInt(yKey, out var height))
            return false;
        resolution = new ScreenResolution(width, height);
        return true;
    }

    public static void Store(string key, ScreenResolution resolution)
    {
        GetKeys(key, out var xKey, out var yKey);
        PrefStorage.SetInt(xKey, resolution.Width);
        PrefStorage.SetInt(yKey, resolution.Height);
    }

    public static void DeleteKey(string key)
    {
        GetKeys(key, out var xKey, out var yKey);
        PrefStorage.DeleteKey(xKey);
        PrefStorage.DeleteKey(yKey);
    }

    protected override PrefSetting<ScreenResolution> createSetting() => StoredBy(TryGet, Store, DeleteKey);
}
