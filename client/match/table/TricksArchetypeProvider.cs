using ravirorade.obel.data;
using Stage;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.match;

namespace tricks.match;

/// <summary>Has an entity for each kind of card, so that one can be shown that lies in no pile.</summary>
public class TricksArchetypeProvider : Component, IOnStarted
{
    private readonly Dictionary<ArchetypeID, EntityComponent> entityMap = [];

    public EntityComponent this[ArchetypeID id] => entityMap[id];

    /// <summary>Gives any entity the components that the table reads, unless it has them from an earlier introduction.</summary>
    public void Introduce(EntityComponent entity)
    {
        if (!entity.Attached)
            new DataComposition().Add(entity);
        if (!entity.Has<NameDataComponent>())
            entity.Add(new NameDataComponent(entity));
        if (entity.GetAttribute(TricksAttributes.UnitType).Value == (int)UnitTypes.Card && !entity.Has<CardData>())
            entity.Add(new CardData(entity));
    }

    public void OnStarted()
    {
        AttributeDefinitions.Initialize(TricksAttributes.Definitions);
        foreach (var archetype in TricksArchetypes.Instance.AllArchetypes())
        {
            var entity = new EntityComponent(new EntityID((Guid)archetype.ArchetypeID), null, new MutableAttributes(archetype, capacity: 8));
            Introduce(entity);
            entityMap[archetype.ArchetypeID] = entity;
        }
    }
}
