/*
 * Ties a key to a value type and makes attributes of that kind, from typed values or, through
 * IAttributeDefinition, from plain objects for callers that know only the key.
 */
namespace Vesk.attributes;

/// <summary>
/// The typed handle of an attribute. Tables such as <see cref="CoreAttributes"/> make each once; rules and views ask
/// bags for values by it.
/// </summary>
public sealed class AttributeDefinition<V>(int key) : IAttributeDefinition
{
    public int Key => key;
    public Type ValueType => typeof(V);
    /// <summary>
    /// Made once with the definition; frozen layers of ObjectAttributes hand it out instead of
    /// making a missing attribute.
    /// </summary>
    public ReadOnlyAttribute<V> Empty { get; } = new(key, default, default, default);

    public MutableAttribute<V> Factory() => new(key, default, default, default);
    public MutableAttribute<V> Factory(V? value) => new(key, value, default, default);
    public MutableAttribute<V> Factory(V? value, V? originalValue, V? modValue) => new(key, value, originalValue, modValue);

    ReadOnlyAttribute IAttributeDefinition.Empty => Empty;

    IMutableAttribute IAttributeDefinition.Factory() => Factory();

    IMutableAttribute IAttributeDefinition.Factory(object? value, object? originalValue, object? modValue) =>
        Factory((V?)value, (V?)originalValue, (V?)modValue);

    /// <summary>
    /// A source typed otherwise still works if its values cast to V: nulls pass for int?, a string
    /// throws InvalidCastException.
    /// </summary>
    IMutableAttribute IAttributeDefinition.Factory(IAttribute source) => source is IAttribute<V> typed
        ? Factory(typed.Value, typed.OriginalValue, typed.ModValue)
        : Factory((V?)source.Value, (V?)source.OriginalValue, (V?)source.ModValue);

    /// <summary>
    /// The definition table relies on this to drop the engine's second names for core attributes.
    /// One key with two types stays unequal, and the table then throws.
    /// </summary>
    public bool Equals(IAttributeDefinition? other) => other is not null && other.Key == key && other.ValueType == typeof(V);
    public override bool Equals(object? obj) => Equals(obj as IAttributeDefinition);
    public override int GetHashCode() => key;
    public override string ToString() => $"attribute {key} ({typeof(V)})";
}
