using Stage;

namespace zyv.core;

/// <summary>An object that a clip moves along a fixed way, for a <see cref="RenderRoot"/> to follow.</summary>
public class RenderRootStaticPath : Component
{
    [Authored]
    public Vector3 animationEndPoint;

    /// <summary>Where the clip ends, so that a module can stretch the way to the real target.</summary>
    public Vector3 AnimationEndPoint => animationEndPoint;
}
