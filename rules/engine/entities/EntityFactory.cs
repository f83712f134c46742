using Vesk.messages;

namespace Vesk.entities;

/// <summary>Makes entities of one class by a key, new ones and saved ones.</summary>
/// <remarks>A concrete factory adds its entries in <see cref="initializeEntities"/> and decides when that runs.</remarks>
public abstract class EntityFactory<T, D> where T : notnull where D : Entity
{
    private readonly Dictionary<T, Func<Match, D>> entityMap = [];
    private readonly Dictionary<T, Func<SerializedEntity, Match, Entity?, D>> deserializeMap = [];

    protected abstract void initializeEntities();

    public void AddEntry(T id, Func<Match, D> factoryMethod, Func<SerializedEntity, Match, Entity?, D> deserializeMethod)
    {
        entityMap.Add(id, factoryMethod);
        deserializeMap.Add(id, deserializeMethod);
    }

    public bool HasEntry(T id) => entityMap.ContainsKey(id);

    public D CreateEntity(T id, Match m, PlayerEntity? player, Entity? parent)
    {
        var entity = entityMap[id](m);
        entity.MoveTo(parent);
        entity.OwningPlayer = player;
        return entity;
    }

    public D CreateDeserializedEntity(T id, SerializedEntity se, Match m, Entity? parent) => deserializeMap[id](se, m, parent);
}
