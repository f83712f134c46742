using System.Collections;
using Stage;
using zyv.core;
using zyv.core.pooling;

namespace marro;

/// <summary>
/// Hands out the short-lived things of the table and takes them back: cards, effects, and requests for positions. A template
/// without a definition is served too, by a copy that is destroyed afterwards.
/// </summary>
public sealed class PoolManager : Component, IOnStarted
{
    private const int PositionsInAdvance = 200;
    private const int DespawnsPerFrame = 5;

    /// <summary>The counts of definitions that are added later.</summary>
    [Authored]
    public PoolDefinition defaults = new();

    /// <summary>Read when the manager starts, or at the first spawn if that is earlier.</summary>
    [Authored]
    public List<PoolDefinition> PoolDefinitions = [];

    private readonly LinkedList<PoolableItem> spawnedItems = [];
    private PrefabPoolGroup<PoolableItem>? poolGroup;

    /// <summary>It can't tell when a request is released twice, and would then hand it to two takers.</summary>
    public Pool<UnitPosition> positions { get; } = new(
        () => new UnitPosition(),
        request => request.Init(null, LocalTransform.IdentityTransform, null, request.MoveLayer),
        null, null, PositionsInAdvance);

    private PrefabPoolGroup<PoolableItem> Pools => poolGroup ?? MakePools();

    /// <inheritdoc cref="Spawn{T}(PoolableItem, PoolableItem, Transform)"/>
    public T Spawn<T>(T template, PoolableItem? poolParent = null, Transform? parent = null) where T : Component =>
        Spawn<T>(template.OrNone()?.GetComponentForced<PoolableItem>()!, poolParent, parent);

    /// <summary>An active instance at the origin of <paramref name="parent"/>.</summary>
    /// <param name="poolParent">What it is despawned with, if it hasn't been until then.</param>
    public T Spawn<T>(PoolableItem template, PoolableItem? poolParent = null, Transform? parent = null) where T : Component
    {
        var instance = Pools.Request(template, transform) ?? throw new ArgumentNullException(nameof(template), $"No template to spawn a {typeof(T).Name} from.");
        instance.transform.SetParent(parent, keepWorldPose: false);
        instance.gameObject.IsActive = true;

        // Listed first, so that those who hear of the spawn find it spawned.
        spawnedItems.AddLast(instance.node);
        instance.SpawnMe(template, poolParent, this);
        return instance.GetComponentOrThrow<T>();
    }

    /// <summary>Takes it back without telling anybody. <see cref="PoolableItem.Despawn"/> is the usual way.</summary>
    public void Despawn(PoolableItem instance)
    {
        if (instance.node.List != spawnedItems)
            return;
        spawnedItems.Remove(instance.node);
        Pools.Release(instance.Template!, instance);
    }

    /// <summary>All but those that belong to something placed in the scene.</summary>
    public void DespawnAll()
    {
        var steps = DespawnOverTime();
        while (steps.MoveNext())
        {
        }
    }

    /// <summary>Like <see cref="DespawnAll"/>, a few in each frame.</summary>
    public IEnumerator DespawnOverTime()
    {
        var despawned = 0;
        foreach (var item in spawnedItems.ToList())
        {
            if (!item.IsSpawned() || item.HasSpawnedParent)
                continue;
            item.Despawn();
            if (++despawned % DespawnsPerFrame == 0)
                yield return null;
        }
    }

    public PoolDefinition? GetDefinition(PoolableItem template) => PoolDefinitions.FindLast(definition => definition.Prefab == template);

    /// <summary>Once the manager has started, the new definition gets no pool any more.</summary>
    public void AddDefinitionFor(PoolableItem template)
    {
        if (GetDefinition(template) is null)
            PoolDefinitions.Add(defaults.Clone(template));
    }

    /// <summary>Drops the definitions without a template, and all but the first for each template.</summary>
    public void ValidateDataIntegrity()
    {
        var templates = new HashSet<PoolableItem>();
        PoolDefinitions.RemoveAll(definition => !definition.Prefab.IsLive() || !templates.Add(definition.Prefab));
    }

    public string GetStatistics() => $"Spawned Items:{spawnedItems.Count}\n{Pools.GetStatistics()}";

    void IOnStarted.OnStarted() => poolGroup ??= MakePools();

    private PrefabPoolGroup<PoolableItem> MakePools()
    {
        ValidateDataIntegrity();

        // Kept before it is filled: an instance that is made in advance may spawn something itself.
        poolGroup = new PrefabPoolGroup<PoolableItem>();
        foreach (var definition in PoolDefinitions)
            poolGroup.AddPool(new PrefabPool<PoolableItem>(item => item.Init(), definition.Prefab!, transform, definition.MaxPoolCount, definition.PrePoolCount));
        return poolGroup;
    }
}
