using Stage;
using zyv.core.settings.serverSettings.save;

namespace zyv.core.settings.serverSettings.definitions;

/// <summary>A server setting of whatever type, for code that knows it by its key alone.</summary>
public abstract class ServerSettingDefinition : RevertableDefinition
{
    protected ServerSettingDefinition(int key, IUniqueKeyRegistry? keyRegistry)
    {
        keyRegistry?.registerKey(key, this);
        Key = key;
    }

    public int Key { get; }
}

/// <summary>One line of a catalogue: a server setting's key and default. It converts to the current value.</summary>
public abstract class ServerSettingDefinition<T> : ServerSettingDefinition, ISettingDefinition<T>, IRevertableSetting<T>
{
    private ServerSetting<T>? setting;

    protected ServerSettingDefinition(int key, T defaultValue, IUniqueKeyRegistry? keyRegistry, IEqualityComparer<T>? comparer) : base(key, keyRegistry)
    {
        Default = defaultValue;
        ComparerOverride = comparer;
        Host.Made += () => setting = null;
    }

    public T Default { get; }

    /// <summary>None where the type's own equality does.</summary>
    public IEqualityComparer<T>? ComparerOverride { get; }

    public static implicit operator T(ServerSettingDefinition<T> definition) => definition.Get().Get();

    public ServerSetting<T> Get() => setting ??= createSetting();

    public SaveRequest Set(T value) => Get().Set(value);

    public void SetWithoutSave(T value) => Get().SetWithoutSave(value);

    public SaveRequest Delete() => Get().Delete();

    public SaveRequest Save() => Get().Save();

    ISetting<T> ISettingDefinition<T>.Get() => Get();

    T ISetting<T>.Get() => Get().Get();

    ISaveSettingRequest IWritableSetting<T>.Set(T value) => Set(value);

    protected sealed override IRevertableSetting get() => Get();

    protected abstract ServerSetting<T> createSetting();
}
