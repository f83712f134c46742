using Stage;
using zyv.core.match;

namespace marro;

/// <summary>Beside a view that is placed in the scene: finds the entity that it is to show. With none, the context's own counts.</summary>
public class EntityViewDataProvider : Component
{
    public virtual EntityComponent? ProvideData(EntityInitializationContext context) => null;
}
