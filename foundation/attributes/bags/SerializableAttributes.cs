/*
 * Copies attributes into a table of its own, which is filled only during construction. The copying
 * constructors all end in set, which needs the table of AttributeDefinitions to be installed.
 * Implicit conversions lead to and from the other bags by copying again, so setting an attribute
 * on one side doesn't reach the other.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vesk.attributes;

/// <summary>
/// Attributes as they are saved and received: copies, only of keys that this game knows, never changed afterwards.
/// </summary>
public class SerializableAttributes : IEnumerable<IAttribute>, IEnumerable<ReadOnlyAttribute>, ICloneable
{
    private const int usualCapacity = 8;
    private readonly AttributeTable data;

    public SerializableAttributes() => data = new();

    public SerializableAttributes(IEnumerable<IAttribute> attributes, int capacity)
    {
        data = new(capacity);
        foreach (var attribute in attributes)
            set(attribute);
    }

    public SerializableAttributes(IList<IAttribute> attributes) : this(attributes, attributes.Count) { }
    public SerializableAttributes(SerializableAttributes other) : this(other, other.data.Count) { }

    /// <summary>
    /// Null entries and unregistered keys are passed over. When a key comes twice, the stored
    /// attribute takes the later values: Level 3 and then Level 5 leave one attribute with 5.
    /// </summary>
    private void set(IAttribute? attribute)
    {
        if (attribute is null || AttributeDefinitions.Find(attribute.Name) is not { } definition)
            return;
        if (data.Find(attribute.Name) is { } stored)
            stored.Set(attribute);
        else
            data.Add(definition.Factory(attribute));
    }

    /// <summary>
    /// Made on first use and then kept. The view wraps a bag of copies, so attributes that its
    /// lookups make don't turn up in this table.
    /// </summary>
    public ReadOnlyAttributes AsReadOnly => field ??= new(this, usualCapacity);

    public bool TryGetAttribute<T>(AttributeDefinition<T> definition, [NotNullWhen(true)] out ReadOnlyAttribute<T>? attribute)
    {
        // Casting null gives null, so a missing key returns false; a stored attribute of another
        // kind throws InvalidCastException.
        attribute = ((MutableAttribute<T>?)data.Find(definition.Key))?.AsReadOnly;
        return attribute is not null;
    }

    /// <summary>
    /// True with a null value is possible: an attribute that a bag made on request is copied along
    /// without values.
    /// </summary>
    public bool TryGetValue<T>(AttributeDefinition<T> definition, out T? value)
    {
        var found = TryGetAttribute(definition, out var attribute);
        value = found ? attribute!.Value : default;
        return found;
    }

    /// <summary>
    /// An absent attribute and one without a value look the same here: both give null for an int?
    /// definition.
    /// </summary>
    public T? TryGetValue<T>(AttributeDefinition<T> definition)
    {
        TryGetValue(definition, out var value);
        return value;
    }

    public IEnumerator<ReadOnlyAttribute> GetEnumerator()
    {
        for (var i = 0; i < data.Count; i++)
            yield return data[i].AsReadOnly;
    }

    /// <summary>
    /// The copying constructors and conversions read through this one; it gives the stored
    /// attributes themselves, not their read-only views.
    /// </summary>
    IEnumerator<IAttribute> IEnumerable<IAttribute>.GetEnumerator()
    {
        for (var i = 0; i < data.Count; i++)
            yield return data[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public SerializableAttributes Clone() => new(this);
    object ICloneable.Clone() => Clone();

    public static implicit operator ReadOnlyAttributes?(SerializableAttributes? attributes) => attributes?.AsReadOnly;

    public static implicit operator MutableAttributes?(SerializableAttributes? attributes) =>
        attributes is null ? null : new(attributes, usualCapacity);

    public static implicit operator SerializableAttributes?(MutableAttributes? attributes) =>
        attributes is null ? null : new(attributes, usualCapacity);

    public static implicit operator SerializableAttributes?(ReadOnlyAttributes? attributes) =>
        attributes is null ? null : new(attributes, usualCapacity);
}
