using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core.settings.config.definitions;

/// <summary>
/// One line of a catalogue: a key that "game.cfg" may name, and the value that holds where it doesn't, or not in a way that
/// makes sense. It converts to the current value: <c>string url = Prefs.GameURL</c>.
/// </summary>
public abstract class ConfigDefinition<T> : ConfigDefinition, ISettingDefinition<T>
{
    private ConfigSetting<T>? setting;
    private string? complainedOf;

    protected ConfigDefinition(string key, T defaultValue) : base(defaultConfig, key)
    {
        Default = WhenUnreadable = defaultValue;
        Host.Made += () =>
        {
            complainedOf = null;
            setting?.DeleteWithoutSave();
        };
    }

    /// <summary>Holds where the file's text makes no sense: the default, unless a slip of the pen must not lead there.</summary>
    public T WhenUnreadable { get; init; }

    protected T Default { get; }

    public static implicit operator T(ConfigDefinition<T> definition) => definition.Get().Get();

    public static implicit operator ConfigSetting<T>(ConfigDefinition<T> definition) => definition.Get();

    public ConfigSetting<T> Get() => setting ??= createSetting();

    /// <summary>Holds until the program ends.</summary>
    public void SetWithoutSave(T value) => Get().SetWithoutSave(value);

    ISetting<T> ISettingDefinition<T>.Get() => Get();

    protected sealed override ISessionWritableSetting getGeneric() => Get();

    protected virtual ConfigSetting<T> createSetting() => new(Key, Default, load, EqualityComparer<T>.Default);

    protected abstract bool convert(string stored, [MaybeNullWhen(false)] out T value);

    protected bool load(string key, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        if (!config.Get(key, out var stored))
            return false;
        if (convert(stored, out value))
            return true;

        value = WhenUnreadable;
        ComplainOnce(stored);
        return true;
    }

    /// <summary>The log gets to see the text. That is never a secret: secrets are texts, and any text can be read as one.</summary>
    private void ComplainOnce(string stored)
    {
        if (complainedOf == stored)
            return;
        complainedOf = stored;
        Log.Warning($"\"{Key} = {stored}\" in the configuration can't be read, so it counts as \"{WhenUnreadable}\". A comment needs a line of its own.");
    }
}
