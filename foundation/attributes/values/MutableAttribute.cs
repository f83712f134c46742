using System.Globalization;

namespace Vesk.attributes;

/// <summary>
/// Holds what the rules and the client read (<see cref="Value"/>), the value it began with and a modifier that travels
/// beside them. Only a real change moves the version, so views redraw no more than they must.
/// </summary>
/// <remarks>
/// Plain values are optional here (<c>int?</c>), so that every kind can hold nothing. An empty text or list is a value.
/// </remarks>
public sealed class MutableAttribute<V> : IMutableAttribute, IAttribute<V>
{
    private V? _Value;
    private V? _OriginalValue;
    private V? _ModValue;

    /// <summary>Of value and original value, one that is missing takes the other's place.</summary>
    public MutableAttribute(int key, V? value, V? originalValue, V? modValue)
    {
        Name = key;
        _Value = value ?? originalValue;
        _OriginalValue = originalValue ?? value;
        _ModValue = modValue;
    }

    public int Name { get; }
    public ulong Version { get; private set; } = 1;
    public Type ValueType => typeof(V);
    public ReadOnlyAttribute<V> AsReadOnly => field ??= new(this);

    public V? Value
    {
        get => _Value;
        set => change(ref _Value, value);
    }

    public V? OriginalValue
    {
        get => _OriginalValue;
        set => change(ref _OriginalValue, value);
    }

    public V? ModValue
    {
        get => _ModValue;
        set => change(ref _ModValue, value);
    }

    private void change(ref V? stored, V? value)
    {
        if (EqualityComparer<V?>.Default.Equals(stored, value))
            return;
        stored = value;
        Version++;
    }

    public string ValueAsString => _Value switch
    {
        IFormattable formattable => formattable.ToString(null, CultureInfo.InvariantCulture),
        _ => _Value?.ToString() ?? string.Empty,
    };

    public void Clear() => Begin(default);

    /// <summary>Begins anew with this value, as if the attribute had just been made with it.</summary>
    internal void Begin(V? value)
    {
        Value = value;
        OriginalValue = value;
        ModValue = default;
    }

    public void Set(IAttribute<V> other)
    {
        if (ReferenceEquals(this, other))
            return;
        ArgumentNullException.ThrowIfNull(other);
        if (other.Name != Name)
            throw new ArgumentException("Attribute Names do not match.");

        Value = other.Value;
        OriginalValue = other.OriginalValue;
        ModValue = other.ModValue;
    }

    public void Set(IAttribute other)
    {
        ArgumentNullException.ThrowIfNull(other);
        if (other is not IAttribute<V> typed)
            throw new ArgumentException($"Attribute ValueType for  {typeof(V)} does not match: {other.GetType()}");
        Set(typed);
    }

    public IMutableAttribute Copy() => new MutableAttribute<V>(Name, default, default, _ModValue) { _Value = _Value, _OriginalValue = _OriginalValue };

    public override string ToString() => $"{Name}: {ValueAsString}";

    object? IAttribute.Value => _Value;
    object? IAttribute.OriginalValue => _OriginalValue;
    object? IAttribute.ModValue => _ModValue;
    ReadOnlyAttribute IAttribute.AsReadOnly => AsReadOnly;

    public static implicit operator ReadOnlyAttribute<V>?(MutableAttribute<V>? attribute) => attribute?.AsReadOnly;
    public static implicit operator ReadOnlyAttribute?(MutableAttribute<V>? attribute) => attribute?.AsReadOnly;
}
