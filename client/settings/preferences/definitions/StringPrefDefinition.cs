namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>A text. The empty one is a value like any other, and doesn't read as the default.</summary>
public sealed class StringPrefDefinition(string key, bool isAccountSetting, string defaultValue, ISetting<string>? namespaceSetting = null)
    : PrefDefinition<string>(key, isAccountSetting, defaultValue, namespaceSetting: namespaceSetting)
{
    /// <summary>Each account has its own value.</summary>
    public static StringPrefDefinition UserPref(string key, string defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: true, defaultValue, namespaceSetting);

    /// <summary>One value for the whole device.</summary>
    public static StringPrefDefinition SystemPref(string key, string defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, isAccountSetting: false, defaultValue, namespaceSetting);

    protected override PrefSetting<string> createSetting() => IsAccountSetting
        ? SimpleSettings.CreateAccountString(Key, Default)
        : SimpleSettings.CreateSystemString(Key, Default, namespaceSetting);
}
