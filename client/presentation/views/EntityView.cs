using Stage;
using Vesk.utils.ids;
using zyv.core.match;

namespace marro;

/// <summary>
/// Ties an object to one entity of the mirror. It shows nothing itself: the <see cref="Observer"/>s on and below it do, whenever
/// that entity is reported changed.
/// </summary>
public class EntityView : ObelView, IHasEntityComponent, IOnDestroyed
{
    [Authored]
    public EntityViewInitializationStrategy? initStrategy;

    private readonly EntitiesObserver dataObserver = new();
    private ManagedDataProvider? dataProvider;

    /// <summary>The view that holds this one, such as a card's pile. It need not be the one above it in the scene.</summary>
    public EntityView? parent { get; internal set; }

    /// <summary>None while it is unbound.</summary>
    public EntityComponent? data { get; private set; }

    /// <summary>One of <see cref="ViewLayers"/>.</summary>
    public int Layer { get; private set; }

    public virtual EntityID? EntityId() => data?.EntityID;

    /// <summary>Binds the view, or unbinds it with none. Its observers see the entity in the next pass.</summary>
    public virtual void Init(EntityComponent? entity, EntityView? parent)
    {
        InitProperties();
        this.parent = parent;
        dataObserver.Init();
        dataObserver.name = Name;
        if (data is not null)
            dataObserver.UnobserveEntity(data);

        data = entity;
        dataProvider ??= Get<ManagedDataProvider>();
        dataProvider?.Data = entity;
        initStrategy.OrNone()?.Init(this);
        dataObserver.ObserveEntity(entity);
    }

    public override void InitFromContext(EntityInitializationContext context)
    {
        if ((Get<EntityViewDataProvider>()?.ProvideData(context) ?? context.data) is { } entity)
            Init(entity, context.parent);
    }

    public void SetLayer(int layer)
    {
        Layer = layer;
        markDirty();
    }

    public void AddDataObserver(IAmDirty observer) => dataObserver.AddNotifier(observer);

    public void RemoveDataObserver(IAmDirty observer) => dataObserver.RemoveNotifier(observer);

    /// <summary>Lets its observers run for changes of another entity as well, until the view is despawned.</summary>
    public void ObserveEntity(EntityComponent? entity) => dataObserver.ObserveEntity(entity);

    /// <summary>Like <see cref="ObserveEntity"/>, for an entity and whichever children it has.</summary>
    public void ObserveParentAndChildren(EntityComponent entity) => dataObserver.ObserveParentAndChildren(entity);

    public override void OnDespawn(PoolableItem poolable)
    {
        base.OnDespawn(poolable);
        data = null;
        dataObserver.Reset();
        parent = null;
        Layer = ViewLayers.Default;
    }

    public virtual void OnDestroyed() => dataObserver.Reset();
}
