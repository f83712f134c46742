/*
 * Writes an authored local position and scale to an object's transform, leaving its rotation
 * alone.
 */
using Stage;

namespace zyv.core.platformdependent;

/// <summary>Places and scales an object of the world.</summary>
public sealed class PlatformDependentTransformAdjuster : PlatformDependentAdjuster<PlatformDependentTransformAdjustment>;

public sealed class PlatformDependentTransformAdjustment : PlatformDependentAdjustment
{
    public Vector3 position { get; init; }
    public Vector3 scale { get; init; } = Vector3.One;

    /// <summary>
    /// Goes straight to the target's transform, so there is no component look-up as in the generic
    /// adjustment.
    /// </summary>
    public override void ApplyAdjustment(SceneObject target) => (target.transform.LocalPosition, target.transform.LocalScale) = (position, scale);
}
