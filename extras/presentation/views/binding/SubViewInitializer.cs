using Stage;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;

namespace marro;

/// <summary>Hands the entity of its view on to views inside it, as a player's area does to that player's piles.</summary>
public sealed class SubViewInitializer : Observer
{
    [Authored]
    public List<EntityView> subViews = [];

    private EntityComponent? entity;
    private EntitiesProvider? entityProvider;

    public override void OnStarted()
    {
        base.OnStarted();
        GetPoolable()?.OnDespawn.Add(_ => Reset());
    }

    public override void DirtyUpdate()
    {
        entityProvider ??= Finder.TryFind<EntitiesProvider>();
        if (parent?.data == entity)
            return;

        entity = parent?.data;
        if (entity is null || entityProvider is null)
            return;

        var context = new EntityInitializationContext(entityProvider.Entities, entity, parent);
        foreach (var view in subViews)
            view.InitFromContext(context);
    }

    /// <summary>The next update binds the views again, even to the same entity.</summary>
    public void Reset() => (entity, entityProvider) = (null, null);
}
