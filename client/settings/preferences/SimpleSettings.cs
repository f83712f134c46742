/*
 * Pairs each stored type with its PrefStorage functions, which the static import brings in, and
 * builds a setting from them, DeleteKey and the type's default comparer. The system methods go
 * through ForDevice and pass a namespace setting on; the account methods go through ForAccounts,
 * which passes the shared formatter instead. Each call makes a new setting, so the caller has to
 * keep it, as PrefDefinition<T> does.
 */
using static zyv.core.settings.playerPrefs.PrefStorage;

namespace zyv.core.settings.playerPrefs;

/// <summary>Makes the settings of the four types that the store knows, for the device or for each account.</summary>
public static class SimpleSettings
{
    /// <summary>Goes to every setting for accounts that is made from now on.</summary>
    public static IAccountPrefFormatter AccountPrefFormatter
    {
        // Looked up at the first read and then kept, so what Finder could offer later goes
        // unnoticed. A formatter set before that read spares the lookup.
        get => field ??= Finder.TryFind<IAccountPrefFormatter>() ?? new AccountPrefFormatter();
        set;
    }

    public static PrefSetting<bool> CreateSystemBool(string key, bool defaultValue, ISetting<string>? namespaceSetting) =>
        ForDevice(key, defaultValue, TryGetBool, SetBool, namespaceSetting);

    public static PrefSetting<float> CreateSystemFloat(string key, float defaultValue, ISetting<string>? namespaceSetting) =>
        ForDevice(key, defaultValue, TryGetFloat, SetFloat, namespaceSetting);

    public static PrefSetting<int> CreateSystemInt(string key, int defaultValue, ISetting<string>? namespaceSetting) =>
        ForDevice(key, defaultValue, TryGetInt, SetInt, namespaceSetting);

    public static PrefSetting<string> CreateSystemString(string key, string defaultValue, ISetting<string>? namespaceSetting) =>
        ForDevice(key, defaultValue, TryGetString, SetString, namespaceSetting);

    public static PrefSetting<bool> CreateAccountBool(string key, bool defaultValue) => ForAccounts(key, defaultValue, TryGetBool, SetBool);

    public static PrefSetting<float> CreateAccountFloat(string key, float defaultValue) => ForAccounts(key, defaultValue, TryGetFloat, SetFloat);

    public static PrefSetting<int> CreateAccountInt(string key, int defaultValue) => ForAccounts(key, defaultValue, TryGetInt, SetInt);

    public static PrefSetting<string> CreateAccountString(string key, string defaultValue) =>
        ForAccounts(key, defaultValue, TryGetString, SetString);

    /// <summary>
    /// The default comparer is exact: 0.1f and 0.10001f differ, and strings are compared by
    /// ordinal.
    /// </summary>
    private static PrefSetting<T> ForDevice<T>(
        string key, T defaultValue, PrefSetting<T>.Load load, PrefSetting<T>.Store store, ISetting<string>? namespaceSetting) =>
        new(key, defaultValue, load, store, DeleteKey, EqualityComparer<T>.Default, namespaceSetting);

    private static AccountPrefSetting<T> ForAccounts<T>(string key, T defaultValue, PrefSetting<T>.Load load, PrefSetting<T>.Store store) =>
        new(key, defaultValue, load, store, DeleteKey, AccountPrefFormatter, EqualityComparer<T>.Default);
}
