using Utils;

namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>A member of an enumeration, stored as its number. A number that no member has reads as the default.</summary>
public sealed class EnumPrefDefinition<T>(string key, bool isAccountSetting, T defaultValue, ISetting<string>? namespaceSetting = null)
    : PrefDefinition<T>(key, isAccountSetting, defaultValue, namespaceSetting: namespaceSetting) where T : struct, Enum
{
    /// <summary>Each account has its own value.</summary>
    public static EnumPrefDefinition<T> UserPref(string key, T defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: true, defaultValue, namespaceSetting);

    /// <summary>One value for the whole device.</summary>
    public static EnumPrefDefinition<T> SystemPref(string key, T defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: false, defaultValue, namespaceSetting);

    protected override PrefSetting<T> createSetting() => StoredBy(tryGetEnum, setEnum, PrefStorage.DeleteKey);

    private static bool tryGetEnum(string key, out T value)
    {
        value = default;
        return PrefStorage.TryGetInt(key, out var number) && EnumUtil.TryFromInt(number, out value);
    }

    private static void setEnum(string key, T value) => PrefStorage.SetInt(key, EnumUtil.IntValue(value));
}
