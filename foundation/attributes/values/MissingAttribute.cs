namespace Vesk.attributes;

/// <summary>
/// Stands in for a key that no definition registers, as when a newer server sends attributes unknown here.
/// </summary>
public sealed class MissingAttribute(int name) : IAttribute<object>
{
    public int Name => name;
    public ulong Version => 1;
    public Type ValueType => typeof(object);
    public string ValueAsString => string.Empty;

    public object? Value => null;
    public object? OriginalValue => null;
    public object? ModValue => null;
    public ReadOnlyAttribute AsReadOnly { get; } = new ReadOnlyAttribute<object>(name, null, null, null);
}
