using System.Collections;

namespace Vesk.attributes;

/// <summary>
/// A layer of attributes over another: an entity sets what changes during play and shows its archetype's values for all
/// the rest.
/// </summary>
/// <remarks>
/// <see cref="Freeze"/> a layer that several games share. Reading a missing attribute otherwise makes it in the lowest
/// layer, which then grows while other games read it.
/// </remarks>
public class ObjectAttributes : IHasAttributes
{
    private readonly MutableAttributes attributes = new();

    /// <summary>Those of <see cref="attributes"/> that count on this layer; the others were only asked for.</summary>
    private readonly AttributeTable actualAttributes = new();
    private ObjectAttributes? parentAttributes;
    private bool frozen;

    public ObjectAttributes() { }
    public ObjectAttributes(ObjectAttributes? parentAttributes) => this.parentAttributes = parentAttributes;

    public ObjectAttributes(SerializableAttributes attributes)
    {
        this.attributes.UpdateWith(attributes);
        foreach (IMutableAttribute attribute in this.attributes)
            actualAttributes.Add(attribute);
    }

    public IAttribute GetAttribute(int key)
    {
        if (find(key) is { } set)
            return set;
        var root = findRoot();
        if (!root.frozen)
            return root.attributes.GetAttribute(key);
        return AttributeDefinitions.Find(key)?.Empty ?? MissingAttributes.GetAttribute(key);
    }

    public IAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition)
    {
        if (find(definition.Key) is { } set)
            return (MutableAttribute<V>)set;
        var root = findRoot();
        if (root.frozen)
            return definition.Empty;
        return root.attributes.GetAttribute(definition);
    }

    /// <summary>A layer that holds the attribute without a value gives the default and doesn't ask further.</summary>
    public T GetAttributeValue<T>(AttributeDefinition<T?> definition, T defaultValue) where T : struct =>
        find(definition.Key) is { } set ? ((MutableAttribute<T?>)set).Value ?? defaultValue : defaultValue;

    /// <summary>Null when a layer holds the attribute without a value: the default is for attributes that no layer sets.</summary>
    public T? GetAttributeValue<T>(AttributeDefinition<T> definition, T? defaultValue) where T : class =>
        find(definition.Key) is { } set ? ((MutableAttribute<T>)set).Value : defaultValue;

    /// <summary>The attribute of the nearest layer that sets it.</summary>
    private IMutableAttribute? find(int key)
    {
        for (var layer = this; layer is not null; layer = layer.parentAttributes)
        {
            if (layer.actualAttributes.Find(key) is { } set)
                return set;
        }
        return null;
    }

    private ObjectAttributes findRoot()
    {
        var layer = this;
        while (layer.parentAttributes is { } parent)
            layer = parent;
        return layer;
    }

    public void SetAttribute<T>(AttributeDefinition<T> attribute, T? value)
    {
        requireOwner();
        var own = attributes.getRegistered<T>(attribute.Key);
        own.Begin(value);
        if (!HasAttribute(attribute))
            actualAttributes.Add(own);
        AttributesChanged();
    }

    /// <summary>Sets the attribute and returns this layer, for describing an archetype in one go.</summary>
    public ObjectAttributes Has<T>(AttributeDefinition<T> attribute, T? value)
    {
        SetAttribute(attribute, value);
        return this;
    }

    /// <summary>The value of the layers below shows again.</summary>
    public void RemoveAttribute<T>(AttributeDefinition<T> attribute)
    {
        requireOwner();
        attributes.RemoveAttribute(attribute.Key);
        actualAttributes.Remove(attribute.Key);
        AttributesChanged();
    }

    /// <summary>Whether this very layer sets it; the layers below don't count.</summary>
    public bool HasAttribute<T>(AttributeDefinition<T> attribute) => actualAttributes.Find(attribute.Key) is not null;

    public void HasParent(ObjectAttributes? parent) => ChangeParentAttributes(parent);

    public void ChangeParentAttributes(ObjectAttributes? parentAttributes)
    {
        requireOwner();
        this.parentAttributes = parentAttributes;
        AttributesChanged();
    }

    /// <summary>Called after each change of this layer, for whoever keeps values that are read very often.</summary>
    protected virtual void AttributesChanged() { }

    /// <summary>
    /// Ends all changes to this layer and those below, so that any number of games may read them at once.
    /// </summary>
    public void Freeze()
    {
        frozen = true;
        parentAttributes?.Freeze();
    }

    private void requireOwner()
    {
        if (frozen)
            throw new InvalidOperationException($"{this} is shared by all games and can't be changed. Set the attribute on the entity instead.");
    }

    /// <summary>One bag with copies of what this layer shows, fit for sending and saving.</summary>
    public virtual MutableAttributes SerializeAttributes()
    {
        var merged = new MutableAttributes();
        for (var layer = this; layer is not null; layer = layer.parentAttributes)
        {
            for (var i = 0; i < layer.actualAttributes.Count; i++)
            {
                var attribute = layer.actualAttributes[i];
                if (!merged.HasAttribute(attribute.Name))
                    merged.SetAttribute(attribute);
            }
        }
        return merged;
    }

    /// <summary>This layer's own attributes only.</summary>
    public IEnumerator<IAttribute> GetEnumerator() => attributes.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
