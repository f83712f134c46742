using System.Collections;
using Stage;

namespace marro;

/// <summary>
/// On a view, it spawns effects by key, and keeps one for each key until asked to let it go. All that it spawns is despawned with
/// the pooled object on which it sits.
/// </summary>
public class FXHelper : Component, IFallbackable<FXHelper>
{
    /// <summary>Read once, at the first question. Of equal keys the last counts.</summary>
    [Authored]
    public List<FXUnitData> spawns = [];

    private readonly Dictionary<string, FXUnit> spawnedFX = [];
    private FXHelper? fallback;

    private LocalDataManager<string, FXUnitData> fxSpawnDatum => field ??= new(spawns);

    private PoolableItem? poolable => GetAbove<PoolableItem>();

    /// <summary>The fallback's own fallback is not asked.</summary>
    public virtual void AddFallback(FXHelper fallback) => this.fallback = fallback;

    public virtual void RemoveFallback() => fallback = null;

    /// <summary>In its own table.</summary>
    public bool ContainsKey(string key) => GetFXSpawnDatum(key) is not null;

    /// <inheritdoc cref="ContainsKey"/>
    public FXUnitData? GetFXSpawnDatum(string key) => fxSpawnDatum.Get(key);

    /// <summary>Spawns it in the next frame.</summary>
    public void FXSpawn(string key) => StartRoutine(InNextFrame(() => SpawnInternal(key)));

    /// <summary>Spawns it in the next frame and keeps it, unless one is kept under that key now or by then.</summary>
    public void FXSpawnAndPersist(string key)
    {
        if (GetSpawnedFX(key) is null)
            StartRoutine(InNextFrame(SpawnAndPersist));

        void SpawnAndPersist()
        {
            if (GetSpawnedFX(key) is null && SpawnInternal(key) is { } unit)
                Persist(key, unit);
        }
    }

    /// <summary>Starts the exit of the effect that it keeps, or else of the fallback's, and gives that effect. Only its own is forgotten.</summary>
    public FXUnit? FXDespawnPersisted(string key)
    {
        var unit = GetSpawnedFX(key) ?? fallback.OrNone()?.GetSpawnedFX(key);
        spawnedFX.Remove(key);
        unit?.TransitionOut();
        return unit;
    }

    public FXUnit? GetSpawnedFX(string key) => spawnedFX.GetValueOrDefault(key).OrNone();

    public List<string> GetSpawnedFXKeys() => [.. spawnedFX.Keys.Where(key => GetSpawnedFX(key) is not null)];

    /// <summary>Keeps it in place of an earlier one, at most until it is despawned: after that it may be somebody else's effect.</summary>
    public void Persist(string key, FXUnit spawnedUnit)
    {
        spawnedFX[key] = spawnedUnit;
        spawnedUnit.AtEndOfThisLife += () =>
        {
            if (spawnedFX.GetValueOrDefault(key) == spawnedUnit)
                spawnedFX.Remove(key);
        };
    }

    /// <summary>Spawns it within this call. None if neither it nor its fallback offers the key.</summary>
    public FXUnit? SpawnInternal(string key) =>
        (GetFXSpawnDatum(key) ?? fallback.OrNone()?.GetFXSpawnDatum(key)) is { } offer ? FXUnit.Spawn(offer.unit, poolable, offer.spawnPoint) : null;

    /// <inheritdoc cref="SpawnInternal(string)"/>
    public T? SpawnInternal<T>(string key) where T : class => SpawnInternal(key)?.Get<T>();

    /// <summary>Below its own object.</summary>
    public FXUnit Spawn(FXUnit fxPrefab) => FXUnit.Spawn(fxPrefab, poolable, transform);

    private IEnumerator InNextFrame(Action spawn)
    {
        yield return null;

        // Routines go on in a pool, and the effect would show on the view's next entity.
        if (poolable?.IsSpawned() ?? true)
            spawn();
    }

    public sealed class FXUnitData : LocalData<string>
    {
        [Authored] public string key = "";
        [Authored] public Transform? spawnPoint;
        [Authored] public FXUnit unit = null!;

        public string GetKey() => key;
    }
}
