using zyv.core.match;

namespace marro;

/// <summary>What a view is told when it is to bind itself: the mirror, and perhaps an entity and the view that shows it.</summary>
public sealed record EntityInitializationContext(Entities entities, EntityComponent? data, EntityView? parent = null)
{
    /// <summary>For another entity, and without the parent.</summary>
    public EntityInitializationContext WithData(EntityComponent? data) => new(entities, data);
}
