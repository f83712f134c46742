using Vesk.utils;

namespace zyv.core.Model;

/// <summary>One value whose changes are polled. Its version counts the real changes, each at once.</summary>
public class VersionedValue<T> : IVersionedModel
{
    private static readonly EqualityComparer<T> comparer = EqualityComparer<T>.Default;

    private T internalValue = default!;

    public ulong Version { get; private set; }

    public T Value
    {
        get => internalValue;
        set
        {
            if (comparer.Equals(internalValue, value))
                return;
            internalValue = value;
            Version++;
        }
    }
}
