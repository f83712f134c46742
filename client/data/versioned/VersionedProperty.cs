namespace zyv.core.data;

/// <summary>
/// One value of a versioned model. It has no version of its own: it tells its owner when it really changes.
/// </summary>
/// <param name="onDirty">Usually the owner's <c>markDirty</c>. The new value is there when it is called.</param>
/// <param name="initialVal">Counts as no change.</param>
public sealed class VersionedProperty<T>(Action onDirty, T initialVal = default!)
{
    private readonly Action onDirty = onDirty ?? throw new ArgumentNullException();

    public T Value
    {
        get;
        set
        {
            if (EqualityComparer<T>.Default.Equals(field, value))
                return;
            field = value;
            onDirty();
        }
    } = initialVal;

    public static implicit operator T(VersionedProperty<T> property) => property.Value;
}
