using System.Diagnostics.CodeAnalysis;

namespace zyv.core.settings.playerPrefs;

/// <summary>A preference as it stands on this device. A default that nobody has changed is not stored.</summary>
/// <param name="namespaceSetting">Its text goes behind the key, so that each namespace has a value of its own.</param>
public class PrefSetting<T>(
    string key, T defaultValue, PrefSetting<T>.Load load, PrefSetting<T>.Store store, PrefSetting<T>.DeleteKey deleteKey,
    IEqualityComparer<T> comparer, ISetting<string>? namespaceSetting = null) : CachedSetting<T, SaveRequest>(defaultValue, comparer)
{
    private readonly ISetting<string> namespaceSetting = namespaceSetting ?? new RuntimeSetting<string>("");

    /// <summary>False when nothing is stored under the key.</summary>
    public delegate bool Load(string key, [MaybeNullWhen(false)] out T value);

    public delegate void Store(string key, T value);

    public delegate void DeleteKey(string key);

    public override ulong Version => base.Version + namespaceSetting.Version;

    protected virtual string storageKey => namespaceSetting.Get() is { Length: > 0 } name ? $"{key}.{name}" : key;

    public static implicit operator T(PrefSetting<T> setting) => setting.Get();

    protected sealed override bool Read([MaybeNullWhen(false)] out T value) => load(storageKey, out value);

    protected sealed override SaveRequest Write(T value)
    {
        // A value may take several keys, and half of one is worse than the old one.
        using (PrefStorage.InOneFlush())
            store(storageKey, value);
        return NothingToSave();
    }

    protected sealed override SaveRequest Erase()
    {
        using (PrefStorage.InOneFlush())
            deleteKey(storageKey);
        return NothingToSave();
    }

    protected sealed override SaveRequest NothingToSave() => PrefStorage.IsFailing ? SaveRequest.Failed : SaveRequest.Succeeded;
}
