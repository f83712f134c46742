using System.Collections;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;

namespace marro;

/// <summary>Knows which view shows which entity, so that messages find their cards and piles, and binds all views when the mirror is new.</summary>
public abstract class ViewManager : Component, IOnCreated
{
    private const int ViewsPerFrame = 5;

    /// <summary>The template of cards for which no pile knows a better one.</summary>
    [Authored]
    public UnitView? defaultUnit;

    /// <summary>Chooses the paths of moves, unless their pile has a provider of its own.</summary>
    [Authored]
    public PathProvider? pathGroup;

    /// <summary>All views have been bound to a new mirror.</summary>
    [Authored]
    public readonly WiredEvent OnStateInitialize = new();

    /// <summary>All views have been forgotten.</summary>
    [Authored]
    public readonly WiredEvent OnStateUninitialize = new();

    private readonly Dictionary<int, Dictionary<EntityID, EntityView>> viewLayersMap = [];

    private Dictionary<EntityID, EntityView> containerViewsMap => Registry(ViewLayers.Container);

    /// <summary>Fails if the layer has a view for that entity already.</summary>
    public void AddView(EntityView view, int layer = ViewLayers.Default)
    {
        var id = view.EntityId() ?? throw new ArgumentException($"{view} shows no entity. Bind it before it is registered.");
        if (!Registry(layer).TryAdd(id, view))
            throw new InvalidOperationException($"View already registered for {id}");

        // A pile that is bound anew has only left the default layer, and may still be there.
        if (layer == ViewLayers.Default && view is ContainerView)
            containerViewsMap[id] = view;
    }

    /// <summary>From that layer alone.</summary>
    public void RemoveView(EntityID id, int layer = ViewLayers.Default) => Registry(layer).Remove(id);

    public EntityView? TryViewFor(EntityID id, int layer = ViewLayers.Default) => Registry(layer).GetValueOrDefault(id);

    public EntityView ViewFor(EntityID id, int layer = ViewLayers.Default) =>
        TryViewFor(id, layer) ?? throw new KeyNotFoundException($"View Not Found For {Describe(id)}");

    public EntityView ViewFor(EntityComponent entity, int layer = ViewLayers.Default) => ViewFor(entity.EntityID, layer);

    public bool HasViewFor(EntityID id, int layer = ViewLayers.Default) => Registry(layer).ContainsKey(id);

    public bool HasViewFor(EntityComponent entity, int layer = ViewLayers.Default) => HasViewFor(entity.EntityID, layer);

    /// <param name="layer">Plays no part: piles have one registry.</param>
    public bool HasContainerViewFor(EntityID id, int layer = ViewLayers.Default) => containerViewsMap.ContainsKey(id);

    /// <summary>The pile that shows the entity, or none.</summary>
    public ContainerView? TryContainerViewFor(EntityID? id) => id is null ? null : TryViewFor(id, ViewLayers.Container) as ContainerView;

    /// <summary>Binds the entity's card on the table anew, if that layer shows the entity too.</summary>
    public UnitView? RegenerateViewFor(EntityID id, int layer = ViewLayers.Default)
    {
        if (!HasViewFor(id, layer) || TryViewFor(id) is not UnitView unit)
            return null;
        unit.Regenerate();
        return unit;
    }

    /// <summary>Empties and unbinds all registered piles, and forgets every view.</summary>
    public virtual void Clear()
    {
        foreach (var container in containerViewsMap.Values.OfType<ContainerView>().ToList())
            container.OrNone()?.Reset();
        foreach (var registry in viewLayersMap.Values)
            registry.Clear();
        OnStateUninitialize.Raise();
    }

    /// <summary>Lets every active view find its entity in the mirror. Piles make their cards as they do so.</summary>
    public void OnDeserialize()
    {
        var steps = DeserializeOverTime();
        while (steps.MoveNext())
        {
        }
    }

    /// <summary>Like <see cref="OnDeserialize"/>, a few views in each frame.</summary>
    public IEnumerator DeserializeOverTime()
    {
        var context = new EntityInitializationContext(Finder.FindOrThrow<EntitiesProvider>().Entities, null);
        var views = Scenes.FindAll<ObelView>();
        for (var done = 1; done <= views.Count; done++)
        {
            views[done - 1].OrNone()?.InitFromContext(context);
            if (done % ViewsPerFrame == 0)
                yield return null;
        }
        OnStateInitialize.Raise();
    }

    /// <summary>Without a provider the move stays without a path.</summary>
    public void AddPathToContext(MoveContext context) => pathGroup.OrNone()?.AddPathToContext(context);

    void IOnCreated.OnCreated()
    {
        pathGroup.OrNone()?.Init();
        init();
    }

    /// <summary>Once, when the manager is created.</summary>
    protected abstract void init();

    private Dictionary<EntityID, EntityView> Registry(int layer)
    {
        if (!viewLayersMap.TryGetValue(layer, out var registry))
            viewLayersMap[layer] = registry = [];
        return registry;
    }

    private static string Describe(EntityID id) =>
        Finder.TryFind<EntitiesProvider>() is { Initialized: true } provider && provider.Entities.TryGetValue(id, out var entity)
            ? $"{entity.GetPath()} : {id}"
            : $"{id}";
}
