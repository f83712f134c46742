using Stage;

namespace zyv.core.prefabs;

/// <summary>Gives its neighbours the templates of one table. A <c>context</c> is the owner on whose behalf a template is held.</summary>
public abstract class PrefabLoader<TPrefabLookup, TMeta, TPrefab> : Component
    where TPrefabLookup : PrefabLookup<TMeta, TPrefab>
    where TPrefab : Component, IPrefabMetadata<TMeta>
{
    /// <summary>Clear it where no template is a usual answer.</summary>
    [Authored]
    public bool warnOnLookupFailure = true;

    protected abstract TPrefabLookup lookup { get; }

    public TPrefab? GetPrefab(IMetadataMatcher<TMeta> matcher, object? context = null) =>
        LookupUtil.GetPrefab<TMeta, TPrefab>(lookup, matcher, context, warnOnLookupFailure);

    public TPrefab? GetAndInstantiatePrefab(IMetadataMatcher<TMeta> matcher, Transform? parent = null, bool worldPositionStays = false, object? context = null) =>
        LookupUtil.GetAndInstantiatePrefab<TMeta, TPrefab>(lookup, matcher, parent, worldPositionStays, warnOnLookupFailure, context);

    public Task<TPrefab?> GetPrefabAsync(IMetadataMatcher<TMeta> matcher, object? context = null) =>
        LookupUtil.GetPrefabAsync<TMeta, TPrefab>(lookup, matcher, context, warnOnLookupFailure);
}
