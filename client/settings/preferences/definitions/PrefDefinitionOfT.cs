using Stage;

namespace zyv.core.settings.playerPrefs.definitions;

/// <summary>
/// One line of a catalogue: a preference's key, default and owner. It converts to the current value,
/// <c>if (Prefs.MusicMuted)</c>, and <c>Prefs.MusicMuted.Set(true)</c> stores another.
/// </summary>
/// <remarks>Making one touches nothing outside it, so that a catalogue can't fail to be built.</remarks>
public abstract class PrefDefinition<T> : PrefDefinition, ISettingDefinition<T>, IRevertableSetting<T>
{
    private readonly IEqualityComparer<T>? ComparerOverride;
    private PrefSetting<T>? setting;

    protected PrefDefinition(
        string key, bool isAccountSetting, T defaultValue, IEqualityComparer<T>? comparer = null, ISetting<string>? namespaceSetting = null)
        : base(key, isAccountSetting, namespaceSetting)
    {
        Default = defaultValue;
        ComparerOverride = comparer;
        Host.Made += () => setting = null;
    }

    protected virtual T Default { get; }

    public static implicit operator T(PrefDefinition<T> definition) => definition.Get().Get();

    public PrefSetting<T> Get() => setting ??= createSetting();

    public SaveRequest Set(T value) => Get().Set(value);

    public void SetWithoutSave(T value) => Get().SetWithoutSave(value);

    public SaveRequest Delete() => Get().Delete();

    public SaveRequest Save() => Get().Save();

    ISetting<T> ISettingDefinition<T>.Get() => Get();

    T ISetting<T>.Get() => Get().Get();

    ISaveSettingRequest IWritableSetting<T>.Set(T value) => Set(value);

    protected sealed override IRevertableSetting get() => Get();

    protected abstract PrefSetting<T> createSetting();

    /// <summary>The setting for a type that brings its own way into the store.</summary>
    protected PrefSetting<T> StoredBy(PrefSetting<T>.Load load, PrefSetting<T>.Store store, PrefSetting<T>.DeleteKey delete)
    {
        var comparer = ComparerOverride ?? EqualityComparer<T>.Default;
        return IsAccountSetting
            ? new AccountPrefSetting<T>(Key, Default, load, store, delete, SimpleSettings.AccountPrefFormatter, comparer)
            : new PrefSetting<T>(Key, Default, load, store, delete, comparer, namespaceSetting);
    }
}
