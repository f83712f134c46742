using Vesk.attributes;
using Vesk.context;
using Vesk.entities;
using Vesk.json.events;
using Vesk.messages;

namespace Vesk.actions;

/// <summary>
/// Changes an entity and tells the players in one call. Rules that run with every card are written with these; where
/// rules are put together out of actions, <see cref="Move"/> and <see cref="ChangeAttribute{T}"/> do the same.
/// </summary>
public static class ChangesWithNews
{
    /// <summary>Lays the entity at the end of the pile.</summary>
    public static void MoveWithNews(this Entity entity, Entity destination)
    {
        entity.MoveTo(destination);
        TellOfMove(entity, destination);
    }

    /// <param name="positionInParent">Counted without the entity itself.</param>
    public static void MoveWithNews(this Entity entity, Entity destination, int positionInParent)
    {
        entity.MoveTo(destination, positionInParent);
        TellOfMove(entity, destination);
    }

    /// <summary>Sends the value even if it is the one that the entity had.</summary>
    public static void SetWithNews<T>(this Entity entity, AttributeDefinition<T> attribute, T value)
    {
        entity.SetAttribute(attribute, value);
        if (!entity.Match.HasAudience)
            return;
        // No message carries an attribute without a value, so to the players it is gone.
        if (value is null)
            TellOfRemoval(entity, attribute);
        else
            Tell(entity, new AttributeModified { EntityID = entity.EntityID, Attribute = attribute.Factory(ValueCopy<T>.Of(value)) });
    }

    /// <summary>Takes the attribute off the entity, which then shows its archetype's value again.</summary>
    public static void RemoveWithNews<T>(this Entity entity, AttributeDefinition<T> attribute)
    {
        entity.RemoveAttribute(attribute);
        if (entity.Match.HasAudience)
            TellOfRemoval(entity, attribute);
    }

    private static void TellOfMove(Entity entity, Entity destination)
    {
        if (entity.Match.HasAudience)
            Tell(entity, EntityMessages.Moved(entity, destination));
    }

    private static void TellOfRemoval(Entity entity, IAttributeDefinition attribute) =>
        Tell(entity, new AttributeRemoved { EntityID = entity.EntityID, AttrDefKey = attribute.Key });

    private static void Tell(Entity about, NetworkMessageEvent message) =>
        Action.RunNow(message.Send(about.Match), new Context(about));
}
