using Stage;

namespace marro;

/// <summary>Marks the object within an effect rig that its clip moves.</summary>
public sealed class ObelStaticPath : Component
{
    /// <summary>Where the clip leaves it, in the space of the rig's top.</summary>
    [Authored]
    public Vector3 AnimationEndPoint { get; set; }
}
