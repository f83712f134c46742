/*
 * Puts a face without setters over a MutableAttributes bag: a lookup goes to the bag and hands out
 * the found attribute's AsReadOnly. Built on an existing bag it is a live view, so later changes
 * by the bag's owner show here; built from a list or sequence it fills a bag of its own with
 * copies. HasAttribute and GetAttributeValue leave the bag as it is, while GetAttribute may add to
 * it.
 */
using System.Collections;
using Vesk.utils.localization;

namespace Vesk.attributes;

/// <summary>Shows a bag to those who must not change its values. Messages carry their attributes this way.</summary>
public class ReadOnlyAttributes : IHasAttributes
{
    private readonly MutableAttributes source;

    public ReadOnlyAttributes() => source = new();
    public ReadOnlyAttributes(MutableAttributes source) => this.source = source;
    public ReadOnlyAttributes(IEnumerable<IAttribute> attrs, int capacity) => source = new(attrs, capacity);
    public ReadOnlyAttributes(IList<IAttribute> attrs) => source = new(attrs);

    /// <summary>
    /// A registered key that the bag lacks is made there without values, so HasAttribute can be
    /// false before this call and true after it.
    /// </summary>
    public ReadOnlyAttribute GetAttribute(int key) => source.GetAttribute(key).AsReadOnly;
    public ReadOnlyAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition) => source.GetAttribute(definition).AsReadOnly;

    /// <summary>
    /// Overload resolution prefers these for the common kinds and so reaches the bag's strict
    /// overloads, which throw InvalidCastException for an unregistered key.
    /// </summary>
    public ReadOnlyAttribute<int?> GetAttribute(AttributeDefinition<int?> definition) => source.GetAttribute(definition).AsReadOnly;
    public ReadOnlyAttribute<float?> GetAttribute(AttributeDefinition<float?> definition) => source.GetAttribute(definition).AsReadOnly;
    public ReadOnlyAttribute<bool?> GetAttribute(AttributeDefinition<bool?> definition) => source.GetAttribute(definition).AsReadOnly;
    public ReadOnlyAttribute<string> GetAttribute(AttributeDefinition<string> definition) => source.GetAttribute(definition).AsReadOnly;
    public ReadOnlyAttribute<string[]> GetAttribute(AttributeDefinition<string[]> definition) => source.GetAttribute(definition).AsReadOnly;
    public ReadOnlyAttribute<LocalizableText> GetAttribute(AttributeDefinition<LocalizableText> definition) =>
        source.GetAttribute(definition).AsReadOnly;

    public bool HasAttribute(int key) => source.HasAttribute(key);

    public T GetAttributeValue<T>(AttributeDefinition<T?> definition, T defaultValue) where T : struct =>
        source.GetAttributeValue(definition, defaultValue);

    public T? GetAttributeValue<T>(AttributeDefinition<T> definition, T? defaultValue) where T : class =>
        source.GetAttributeValue(definition, defaultValue);

    public IEnumerator<ReadOnlyAttribute> GetEnumerator()
    {
        foreach (var attribute in source)
            yield return attribute.AsReadOnly;
    }

    IAttribute IHasAttributes.GetAttribute(int key) => GetAttribute(key);
    /// <summary>
    /// V is open here, so this binds to the generic overload even for int?, and an unregistered
    /// definition gets an attribute instead of an exception.
    /// </summary>
    IAttribute<V> IHasAttributes.GetAttribute<V>(AttributeDefinition<V> definition) => GetAttribute(definition);
    IEnumerator<IAttribute> IEnumerable<IAttribute>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
