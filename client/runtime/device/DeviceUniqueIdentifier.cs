/*
 * Resolves the identifier on first use: from the preferences, else from the device's own id, else
 * from a random GUID, and stores a fresh choice at once so that later runs read the same one.
 */
using Stage;

namespace zyv.core;

/// <summary>Tells one installation from another. It stays the same until the preferences are deleted.</summary>
public static class DeviceUniqueIdentifier
{
    private const string PREF_KEY = "DeviceID";

    private static string id = "";

    static DeviceUniqueIdentifier() => Host.Made += static () => id = "";

    public static string ID
    {
        get
        {
            if (id == "")
                id = ZYVPlayerPrefs.GetString(PREF_KEY);
            if (id == "")
                Choose();
            return id;
        }
    }

    private static void Choose()
    {
        // A null or empty device id fails the pattern and leads to the GUID.
        id = Host.Current.Device.Id is { Length: > 0 } ofDevice ? ofDevice : Guid.NewGuid().ToString();
        ZYVPlayerPrefs.SetString(PREF_KEY, id);
        ZYVPlayerPrefs.Save();
    }
}
