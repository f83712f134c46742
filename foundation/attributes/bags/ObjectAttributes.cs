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
    /// <summary>What this layer sets.</summary>
    private readonly AttributeTable actualAttributes = new();

    /// <summary>What was handed out before anybody set it, so that its holder sees the value come. Most layers have none.</summary>
    private MutableAttributes? askedFor;
    private ObjectAttributes? parentAttributes;
    private bool frozen;

    public ObjectAttributes() { }
    public ObjectAttributes(ObjectAttributes? parentAttributes) => this.parentAttributes = parentAttributes;

    public ObjectAttributes(SerializableAttributes attributes)
    {
        foreach (var attribute in (IEnumerable<IAttribute>)attributes)
            actualAttributes.Add(AttributeDefinitions.Find(attribute.Name)!.Factory(attribute));
    }

    public IAttribute GetAttribute(int key)
    {
        if (find(key) is { } set)
            return set;
        var root = findRoot();
        if (!root.frozen)
            return root.requireAskedFor().GetAttribute(key);
        return AttributeDefinitions.Find(key)?.Empty ?? MissingAttributes.GetAttribute(key);
    }

    public IAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition)
    {
        if (find(definition.Key) is { } set)
            return (MutableAttribute<V>)set;
        var root = findRoot();
        if (root.frozen)
            return definition.Empty;
        return root.requireAskedFor().GetAttribute(definition);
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

    private MutableAttributes requireAskedFor() => LazyInitializer.EnsureInitialized(ref askedFor, () => new());

    public void SetAttribute<T>(AttributeDefinition<T> attribute, T? value)
    {
        requireOwner();
        if (actualAttributes.Find(attribute.Key) is { } own)
            ((MutableAttribute<T>)own).Begin(value);
        else
            add(attribute.Key, value);
        AttributesChanged();
    }

    private void add<T>(int key, T? value)
    {
        var made = askedFor?.HasAttribute(key) == true
            ? askedFor.GetAttribute(key)
            : AttributeDefinitions.Find(key)?.Factory() ?? MissingAttributes.GetAttribute(key);
        var own = MutableAttributes.requireKind<T>(made, key);
        own.Begin(value);
        actualAttributes.Add(own);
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
        askedFor?.RemoveAttribute(attribute.Key);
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
        var merged = new MutableAttributes(actualAttributes.Count + (parentAttributes?.actualAttributes.Count ?? 0));
        for (var layer = this; layer is not null; layer = layer.parentAttributes)
        {
            for (var i = 0; i < layer.actualAttributes.Count; i++)
            {
                var attribute = layer.actualAttributes[i];
                if (!merged.HasAttribute(attribute.Name))
                    merged.Adopt(attribute.Copy());
            }
        }
        return merged;
    }

    /// <summary>This layer's own attributes only.</summary>
    public IEnumerator<IAttribute> GetEnumerator()
    {
        for (var i = 0; i < actualAttributes.Count; i++)
            yield return actualAttributes[i];
        foreach (var attribute in askedFor ?? Enumerable.Empty<IAttribute>())
        {
            if (actualAttributes.Find(attribute.Name) is null)
                yield return attribute;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
