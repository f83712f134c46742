using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>An attribute of an entity has a new value.</summary>
public class AttributeModified : GameMessage
{
    [JsonName("entityID")] public EntityID? EntityID;
    [JsonName("attribute")] public IAttribute? Attribute;

    public override string ToString() =>
        $"[AttributeModified] EntityID: {EntityID}, Attribute: {Attribute?.Name}, Value: {Attribute?.Value}";
}

/// <summary>An entity loses an attribute.</summary>
public class AttributeRemoved : GameMessage
{
    [JsonName("entityID")] public EntityID? EntityID;

    /// <summary>The key of the attribute's definition.</summary>
    [JsonName("attrDefKey")] public int AttrDefKey;

    /// <summary>None for a key that this program doesn't know.</summary>
    public IAttributeDefinition? AttrDef => AttributeDefinitions.Definitions?[AttrDefKey];

    public override string ToString() =>
        $"[AttributeRemoved] EntityID: {EntityID}, AttributeDefinition: {AttrDefKey}";
}
