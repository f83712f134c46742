/*
 * Routes each attribute look-up on a composition part to the one read-only bag that a subclass
 * supplies through View. The version and the enumerator stay abstract, so a subclass must supply
 * those as well, and they should describe the same bag.
 */
using Vesk.attributes;
using Vesk.utils.localization;

namespace zyv.core.data;

/// <summary>Answers for attributes from one bag, and lets nobody change them.</summary>
public abstract class AttributeBagComponent : AttributeDataComponent
{
    /// <summary>
    /// Read anew for each look-up and not kept here, so if a subclass returns another bag, the next
    /// call already uses it.
    /// </summary>
    protected abstract ReadOnlyAttributes View { get; }

    public override ReadOnlyAttribute GetAttribute(int key) => View.GetAttribute(key);
    public override ReadOnlyAttribute<int?> GetAttribute(AttributeDefinition<int?> definition) => View.GetAttribute(definition);
    public override ReadOnlyAttribute<float?> GetAttribute(AttributeDefinition<float?> definition) => View.GetAttribute(definition);
    public override ReadOnlyAttribute<string> GetAttribute(AttributeDefinition<string> definition) => View.GetAttribute(definition);
    public override ReadOnlyAttribute<string[]> GetAttribute(AttributeDefinition<string[]> definition) => View.GetAttribute(definition);
    public override ReadOnlyAttribute<LocalizableText> GetAttribute(AttributeDefinition<LocalizableText> definition) => View.GetAttribute(definition);
    public override ReadOnlyAttribute<bool?> GetAttribute(AttributeDefinition<bool?> definition) => View.GetAttribute(definition);
    public override ReadOnlyAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition) => View.GetAttribute(definition);
}
