using marro;
using Stage;

namespace zyv.core;

/// <summary>Describes a camera's way into another view, for whoever plays it.</summary>
public sealed class CutTransition : Component
{
    [Authored] public PathObel? path;
    [Authored] public float fieldOfView;
}
