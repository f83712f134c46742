using Stage;

namespace zyv.core.settings.config.definitions;

/// <summary>
/// A value of the configuration, of whatever type, for code that knows it by its key alone. Everything that is asked of it
/// goes to its setting.
/// </summary>
public abstract class ConfigDefinition : ISettingDefinition, ISessionWritableSetting
{
    /// <summary>No other definition in the program may have this key, of the configuration or of a preference.</summary>
    protected ConfigDefinition(IVersionedConfig? config, string key)
    {
        this.config = config ?? throw new ArgumentNullException(
            nameof(config), $"\"{key}\" is defined before there is a configuration. Use a member of Prefs first.");
        Key = key;
        PrefsManager.AddConfig(key, this);
    }

    public ulong Version => getGeneric().Version;

    protected static IVersionedConfig? defaultConfig { get; private set; }

    protected IVersionedConfig config { get; }

    protected string Key { get; }

    /// <summary>Names the file of all definitions, before the first is made. Only the first call counts.</summary>
    public static IVersionedConfig InitializeDefaultConfig(string folder, string fileName) => Adopt(new VersionedConfig(folder, fileName));

    /// <inheritdoc cref="InitializeDefaultConfig(string, string)"/>
    public static IVersionedConfig InitializeDefaultConfig(Func<string> findFolder, string fileName) =>
        Adopt(new VersionedConfig(findFolder, fileName));

    /// <summary>The same with what a file would hold.</summary>
    public static IVersionedConfig InitializeDefaultConfig(string text) => Adopt(new VersionedConfig(text));

    public void DeleteWithoutSave() => getGeneric().DeleteWithoutSave();

    ISetting ISettingDefinition.Get() => getGeneric();

    object? ISetting.Get() => getGeneric().Get();

    void ISessionWritableSetting.SetWithoutSave(object? value) => getGeneric().SetWithoutSave(value);

    protected abstract ISessionWritableSetting getGeneric();

    private static IVersionedConfig Adopt(VersionedConfig config)
    {
        if (defaultConfig is not null)
        {
            Log.Info("Default Config already set.");
            return defaultConfig;
        }

        Host.Made += config.handleFileChange;
        return defaultConfig = config;
    }
}
