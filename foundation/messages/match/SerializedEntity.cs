using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>An entity with all below it, as saves and messages hold it.</summary>
public class SerializedEntity
{
    [JsonName("entityID")] public EntityID? EntityID;

    /// <summary>None for the root.</summary>
    [JsonName("parentID")] public EntityID? ParentID;

    [JsonName("owningPlayerID")] public AccountID? OwningPlayerID;
    [JsonName("entityName")] public string? EntityName;
    [JsonName("attributes")] public ReadOnlyAttributes? Attributes;
    [JsonName("children")] public SerializedEntity[]? Children;

    /// <summary>A card lying face down is there, but the receiver isn't told which one it is.</summary>
    public bool Introduced => Attributes is not null;

    public override string ToString() => $"{GetType().FullName} ({EntityName}, {EntityID})";
}
