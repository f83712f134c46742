namespace Stage.Animation;

/// <summary>
/// Takes one value to a goal that is known only at run time. It runs from the moment it is made, also while its owner is
/// inactive, and ends with its owner. A routine can yield it. <see cref="Tweens"/> makes them.
/// </summary>
public sealed class Tween : Operation
{
    private readonly LiveObject owner;
    private readonly float seconds;
    private readonly Action<float> show;
    private readonly TweenRunner runner = World.Current.Tweens;
    private Easing easing = Easing.Out;
    private bool isUnscaled;
    private bool isOver;
    private double elapsed;
    private Action? stepped;
    private Action? arrived;

    internal Tween(LiveObject owner, float seconds, Action<float> show)
    {
        this.owner = owner;
        this.seconds = seconds;
        this.show = show;
        runner.Add(this);
    }

    /// <summary>It has arrived, was stopped, or has lost its owner: nobody waits for it in vain.</summary>
    public override bool IsDone => isOver || owner.IsDestroyed;

    public override float Progress => seconds > 0 ? (float)(elapsed / seconds) : IsDone ? 1 : 0;

    public bool IsPaused { get; private set; }

    internal bool IsLate { get; private set; }

    internal bool IsListed { get; set; }

    /// <summary>Without this, <see cref="Easing.Out"/>.</summary>
    public Tween With(Easing chosen)
    {
        easing = chosen;
        return this;
    }

    /// <summary>Moves at the start of the late step, when all else has moved, instead of right after <see cref="IEveryFrame"/>.</summary>
    public Tween Late()
    {
        IsLate = true;
        return this;
    }

    /// <summary>Goes by the wall clock, whatever <see cref="Clock.Scale"/> is.</summary>
    public Tween Unscaled()
    {
        isUnscaled = true;
        return this;
    }

    public Tween AfterEachStep(Action call)
    {
        stepped += call;
        return this;
    }

    /// <summary>Not called for a tween that is stopped.</summary>
    public Tween OnArrival(Action call)
    {
        arrived += call;
        return this;
    }

    /// <summary>A paused tween costs nothing and may simply be forgotten.</summary>
    public void Pause() => IsPaused = true;

    public void Resume()
    {
        IsPaused = false;
        runner.Add(this);
    }

    /// <summary>Ends it for good; the value stays where it is.</summary>
    public void Stop() => isOver = true;

    /// <summary>Arrives within the call, unless it is done.</summary>
    public void Finish()
    {
        if (!IsDone)
            Step(takesNoTime: true);
    }

    internal void Step(bool takesNoTime)
    {
        elapsed += isUnscaled ? Clock.UnscaledFrameTime : Clock.FrameTime;
        var arrives = takesNoTime || Clock.HasReached(seconds, elapsed);
        if (arrives)
            (elapsed, isOver) = (seconds, true);

        try
        {
            show(arrives ? 1 : easing.At(Progress));
            stepped?.Invoke();
            if (arrives)
                arrived?.Invoke();
        }
        catch (Exception exception)
        {
            // It would fail again in every frame.
            isOver = true;
            Log.Exception(exception, owner);
        }
    }
}
