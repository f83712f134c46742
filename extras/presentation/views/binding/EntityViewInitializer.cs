using Stage;
using zyv.core;
using zyv.core.match.data;

namespace marro;

/// <summary>Binds views that were inactive or absent when the match began. Wire <see cref="Init"/> to the event that brings them.</summary>
public sealed class EntityViewInitializer : Component
{
    [Authored]
    public List<EntityView> views = [];

    /// <summary>Does nothing while there is no mirror yet.</summary>
    public void Init()
    {
        var provider = Finder.FindOrThrow<EntitiesProvider>();
        if (!provider.Initialized)
            return;

        var context = new EntityInitializationContext(provider.Entities, null);
        foreach (var view in views)
            view.InitFromContext(context);
    }
}
