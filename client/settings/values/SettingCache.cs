using System.Diagnostics.CodeAnalysis;
using Vesk.utils;

namespace zyv.core.settings;

/// <summary>
/// What a setting's storage holds, and what the player has made of it since. The storage is read once, at the first need,
/// and never written: the owner writes it and then calls <see cref="Commit"/>.
/// </summary>
public sealed class SettingCache<T>(SettingCache<T>.Load loadFromStorage, T defaultValue, IEqualityComparer<T> comparer) : VersionedModel
{
    private State pending;
    private State stored;
    private bool storageCached;

    /// <summary>False when the storage holds no value.</summary>
    public delegate bool Load([MaybeNullWhen(false)] out T value);

    public bool TempExists => Pending.Exists;

    public bool StoredExists => Stored.Exists;

    public T StoredValue => Stored.Exists ? stored.Value : throw new InvalidOperationException();

    /// <summary>The pending value, or the default when there is none.</summary>
    public T Value
    {
        get => Pending.Exists ? pending.Value : defaultValue;
        set => Change(ref pending, Pending with { Exists = true, Value = value });
    }

    private State Pending
    {
        get
        {
            assertCache();
            return pending;
        }
    }

    private State Stored
    {
        get
        {
            assertCache();
            return stored;
        }
    }

    public void Delete() => Change(ref pending, Pending with { Exists = false });

    public void Revert() => Change(ref pending, Stored);

    public void Commit() => Change(ref stored, Pending);

    /// <summary>Forgets everything, also a change that was not committed. The next access reads the storage again.</summary>
    public void Clear()
    {
        if (!storageCached)
            return;
        storageCached = false;
        markDirty();
    }

    private void Change(ref State state, State next)
    {
        if (state.Exists == next.Exists && comparer.Equals(state.Value, next.Value))
            return;
        state = next;
        markDirty();
    }

    private void assertCache()
    {
        if (storageCached)
            return;
        pending = stored = new State(loadFromStorage(out var value), value!);
        storageCached = true;
    }

    private readonly record struct State(bool Exists, T Value);
}
