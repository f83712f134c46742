using System.Diagnostics.CodeAnalysis;
using Vesk.utils;

namespace zyv.core.settings.config;

/// <summary>A value of the configuration: an override for this run if there is one, else the file's, else the default.</summary>
public sealed class ConfigSetting<T>(string key, T defaultValue, ConfigSetting<T>.Load load, IEqualityComparer<T> comparer)
    : VersionedModel, ISessionWritableSetting<T>
{
    private bool cached;
    private T cachedValue = default!;
    private bool sessionAltered;
    private T sessionAlteredValue = default!;

    /// <summary>False when the file has nothing usable under the key.</summary>
    public delegate bool Load(string key, [MaybeNullWhen(false)] out T value);

    public override ulong Version
    {
        get
        {
            // Only a read notices that the file has changed.
            Get();
            return base.Version;
        }
    }

    public static implicit operator T(ConfigSetting<T> setting) => setting.Get();

    public T Get()
    {
        if (sessionAltered)
            return sessionAlteredValue;

        var value = load(key, out var loaded) ? loaded : defaultValue;
        if (cached && !comparer.Equals(cachedValue, value))
            markDirty();
        (cached, cachedValue) = (true, value);
        return value;
    }

    public void SetWithoutSave(T value)
    {
        if (sessionAltered && comparer.Equals(sessionAlteredValue, value))
            return;
        (sessionAltered, sessionAlteredValue) = (true, value);
        markDirty();
    }

    public void DeleteWithoutSave()
    {
        if (!sessionAltered)
            return;
        sessionAltered = false;
        markDirty();
    }

    object? ISetting.Get() => Get();

    void ISessionWritableSetting.SetWithoutSave(object? value) => SetWithoutSave((T)value!);
}
