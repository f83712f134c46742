/*
 * Describes a preference that holds an int and picks its setting by owner. Reading, setting and
 * saving are inherited and go through the setting that createSetting returns.
 */
namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>A whole number.</summary>
public sealed class IntPrefDefinition(string key, bool isAccountSetting, int defaultValue, ISetting<string>? namespaceSetting = null)
    : PrefDefinition<int>(key, isAccountSetting, defaultValue, namespaceSetting: namespaceSetting)
{
    /// <summary>Each account has its own value.</summary>
    public static IntPrefDefinition UserPref(string key, int defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: true, defaultValue, namespaceSetting);

    /// <summary>One value for the whole device.</summary>
    public static IntPrefDefinition SystemPref(string key, int defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: false, defaultValue, namespaceSetting);

    /// <summary>
    /// The base class keeps the result, so this must return a setting that can serve until the next
    /// Host.Made, not one for a single read.
    /// </summary>
    protected override PrefSetting<int> createSetting() => IsAccountSetting
        ? SimpleSettings.CreateAccountInt(Key, Default)
        : SimpleSettings.CreateSystemInt(Key, Default, namespaceSetting);
}
