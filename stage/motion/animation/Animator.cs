namespace Stage.Animation;

/// <summary>
/// Plays a controller on its object. Code only sets parameters; what follows from them happens in the frame's animation step,
/// never within the call. A name that the controller doesn't know does nothing and reads as 0.
/// </summary>
/// <remarks>
/// Disabled, it stands still, and keeps and takes parameters. When its object is deactivated it forgets everything, and
/// takes nothing until it is active again.
/// </remarks>
public sealed class Animator : Component, IOnActivated, IAnimationStep
{
    private ParameterValues? values;
    private Pose? pose;
    private Playback? playback;
    private bool wasDeactivated;

    /// <summary>Another controller begins with its own defaults, on an object that looks as its template again.</summary>
    [Authored]
    public AnimatorController? Controller
    {
        get;
        set
        {
            if (field == value)
                return;
            Forget();
            (field, pose) = (value, null);
            if (Life.HasFlag(LifeFlags.Activated))
                Begin();
        }
    }

    /// <summary>Times the speed of every clip; 0 holds the picture.</summary>
    [Authored]
    public float Speed { get; set; } = 1;

    /// <summary>True from its first step after an activation.</summary>
    public bool IsInitialised { get; private set; }

    /// <summary>The name of the state that it is in; empty without a controller.</summary>
    public string State => (playback?.State ?? Controller?.FirstState)?.Name ?? "";

    public IReadOnlyList<AnimatorParameter> Parameters => Controller?.Parameters ?? [];

    private ParameterValues Values => values ??= new ParameterValues(Parameters);

    /// <summary>Stands for a parameter's name, and is the same in every run.</summary>
    public static int Hash(string? name)
    {
        var hash = 2166136261;
        foreach (var letter in name.AsSpan())
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public void SetBool(ParameterName name, bool value) => Set(name, ParameterKind.Bool, value ? 1 : 0);

    public void SetInt(ParameterName name, int value) => Set(name, ParameterKind.Int, value);

    public void SetFloat(ParameterName name, float value) => Set(name, ParameterKind.Float, value);

    public void SetTrigger(ParameterName name) => Set(name, ParameterKind.Trigger, 1);

    public void ResetTrigger(ParameterName name) => Set(name, ParameterKind.Trigger, 0);

    /// <summary>Also tells whether a trigger still waits to be used.</summary>
    public bool GetBool(ParameterName name) => Values[name.Hash].Number != 0;

    public int GetInt(ParameterName name) => (int)Values[name.Hash].Number;

    public float GetFloat(ParameterName name) => (float)Values[name.Hash].Number;

    void IOnActivated.OnActivated() => Begin();

    void IAnimationStep.Animate()
    {
        IsInitialised = true;
        var frameTime = Controller is { IsUnscaled: true } ? Clock.UnscaledFrameTime : Clock.FrameTime;
        playback?.Step(World.Current.SkipsAnimations ? double.PositiveInfinity : frameTime * Math.Max(0, Speed));
    }

    void IAnimationStep.Rewind()
    {
        (wasDeactivated, IsInitialised) = (true, false);
        Forget();
    }

    private void Set(ParameterName name, ParameterKind kind, double number)
    {
        if (!wasDeactivated || gameObject.IsActiveInHierarchy)
            Values.Set(name.Hash, kind, number);
    }

    // At once, not in the first step: an object that appears late in a frame is drawn before that.
    private void Begin()
    {
        if (playback is not null || Controller is not { } controller)
            return;
        pose ??= new Pose(gameObject, controller.Tracks);
        playback = new Playback(controller, gameObject, pose, Values);
        playback.Begin();
    }

    private void Forget()
    {
        values = null;
        if (playback is null)
            return;
        playback.Abandon();
        playback = null;
        pose!.ShowTemplate();
    }
}
