using Stage;

namespace marro;

/// <summary>
/// Shows something of the entity of the nearest view on or above its object. <see cref="DirtyBehaviour.DirtyUpdate"/> runs when
/// it starts, when the view is bound, and whenever that entity is reported changed. The view may have no entity at the time.
/// </summary>
public class Observer : DirtyBehaviour, IOnStarted
{
    /// <summary>None before it has started.</summary>
    public EntityView? parent { get; private set; }

    public virtual void OnStarted() => Init();

    /// <summary>Joins the view and looks at it at once, without waiting for the start.</summary>
    public void Init()
    {
        parent = GetAbove<EntityView>();
        parent?.AddDataObserver(this);
        DirtyUpdate();
    }

    public PoolableItem? GetPoolable() => parent?.poolable;
}
