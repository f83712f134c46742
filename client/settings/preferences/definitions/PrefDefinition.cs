namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>
/// A preference of whatever type, for code that knows it by its key alone. Everything that is asked of it goes to its setting.
/// </summary>
public abstract class PrefDefinition : ISettingDefinition, IRevertableSetting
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

    public ulong Version => get().Version;

    protected string Key { get; }

    protected bool IsAccountSetting { get; }

    /// <summary>Counts only for a preference of the device.</summary>
    protected ISetting<string>? namespaceSetting { get; }

    public void Revert() => get().Revert();

    public void DeleteWithoutSave() => get().DeleteWithoutSave();

    ISetting ISettingDefinition.Get() => get();

    object? ISetting.Get() => get().Get();

    ISaveSettingRequest IWritableSetting.Set(object? value) => get().Set(value);

    ISaveSettingRequest IWritableSetting.Delete() => get().Delete();

    ISaveSettingRequest IRevertableSetting.Save() => get().Save();

    void IRevertableSetting.SetWithoutSave(object? value) => get().SetWithoutSave(value);

    protected abstract IRevertableSetting get();
}
