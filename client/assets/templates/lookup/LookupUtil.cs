/*
 * Turns a matcher into a resource path through FindPath, which takes the first suitable entry in
 * table order, and only then calls the Loader, so a miss loads nothing. The synchronous methods
 * pass a failed load on to Missing, which logs it and gives null.
 */
using Stage;
using zyv.core.loader;

namespace zyv.core.prefabs;

/// <summary>Chooses from a table and has the <see cref="Loader"/> fetch the choice. A miss is no error: it gives none.</summary>
public static class LookupUtil
{
    public static TPrefab? GetPrefab<TMeta, TPrefab>(PrefabLookup<TMeta> lookup, IMetadataMatcher<TMeta> matcher, object? context, bool warnOnLookupFailure)
        where TPrefab : Component =>
        FindPath(lookup, matcher, warnOnLookupFailure) is { } path
            ? Loader.Load<TPrefab>(path, context) ?? Missing<TPrefab>("Could not load prefab", path)
            : null;

    public static TPrefab? GetAndInstantiatePrefab<TMeta, TPrefab>(
        PrefabLookup<TMeta> lookup, IMetadataMatcher<TMeta> matcher, Transform? parent, bool worldPositionStays, bool warnOnLookupFailure, object? context)
        where TPrefab : Component =>
        FindPath(lookup, matcher, warnOnLookupFailure) is { } path
            ? Loader.LoadAndInstantiate<TPrefab>(path, parent, worldPositionStays, context) ?? Missing<TPrefab>("Could not load and instanitate prefab", path)
            : null;

    /// <summary>
    /// The search runs before the first await, so within the call itself. A load that gives none is
    /// not logged here, unlike in the synchronous methods.
    /// </summary>
    public static async Task<TPrefab?> GetPrefabAsync<TMeta, TPrefab>(
        PrefabLookup<TMeta> lookup, IMetadataMatcher<TMeta> matcher, object? context, bool warnOnLookupFailure) where TPrefab : Component =>
        FindPath(lookup, matcher, warnOnLookupFailure) is { } path ? await Loader.LoadAsync<TPrefab>(path, context) : null;

    private static string? FindPath<TMeta>(PrefabLookup<TMeta> lookup, IMetadataMatcher<TMeta> matcher, bool warnOnLookupFailure)
    {
        // The search must stay left of the && because it also sets entry, whether or not warnings
        // are wanted.
        if (!lookup.TryGetFirst(matcher, out var entry) && warnOnLookupFailure)
            Log.Warning($"Could not find match: {matcher}");
        return entry?.ResourcePath;
    }

    /// <summary>
    /// Takes no heed of warnOnLookupFailure: here an entry did match, but its template did not
    /// load.
    /// </summary>
    private static TPrefab? Missing<TPrefab>(string complaint, string path) where TPrefab : Component
    {
        Log.Warning($"{complaint}: {path} of type {typeof(TPrefab).FullName}.");
        return null;
    }
}
