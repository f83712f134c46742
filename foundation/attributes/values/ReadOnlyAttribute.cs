namespace Vesk.attributes;

/// <summary>Shows an attribute of any kind to those who must not change it.</summary>
public abstract class ReadOnlyAttribute : IAttribute
{
    public abstract int Name { get; }
    public abstract ulong Version { get; }
    public abstract Type ValueType { get; }
    public abstract string ValueAsString { get; }

    public object? Value => objectValue;
    public object? OriginalValue => objectOriginalValue;
    public object? ModValue => objectModValue;
    public ReadOnlyAttribute AsReadOnly => this;

    protected abstract object? objectValue { get; }
    protected abstract object? objectOriginalValue { get; }
    protected abstract object? objectModValue { get; }
}

/// <summary>Always shows the attribute as it is now.</summary>
public sealed class ReadOnlyAttribute<V>(MutableAttribute<V> source) : ReadOnlyAttribute, IAttribute<V>
{
    /// <summary>Nobody else holds the attribute behind this view, so it never changes.</summary>
    public ReadOnlyAttribute(int key, V? value, V? originalValue, V? modValue)
        : this(new MutableAttribute<V>(key, value, originalValue, modValue)) { }

    public override int Name => source.Name;
    public override ulong Version => source.Version;
    public override Type ValueType => source.ValueType;
    public override string ValueAsString => source.ValueAsString;

    public new V? Value => source.Value;
    public new V? OriginalValue => source.OriginalValue;
    public new V? ModValue => source.ModValue;

    protected override object? objectValue => source.Value;
    protected override object? objectOriginalValue => source.OriginalValue;
    protected override object? objectModValue => source.ModValue;

    public override string ToString() => source.ToString();
}
