using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>An entity appears, still without its attributes.</summary>
public class EntityAdded : GameMessage
{
    [JsonName("entityID")] public EntityID? EntityID;
    [JsonName("owningPlayerID")] public AccountID? OwningPlayerID;
    [JsonName("parentEntityID")] public EntityID? ParentEntityID;

    public override string ToString() =>
        $"[EntityAdded] EntityID: {EntityID}, OwningPlayerID: {OwningPlayerID}, ParentEntityID: {ParentEntityID}";
}

/// <summary>The receiver gets to see what an entity is.</summary>
public class EntityIntroduced : GameMessage
{
    [JsonName("attributeMap")] public ReadOnlyAttributes? AttributeMap;
    [JsonName("entityID")] public EntityID? EntityID;
    [JsonName("entityName")] public string? EntityName;

    public override string ToString() => $"[EntityIntroduced] EntityID: {EntityID}, EntityName: {EntityName}";
}

/// <summary>An entity goes below another parent, or to another place below the same one.</summary>
public class EntityMoved : GameMessage
{
    [JsonName("entityID")] public EntityID? EntityID;

    /// <summary>The new parent.</summary>
    [JsonName("destinationID")] public EntityID? DestinationID;

    /// <summary>The place among the new parent's children, counted after the move.</summary>
    [JsonName("positionInParent")] public int PositionInParent;

    [JsonName("animDuration")] public int AnimDuration;

    public override string ToString() => $"[EntityMoved] EntityID: {EntityID}, DestinationID: {DestinationID}";
}

/// <summary>An entity leaves the match.</summary>
public class EntityDestroyed : GameMessage
{
    [JsonName("entityID")] public EntityID? EntityID;

    public override string ToString() => $"[EntityDestroyed] EntityID: {EntityID}";
}

/// <summary>The children of an entity were shuffled. The new order stays secret.</summary>
public class Shuffled : GameMessage
{
    [JsonName("entityID")] public EntityID? EntityID;
}
