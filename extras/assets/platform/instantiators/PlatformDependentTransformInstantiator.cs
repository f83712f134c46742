/*
 * Passes its authored templates to the base class, which indexes them by platform on load.
 */
using Stage;

namespace zyv.core.platformdependent;

/// <summary>For objects of the world.</summary>
public sealed class PlatformDependentTransformInstantiator : PlatformDependentInstantiator
{
    [Authored]
    public List<PlatformTransformPrefabPair> PlatformPrefabs = [];

    /// <summary>
    /// The pairs already hold the base type, so no cast is needed.
    /// </summary>
    protected override IEnumerable<(uint, PlatformDependentPrefab)> AuthoredPrefabs => PlatformPrefabs.Select(pair => (pair.Platform, pair.Prefab));

    public sealed record PlatformTransformPrefabPair([property: PlatformProperty] uint Platform, PlatformDependentPrefab Prefab);
}
