using Vesk.utils.ids;

namespace marro;

/// <summary>Something in the scene that stands for an entity, or for none at the moment.</summary>
public interface IHasEntityComponent
{
    EntityID? EntityId();
}
