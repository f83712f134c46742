using System.Diagnostics.CodeAnalysis;
using Vesk.utils;

namespace zyv.core.settings;

/// <summary>
/// A value that is read from its store once and changed in memory: reading costs no more than a field does, and only a real
/// change is saved. Where the store is, a derived class knows.
/// </summary>
public abstract class CachedSetting<T, TRequest> : VersionedModel, IRevertableSetting<T> where TRequest : ISaveSettingRequest
{
    private readonly IEqualityComparer<T> comparer;
    private readonly SettingCache<T> cache;

    protected CachedSetting(T defaultValue, IEqualityComparer<T> comparer)
    {
        this.comparer = comparer;
        cache = new SettingCache<T>(Read, defaultValue, comparer);
    }

    public override ulong Version => base.Version + cache.Version;

    private SettingCache<T> Cache
    {
        get
        {
            BeforeUse();
            return cache;
        }
    }

    public virtual T Get() => Cache.Value;

    public TRequest Set(T value)
    {
        set(value);
        return Save();
    }

    public void SetWithoutSave(T value) => set(value);

    public TRequest Delete()
    {
        DeleteWithoutSave();
        return Save();
    }

    public void DeleteWithoutSave() => Cache.Delete();

    public virtual void Revert() => Cache.Revert();

    public TRequest Save()
    {
        var request =
            Cache.TempExists == cache.StoredExists && (!cache.TempExists || comparer.Equals(cache.StoredValue, cache.Value)) ? NothingToSave()
            : cache.TempExists ? Write(cache.Value)
            : Erase();
        cache.Commit();
        return request;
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

    /// <summary>False when nothing is stored.</summary>
    protected abstract bool Read([MaybeNullWhen(false)] out T value);

    protected abstract TRequest Write(T value);

    protected abstract TRequest Erase();

    protected abstract TRequest NothingToSave();

    /// <summary>Comes before every read and every change of the value.</summary>
    protected virtual void BeforeUse()
    {
    }

    /// <summary>The next use loads anew. A change that was not saved is lost.</summary>
    protected void clearCache() => cache.Clear();
}
