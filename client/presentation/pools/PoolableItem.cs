using System.Text;
using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// Tells an object when it leaves its pool and when it goes back, since it is created only once for many lives. With it go its
/// children, which were spawned for it; its internal children are part of its own template, and only hear of it. An object that
/// was placed in the scene counts as spawned, and is destroyed when it is despawned.
/// </summary>
public sealed class PoolableItem : Component, IOnStarted, IOnDestroyed
{
    [Authored]
    public readonly WiredEvent<PoolableItem> OnSpawn = new();

    [Authored]
    public readonly WiredEvent<PoolableItem> OnDespawn = new();

    /// <summary>Its place among the manager's spawned items. It is in no list while the item is free.</summary>
    internal readonly LinkedListNode<PoolableItem> node;

    private readonly List<PoolableItem> children = [];
    private readonly List<PoolableItem> internalChildren = [];

    /// <summary>Itself at the top of an instance, that top for an internal child, none if it was placed in the scene.</summary>
    private PoolableItem? topLevelPoolable;

    private PoolableItem? parent;
    private PoolManager? manager;
    private bool hasStarted;

    public PoolableItem() => node = new(this);

    /// <summary>Notes for whoever hunts a leak; they end up in <see cref="GetStatistics"/>.</summary>
    public string logStr { get; set; } = "";

    public PoolManager Manager => manager ??= Finder.FindOrThrow<PoolManager>();

    /// <summary>Those that are despawned with it, in the order in which they came.</summary>
    public IReadOnlyList<PoolableItem> Children => children;

    internal PoolableItem? Template { get; private set; }

    internal bool HasSpawnedParent => parent.IsLive() && parent.IsSpawned();

    private bool IsPlacedInScene => topLevelPoolable is null;

    public bool IsSpawned() => topLevelPoolable is null || (topLevelPoolable == this ? node.List is not null : topLevelPoolable.IsSpawned());

    public bool HasChildren() => children.Count > 0;

    /// <summary>Takes it from the parent that it had.</summary>
    public void AddChild(PoolableItem child)
    {
        child.parent?.RemoveChild(child);
        children.Add(child);
        child.parent = this;
    }

    public void RemoveChild(PoolableItem child)
    {
        if (children.Remove(child))
            child.parent = null;
    }

    /// <summary>Makes it the top of an instance.</summary>
    public void Init()
    {
        AdoptInternalChildren();
        topLevelPoolable = this;
    }

    public void SpawnMe(PoolableItem template, PoolableItem? poolParent, PoolManager manager)
    {
        (Template, this.manager) = (template, manager);
        LocalTransform.IdentityTransform.ApplyToTransform(transform);
        if (topLevelPoolable is null)
            Init();
        poolParent?.AddChild(this);
        RaiseSpawnEvents();
    }

    /// <summary>Gives it back, with its children. For one that is not spawned, only the events are raised.</summary>
    public void Despawn()
    {
        parent?.RemoveChild(this);
        DespawnInternal();
    }

    public void DespawnInternal()
    {
        OnDespawn.Raise(this);
        DespawnChildren();
        if (!IsSpawned())
            return;

        if (IsPlacedInScene)
            gameObject.Destroy();
        else if (topLevelPoolable == this && manager.IsLive())
            manager.Despawn(this);
        else
            Log.Error($"Failed to despawn from manager: {(gameObject.IsDestroyed ? "[gameObject missing]" : Name)}");
    }

    public void DespawnChildren()
    {
        // One by one from the front: those who hear of one child's despawn may take others away.
        while (children.Count > 0)
            children[0].Despawn();
        foreach (var inner in internalChildren)
            inner.OrNone()?.DespawnInternalChildren();
    }

    /// <summary>What an internal child does when its top is despawned.</summary>
    public void DespawnInternalChildren()
    {
        DespawnChildren();
        OnDespawn.Raise(this);
    }

    public string GetStatistics()
    {
        var text = new StringBuilder(IsPlacedInScene ? "Placed in scene.\n" : $"IsSpawned:{IsSpawned()}\n");
        text.Append($"Parent:{parent}\n");
        if (children.Count > 0)
            text.Append($"Spawned Children:{children.Count}\n");
        if (internalChildren.Count > 0)
            text.Append($"Internal Children:{internalChildren.Count}\n");
        return text.Append($"Top Level Poolable {topLevelPoolable}\nLog:\n{logStr}").ToString();
    }

    void IOnStarted.OnStarted()
    {
        hasStarted = true;
        if (!IsPlacedInScene || WillBeAdopted())
            return;
        AdoptInternalChildren();
        RaiseSpawnEvents();
    }

    void IOnDestroyed.OnDestroyed()
    {
        node.List?.Remove(node);
        parent?.RemoveChild(this);
    }

    private bool WillBeAdopted()
    {
        for (var above = transform.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<PoolableItem>() is { IsPlacedInScene: true, hasStarted: false, enabled: true })
                return true;
        }
        return false;
    }

    private void AdoptInternalChildren()
    {
        foreach (var inner in gameObject.GetAllBelow<PoolableItem>(includeInactive: true))
        {
            if (inner == this || !inner.IsPlacedInScene)
                continue;
            internalChildren.Add(inner);
            inner.topLevelPoolable = this;
        }
    }

    private void RaiseSpawnEvents()
    {
        OnSpawn.Raise(this);
        foreach (var inner in internalChildren)
            inner.OrNone()?.OnSpawn.Raise(inner);
    }
}
