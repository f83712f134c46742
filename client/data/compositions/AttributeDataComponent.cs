/*
 * Gives a composition part typed, read-only access to attributes, while subclasses supply the
 * look-ups, the enumeration and the version. The explicit interface members forward to those, so
 * code that holds only an IHasAttributes gets the same answers under the wider IAttribute types.
 */
using System.Collections;
using Vesk.attributes;
using Vesk.utils;
using Vesk.utils.localization;

namespace zyv.core.data;

/// <summary>The part of a composition through which the attributes of an entity, an account or an archetype are read.</summary>
public abstract class AttributeDataComponent : DataComponent, IHasAttributes, IVersionedModel
{
    public abstract ulong Version { get; }

    public abstract ReadOnlyAttribute GetAttribute(int key);
    public abstract ReadOnlyAttribute<int?> GetAttribute(AttributeDefinition<int?> definition);
    public abstract ReadOnlyAttribute<float?> GetAttribute(AttributeDefinition<float?> definition);
    public abstract ReadOnlyAttribute<string> GetAttribute(AttributeDefinition<string> definition);
    public abstract ReadOnlyAttribute<string[]> GetAttribute(AttributeDefinition<string[]> definition);
    public abstract ReadOnlyAttribute<LocalizableText> GetAttribute(AttributeDefinition<LocalizableText> definition);
    public abstract ReadOnlyAttribute<bool?> GetAttribute(AttributeDefinition<bool?> definition);
    public abstract ReadOnlyAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition);
    public abstract IEnumerator<IAttribute> GetEnumerator();

    IAttribute IHasAttributes.GetAttribute(int key) => GetAttribute(key);
    /// <summary>
    /// V is open here, so this reaches the generic overload even when V is int?. A direct call with
    /// an int? definition picks the int? overload instead, so a subclass must make both agree.
    /// </summary>
    IAttribute<V> IHasAttributes.GetAttribute<V>(AttributeDefinition<V> definition) => GetAttribute(definition);
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
