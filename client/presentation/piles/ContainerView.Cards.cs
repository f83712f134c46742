using Stage;
using zyv.core;
using zyv.core.match;

namespace marro;

// The cards that it holds. Each has a place in the list, an entry under its entity, a request, and is a child of the pile's poolable.
public partial class ContainerView
{
    private readonly Dictionary<EntityComponent, UnitView> viewsByEntity = [];
    private readonly Dictionary<UnitView, UnitPosition> positionMap = [];

    /// <summary>In the order of their slots.</summary>
    public IReadOnlyList<UnitView> views => HeldViews;

    public IReadOnlyDictionary<EntityComponent, UnitView> viewMap => viewsByEntity;

    private protected List<UnitView> HeldViews { get; } = [];

    public bool Holds(UnitView view) => positionMap.ContainsKey(view);

    public UnitView? ViewForComponent(EntityComponent entity) => viewsByEntity.GetValueOrDefault(entity);

    /// <summary>The request for the card's slot, or none if the pile doesn't hold it.</summary>
    public UnitPosition? GetUnitPositionFor(UnitView view) => positionMap.GetValueOrDefault(view);

    /// <summary>A slot past the end means the last. The card gets its place by <see cref="UpdatePosition"/> or <see cref="LayoutViews"/>.</summary>
    public virtual void AddView(UnitView view, int slot)
    {
        var index = Math.Min(slot, HeldViews.Count);
        HeldViews.Insert(index, view);
        view.t.SetParent(ContainerForViewAndSlot(view, index));
        view.parent = this;
        SlotRequestOf(view).Parent = view.t.Parent;

        if (view.data is { } entity)
            viewsByEntity[entity] = view;
        poolable.AddChild(view.poolable);
        view.poolable.OnDespawn.Add(onChildDespawned);
        ReportChange();
    }

    /// <summary>Lets the card go. It stays spawned and registered: the next pile, or the caller, sees to it.</summary>
    public virtual void RemoveView(UnitView view)
    {
        if (Holds(view))
            LetGo(view);
        else
            Log.Error($"[ContainerView] Error view does not exist in positionMap : {view.Name}", this);
        ReportChange();
    }

    /// <summary>Its cards follow right after, as children of its poolable.</summary>
    public override void OnDespawn(PoolableItem poolable)
    {
        Unregister(data, this);
        base.OnDespawn(poolable);
        foreach (var (entity, view) in viewsByEntity)
            Unregister(entity, view);
        foreach (var (view, request) in positionMap)
        {
            view.poolable.OnDespawn.Remove(onChildDespawned);
            PositionPool.Release(request);
        }
        HeldViews.Clear();
        viewsByEntity.Clear();
        positionMap.Clear();
    }

    /// <summary>Somebody else has despawned one of its cards. The gap stays until the next layout.</summary>
    protected virtual void onChildDespawned(PoolableItem poolable)
    {
        // Left registered, the view would answer for its old entity after the pool has handed it out for another.
        if (poolable.Get<UnitView>() is { } view && Holds(view))
            Unregister(LetGo(view), view);
    }

    /// <summary>Files one if there is none yet.</summary>
    private protected UnitPosition SlotRequestOf(UnitView view)
    {
        if (positionMap.TryGetValue(view, out var request))
            return request;

        request = PositionPool.Get().Init(this, LocalTransform.IdentityTransform, ContainerForViewAndSlot(view, NoSlot), moveLayer);
        positionMap.Add(view, request);
        view.AddPosition(request);
        return request;
    }

    /// <returns>The entity as which it was held.</returns>
    private EntityComponent? LetGo(UnitView view)
    {
        var entity = HeldAs(view);
        if (entity is not null)
            viewsByEntity.Remove(entity);
        HeldViews.Remove(view);
        view.poolable.OnDespawn.Remove(onChildDespawned);
        poolable.RemoveChild(view.poolable);

        if (positionMap.Remove(view, out var request))
        {
            view.RemovePosition(request);
            PositionPool.Release(request);
        }
        return entity;
    }

    /// <summary>A view that is being despawned has forgotten its entity already.</summary>
    private EntityComponent? HeldAs(UnitView view)
    {
        foreach (var (entity, held) in viewsByEntity)
        {
            if (held == view)
                return entity;
        }
        return null;
    }

    private void ReportChange()
    {
        markDirty();
        um?.Add(this);
    }
}
