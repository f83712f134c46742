/*
 * Passes reads and writes by key to the preferences of the current host, and holds no values
 * itself. A caller that needs its values on disk at once ends with Save, as SaveProgress does
 * after its two texts.
 */
using Stage;

namespace zyv.core;

/// <summary>Small values that outlive the program. Settings are built on it; other code uses those.</summary>
public static class ZYVPlayerPrefs
{
    internal static Preferences Store => Host.Current.Preferences;

    /// <summary>
    /// The default is returned, not stored: GetInt("x", 5) gives 5 without the key, but a stored 0
    /// stays 0.
    /// </summary>
    public static int GetInt(string key, int defaultValue = 0) => Store.TryGet(key, out int value) ? value : defaultValue;

    public static float GetFloat(string key, float defaultValue = 0) => Store.TryGet(key, out float value) ? value : defaultValue;

    public static string GetString(string key, string defaultValue = "") => Store.TryGet(key, out string value) ? value : defaultValue;

    public static void SetInt(string key, int value) => Store.Set(key, value);

    public static void SetFloat(string key, float value) => Store.Set(key, value);

    public static void SetString(string key, string value) => Store.Set(key, value);

    public static bool HasKey(string key) => Store.Has(key);

    public static void DeleteKey(string key) => Store.Delete(key);

    /// <summary>
    /// Takes more than settings: challenge progress and LastAccount are in the same store.
    /// </summary>
    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Writes everything to disk now.</summary>
    public static void Save() => Store.Save();
}
