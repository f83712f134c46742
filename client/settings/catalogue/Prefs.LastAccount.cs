using zyv.core;

namespace vorn.src.preferences;

// Numbers of whoever was logged in last: unlike an account's preferences, they can be read while nobody is.
public static partial class Prefs
{
    private static string LastAccount => ZYVPlayerPrefs.GetString("LastAccount");

    public static int GetLastAccountInt(string prefName, int defaultValue)
    {
        var keyOfNobody = prefName + ":";
        var key = keyOfNobody + LastAccount;
        if (key != keyOfNobody && !ZYVPlayerPrefs.HasKey(key))
        {
            // What was chosen before anybody logged in goes to the first account that asks.
            ZYVPlayerPrefs.SetInt(key, ZYVPlayerPrefs.GetInt(keyOfNobody, defaultValue));
            ZYVPlayerPrefs.SetInt(keyOfNobody, defaultValue);
        }
        return ZYVPlayerPrefs.GetInt(key, defaultValue);
    }

    public static void SetLastAccountInt(string prefName, int value) => ZYVPlayerPrefs.SetInt($"{prefName}:{LastAccount}", value);
}
