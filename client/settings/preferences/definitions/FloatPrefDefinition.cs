namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>A fraction; the smallest difference counts as a change.</summary>
public sealed class FloatPrefDefinition(string key, bool isAccountSetting, float defaultValue, ISetting<string>? namespaceSetting = null)
    : PrefDefinition<float>(key, isAccountSetting, defaultValue, namespaceSetting: namespaceSetting)
{
    /// <summary>Each account has its own value.</summary>
    public static FloatPrefDefinition UserPref(string key, float defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: true, defaultValue, namespaceSetting);

    /// <summary>One value for the whole device.</summary>
    public static FloatPrefDefinition SystemPref(string key, float defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: false, defaultValue, namespaceSetting);

    protected override PrefSetting<float> createSetting() => IsAccountSetting
        ? SimpleSettings.CreateAccountFloat(Key, Default)
        : SimpleSettings.CreateSystemFloat(Key, Default, namespaceSetting);
}
