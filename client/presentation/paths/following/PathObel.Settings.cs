using Stage;
using Stage.Animation;

namespace marro;

// What a template sets.
public partial class PathObel
{
    public enum UpdateModeType
    {
        OnUpdate,
        OnFixedUpdate,
    }

    public enum ScaleCurveMode
    {
        /// <summary>The curve says how far the scale has come from the start's to the destination's.</summary>
        Lerp,

        /// <summary>The scale changes evenly, and the curve is a factor on it.</summary>
        Multiply,
    }

    private static readonly Curve Even = new() { { 0, 0 }, { 1, 1 } };

    /// <summary>How far along the path, from 0 to 1, whatever waits for the flight may go on.</summary>
    [Authored]
    public float unblockTime = 1;

    [Authored]
    public Curve scaleCurve = Even;

    [Authored]
    public ScaleCurveMode scaleCurveMode;

    /// <summary>For the <see cref="Target"/>. A flight takes both scales from its card's start and destination.</summary>
    [Authored]
    public Vector3 startScale = Vector3.One;

    [Authored]
    public Vector3 endScale = Vector3.One;

    /// <summary>A note for authoring tools; a flight ignores it.</summary>
    [Authored]
    public Colour pathColor = Colour.White;

    /// <summary>Raised once, after <see cref="PathAnimator.OnComplete"/>.</summary>
    [Authored]
    public readonly WiredEvent onComplete = new();

    [Authored]
    private protected Waypoint[] waypoints = [];

    public Waypoint[] Waypoints
    {
        get => waypoints;
        set
        {
            waypoints = value;
            if (PresampledPath)
                UpdatePathSamples();

            // Without anything to move it is a template that is being put together, whose waypoints must stay silent.
            if (Target.IsLive() || IsWeighted)
                UpdateTarget();
        }
    }

    /// <summary>Raised with the index of each waypoint that is passed, before that waypoint's own event.</summary>
    [Authored]
    public WiredEvent<int> WaypointChanged { get; } = new();

    /// <summary>What a path moves that carries no card, such as a camera.</summary>
    [Authored]
    public Transform? Target { get; set; }

    /// <summary>Leaves the rotation of the <see cref="Target"/> alone.</summary>
    [Authored]
    public bool DisableOrientation { get; set; }

    /// <summary>Leaves the position of the <see cref="Target"/> alone.</summary>
    [Authored]
    public bool DisablePosition { get; set; }

    /// <summary>If set, it is looked at all the way, whatever the waypoints say.</summary>
    [Authored]
    public Transform? GlobalLookAt { get; set; }

    /// <summary>Looks along the path. It outranks <see cref="GlobalLookAt"/>.</summary>
    [Authored]
    public bool GlobalFollowPath { get; set; }

    /// <summary>How far ahead it then looks, as a share of the path.</summary>
    [Authored]
    public float GlobalFollowPathBias { get; set; } = 0.001f;

    [Authored]
    public UpdateModeType UpdateMode { get; set; }

    /// <summary>Goes on from the last waypoint to the first, and never completes.</summary>
    [Authored]
    public bool Loop { get; set; }

    [Authored]
    public bool AutoStart { get; set; }

    /// <summary>Where the waypoints' speed factors are 1, the path takes 2 ÷ this many seconds.</summary>
    [Authored]
    public float VelocityBias { get; set; } = 0.1f;

    /// <summary>Follows a table of samples instead of the curves, and so covers equal distances in equal times.</summary>
    [Authored]
    public bool PresampledPath { get; set; }

    [Authored]
    public int SamplesNum { get; set; } = 100;

    /// <summary>A note for authoring tools; the target is always moved.</summary>
    [Authored]
    public bool UpdateTransform { get; set; } = true;

    /// <summary>The path hangs below the card's parent, and is bent only once, when the flight begins.</summary>
    [Authored]
    public bool RelativeMode { get; set; }
}
