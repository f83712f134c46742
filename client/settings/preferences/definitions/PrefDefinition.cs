namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>A preference of whatever type, for code that knows it by its key alone.</summary>
public abstract class PrefDefinition : RevertableDefinition
{
    /// <summary>No other definition in the program may have this key, of a preference or of the configuration.</summary>
    protected PrefDefinition(string key, bool isAccountSetting, ISetting<string>? namespaceSetting)
    {
        if (string.IsNullOrEmpty(key))
            throw new ArgumentException("Key cannot be empty.");

        Key = key;
        IsAccountSetting = isAccountSetting;
        this.namespaceSetting = namespaceSetting;
        PrefsManager.AddConfig(key, this);
    }

    protected string Key { get; }

    protected bool IsAccountSetting { get; }

    /// <summary>Counts only for a preference of the device.</summary>
    protected ISetting<string>? namespaceSetting { get; }
}
