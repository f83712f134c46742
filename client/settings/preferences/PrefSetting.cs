using System.Diagnostics.CodeAnalysis;
using Vesk.utils;

namespace zyv.core.settings.playerPrefs;

/// <summary>
/// A preference as it stands on this device. Reading costs no more than a field does; only a real change is written, and a
/// default that nobody has changed is not stored.
/// </summary>
public class PrefSetting<T> : VersionedModel, IRevertableSetting<T>
{
    private readonly ISetting<string> namespaceSetting;
    private readonly string key;
    private readonly Store store;
    private readonly DeleteKey deleteKey;
    private readonly IEqualityComparer<T> comparer;
    private readonly SettingCache<T> cache;

    /// <param name="namespaceSetting">Its text goes behind the key, so that each namespace has a value of its own.</param>
    public PrefSetting(
        string key, T defaultValue, Load load, Store store, DeleteKey deleteKey, IEqualityComparer<T> comparer,
        ISetting<string>? namespaceSetting = null)
    {
        this.key = key;
        this.store = store;
        this.deleteKey = deleteKey;
        this.comparer = comparer;
        this.namespaceSetting = namespaceSetting ?? new RuntimeSetting<string>("");
        cache = new SettingCache<T>(([MaybeNullWhen(false)] out value) => load(storageKey, out value), defaultValue, comparer);
    }

    /// <summary>False when nothing is stored under the key.</summary>
    public delegate bool Load(string key, [MaybeNullWhen(false)] out T value);

    public delegate void Store(string key, T value);

    public delegate void DeleteKey(string key);

    public override ulong Version => base.Version + cache.Version + namespaceSetting.Version;

    protected virtual string storageKey => namespaceSetting.Get() is { Length: > 0 } name ? $"{key}.{name}" : key;

    private SettingCache<T> Cache
    {
        get
        {
            BeforeUse();
            return cache;
        }
    }

    public static implicit operator T(PrefSetting<T> setting) => setting.Get();

    public virtual T Get() => Cache.Value;

    public SaveRequest Set(T value)
    {
        set(value);
        return Save();
    }

    public void SetWithoutSave(T value) => set(value);

    public SaveRequest Delete()
    {
        DeleteWithoutSave();
        return Save();
    }

    public void DeleteWithoutSave() => Cache.Delete();

    public virtual void Revert() => Cache.Revert();

    public SaveRequest Save()
    {
        if (Cache.TempExists != cache.StoredExists || (cache.TempExists && !comparer.Equals(cache.StoredValue, cache.Value)))
            Write();
        cache.Commit();
        return PrefStorage.IsFailing ? SaveRequest.Failed : SaveRequest.Succeeded;
    }

    object? ISetting.Get() => Get();

    ISaveSettingRequest IWritableSetting<T>.Set(T value) => Set(value);

    ISaveSettingRequest IWritableSetting.Set(object? value) => Set((T)value!);

    ISaveSettingRequest IWritableSetting.Delete() => Delete();

    ISaveSettingRequest IRevertableSetting.Save() => Save();

    void IRevertableSetting.SetWithoutSave(object? value) => SetWithoutSave((T)value!);

    protected virtual void set(T value)
    {
        if (comparer.Equals(Cache.Value, value))
            return;
        cache.Value = value;
        markDirty();
    }

    /// <summary>Comes before every read and every change of the value.</summary>
    protected virtual void BeforeUse()
    {
    }

    /// <summary>The next use loads anew, under the key of that moment. A change that was not saved is lost.</summary>
    protected void clearCache() => cache.Clear();

    private void Write()
    {
        // A value may take several keys, and half of one is worse than the old one.
        using var batch = PrefStorage.InOneFlush();
        if (cache.TempExists)
            store(storageKey, cache.Value);
        else
            deleteKey(storageKey);
    }
}
