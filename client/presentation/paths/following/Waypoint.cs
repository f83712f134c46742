using Stage;

namespace marro;

/// <summary>How soon the speed changes on the way between two waypoints.</summary>
public enum VelocityVariation
{
    Slow,
    Medium,
    Fast,
}

/// <summary>A point of a <see cref="PathObel"/>, in the path's own space. A flight rewrites it, so every copy of a path has its own.</summary>
public sealed class Waypoint
{
    /// <summary>Per axis, how much of its authored distance from the last waypoint it keeps when it is pulled to the destination.</summary>
    public Vector3 DeltaWeight;

    /// <summary>For a <see cref="RelativePathObel"/>: how far the scale has come here, from the start's at 0 to the destination's at 1.</summary>
    public float scalePos;

    /// <summary>For a <see cref="RelativePathObel"/>: a factor on that scale.</summary>
    public Vector3 scaleMultiplier = Vector3.One;

    public Vector3 Position { get; set; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation { get; set; }

    /// <summary>Per axis, the pull towards the destination: 1 puts the waypoint on it.</summary>
    public Vector3 Weight { get; set; }

    /// <summary>From -1, turned like the start, over 0, as authored, to 1, turned like the destination.</summary>
    public float RotationWeight { get; set; }

    /// <summary>If set, it takes the place of <see cref="Rotation"/>.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>Relative to <see cref="Position"/>.</summary>
    public Vector3 InTangent { get; set; } = Vector3.Back;

    /// <summary>Relative to <see cref="Position"/>.</summary>
    public Vector3 OutTangent { get; set; } = Vector3.Forward;

    /// <summary>A note for authoring tools; a flight ignores it.</summary>
    public bool SymmetricTangents { get; set; } = true;

    /// <summary>The factor on the path's speed here. At 0 a flight would stay for ever.</summary>
    public float Velocity { get; set; } = 1;

    public VelocityVariation InVariation { get; set; } = VelocityVariation.Medium;

    public VelocityVariation OutVariation { get; set; } = VelocityVariation.Medium;

    /// <summary>Raised when the follower passes it.</summary>
    public WiredEvent Reached { get; } = new();

    /// <summary>Its authored position, kept when a flight begins.</summary>
    public Vector3 PositionCache { get; internal set; }

    /// <summary>From its authored position to that of the last waypoint.</summary>
    public Vector3 DestinationDelta { get; internal set; }
}
