/*
 * Passes its authored rectangle templates to the base class, which indexes them by platform on
 * load.
 */
using Stage;

namespace zyv.core.platformdependent;

/// <summary>For objects on a canvas.</summary>
public sealed class PlatformDependentRectTransformInstantiator : PlatformDependentInstantiator
{
    [Authored]
    public List<PlatformRectTransformPrefabPair> PlatformPrefabs = [];

    /// <summary>
    /// Tuples are structs, so a sequence of them is not covariant; the cast gives each one the base
    /// type.
    /// </summary>
    protected override IEnumerable<(uint, PlatformDependentPrefab)> AuthoredPrefabs =>
        PlatformPrefabs.Select(pair => (pair.Platform, (PlatformDependentPrefab)pair.Prefab));

    public sealed record PlatformRectTransformPrefabPair([property: PlatformProperty] uint Platform, PlatformDependentRectTransformPrefab Prefab);
}
