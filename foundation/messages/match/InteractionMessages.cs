using Vesk.json;
using Vesk.messages.effect;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>Tells the server that the player touches or drags an entity.</summary>
[ZyvJsonMessage]
public class InteractedWithAThing
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("entityID")] public EntityID? Entity;
    [JsonName("flavor")] public string? Flavor;

    public InteractedWithAThing() { }
    public InteractedWithAThing(GameID? gameID, EntityID? entity, string? flavor) => (GameID, Entity, Flavor) = (gameID, entity, flavor);
}

/// <summary>The opponent touches or drags an entity.</summary>
public class InteractedWithAThingEffect : EffectMessage
{
    [JsonName("entityID")] public EntityID? EntityID;
    [JsonName("flavor")] public string? Flavor;
}
