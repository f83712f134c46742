using System.Collections;
using Vesk.utils.localization;

namespace Vesk.attributes;

/// <summary>
/// A bag of attributes that makes an attribute when it is first asked for, so that it holds only what somebody uses.
/// </summary>
/// <remarks>
/// Looking up is safe on several threads at once. Everything else is the business of the bag's owner.
/// </remarks>
public class MutableAttributes : IHasAttributes, ICloneable
{
    private readonly AttributeTable data;

    public MutableAttributes() => data = new();
    internal MutableAttributes(int capacity) => data = new(capacity);

    public MutableAttributes(IEnumerable<IAttribute> attributes, int capacity)
    {
        data = new(capacity);
        UpdateWith(attributes);
    }

    public MutableAttributes(IList<IAttribute> attributes) : this(attributes, attributes.Count) { }
    public MutableAttributes(MutableAttributes other) : this(other, other.data.Count) { }

    /// <summary>Takes the attributes themselves, registered or not; the other constructors copy.</summary>
    public MutableAttributes(List<IMutableAttribute> attributes)
    {
        data = new(attributes.Count);
        foreach (var attribute in attributes)
        {
            if (HasAttribute(attribute.Name))
                throw new ArgumentException($"Two attributes have the key {attribute.Name}.");
            data.Add(attribute);
        }
    }

    public ReadOnlyAttributes AsReadOnly => field ??= new(this);

    /// <summary>Takes an attribute that nobody else holds. Of two with one key the later one's values count.</summary>
    internal void Adopt(IMutableAttribute attribute)
    {
        if (data.Find(attribute.Name) is { } stored)
            stored.Set(attribute);
        else
            data.Add(attribute);
    }

    public IAttribute GetAttribute(int key)
    {
        if (data.Find(key) is { } stored)
            return stored;
        return AttributeDefinitions.Find(key) is { } definition ? findOrMake(definition) : MissingAttributes.GetAttribute(key);
    }

    /// <summary>Makes the attribute even if its definition isn't registered.</summary>
    public MutableAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition) =>
        (MutableAttribute<V>)(data.Find(definition.Key) ?? findOrMake(definition));

    // For these kinds an unregistered definition is an error.
    public MutableAttribute<int?> GetAttribute(AttributeDefinition<int?> definition) => getRegistered<int?>(definition.Key);
    public MutableAttribute<float?> GetAttribute(AttributeDefinition<float?> definition) => getRegistered<float?>(definition.Key);
    public MutableAttribute<bool?> GetAttribute(AttributeDefinition<bool?> definition) => getRegistered<bool?>(definition.Key);
    public MutableAttribute<string> GetAttribute(AttributeDefinition<string> definition) => getRegistered<string>(definition.Key);
    public MutableAttribute<string[]> GetAttribute(AttributeDefinition<string[]> definition) => getRegistered<string[]>(definition.Key);
    public MutableAttribute<LocalizableText> GetAttribute(AttributeDefinition<LocalizableText> definition) =>
        getRegistered<LocalizableText>(definition.Key);

    private IMutableAttribute findOrMake(IAttributeDefinition definition)
    {
        lock (data)
        {
            if (data.Find(definition.Key) is { } stored)
                return stored;

            var made = definition.Factory();
            data.Add(made);
            return made;
        }
    }

    private MutableAttribute<V> getRegistered<V>(int key) => requireKind<V>(GetAttribute(key), key);

    internal static MutableAttribute<V> requireKind<V>(IAttribute attribute, int key) =>
        attribute as MutableAttribute<V> ?? throw new InvalidCastException(attribute is MissingAttribute
            ? $"Attribute {key} isn't registered. Add its definition to the game's table."
            : $"Attribute {key} holds {attribute.ValueType}, not {typeof(V)}.");

    public bool HasAttribute(int key) => data.Find(key) is not null;

    public T GetAttributeValue<T>(AttributeDefinition<T?> definition, T defaultValue) where T : struct =>
        data.Find(definition.Key) is { } stored ? ((MutableAttribute<T?>)stored).Value ?? defaultValue : defaultValue;

    /// <summary>Null when the attribute is there without a value: the default is for attributes that aren't there.</summary>
    public T? GetAttributeValue<T>(AttributeDefinition<T> definition, T? defaultValue) where T : class =>
        data.Find(definition.Key) is { } stored ? ((MutableAttribute<T>)stored).Value : defaultValue;

    /// <summary>Copies the values into the attribute of the same key; an unregistered key is passed over.</summary>
    public void SetAttribute(IAttribute attr)
    {
        ArgumentNullException.ThrowIfNull(attr);
        if (GetAttribute(attr.Name) is IMutableAttribute own)
            own.Set(attr);
    }

    public void SetAttribute<V>(IAttribute<V> attr)
    {
        ArgumentNullException.ThrowIfNull(attr);
        getRegistered<V>(attr.Name).Set(attr);
    }

    public void ClearAttribute(IAttributeDefinition definition)
    {
        ArgumentNullException.ThrowIfNull(definition);
        ClearAttribute(definition.Key);
    }

    public void ClearAttribute(int attributeName) => data.Find(attributeName)?.Clear();
    public void RemoveAttribute(int attributename) => data.Remove(attributename);

    public void UpdateWith(IEnumerable<IAttribute> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        foreach (var attribute in other)
        {
            if (attribute is not null && AttributeDefinitions.Find(attribute.Name) is not null)
                SetAttribute(attribute);
        }
    }

    /// <summary>What the others lack is left without values, not removed: views may hold on to it.</summary>
    public void ReplaceWith(IEnumerable<IAttribute> other)
    {
        // Cleared first, this bag would have nothing left to copy from itself.
        if (ReferenceEquals(other, this) || ReferenceEquals(other, AsReadOnly))
            return;
        ArgumentNullException.ThrowIfNull(other);
        Clear();
        UpdateWith(other);
    }

    public void Clear()
    {
        for (var i = 0; i < data.Count; i++)
            data[i].Clear();
    }

    public IEnumerator<IAttribute> GetEnumerator()
    {
        for (var i = 0; i < data.Count; i++)
            yield return data[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    IAttribute<V> IHasAttributes.GetAttribute<V>(AttributeDefinition<V> definition) => GetAttribute(definition);

    public MutableAttributes Clone() => new(this);
    object ICloneable.Clone() => Clone();

    public static implicit operator ReadOnlyAttributes?(MutableAttributes? attributes) => attributes?.AsReadOnly;
}
