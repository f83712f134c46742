/*
 * Ties a yes-or-no preference to the bool settings of SimpleSettings. The base class registers the
 * key on construction and asks for the setting only at the first use.
 */
namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>A switch, stored as 1 or 0.</summary>
public sealed class BoolPrefDefinition(string key, bool isAccountSetting, bool defaultValue, ISetting<string>? namespaceSetting = null)
    : PrefDefinition<bool>(key, isAccountSetting, defaultValue, namespaceSetting: namespaceSetting)
{
    /// <summary>Each account has its own value.</summary>
    public static BoolPrefDefinition UserPref(string key, bool defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: true, defaultValue, namespaceSetting);

    /// <summary>One value for the whole device.</summary>
    public static BoolPrefDefinition SystemPref(string key, bool defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: false, defaultValue, namespaceSetting);

    /// <summary>
    /// Runs again at the next use after Host.Made, when the base class has dropped its setting. A
    /// namespace given to UserPref ends here.
    /// </summary>
    protected override PrefSetting<bool> createSetting() => IsAccountSetting
        ? SimpleSettings.CreateAccountBool(Key, Default)
        : SimpleSettings.CreateSystemBool(Key, Default, namespaceSetting);
}
