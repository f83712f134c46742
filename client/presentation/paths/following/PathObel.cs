using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// Follows a chain of waypoints that Bezier curves join, and carries a card or a <see cref="Target"/> along. A card's flight bends
/// the waypoints towards its destination, so only copies are flown. For a card on our table, start from <see cref="CardPath"/>.
/// </summary>
public partial class PathObel : PathAnimator, IOnStarted, IEveryFrame, IEveryFixedStep
{
    private const int NoWaypoint = -1;

    private float currentPos;
    private float _lastVelocity = 1;
    private long? frameOfPlay;

    /// <summary>From 0 at the first waypoint to 1 at the end. Setting it goes there at once.</summary>
    public float CurrentPos
    {
        get => currentPos;
        set
        {
            currentPos = value;
            UpdateTarget();
        }
    }

    public bool IsPlaying { get; private set; }

    /// <summary>The index of the waypoint whose events were raised last.</summary>
    public int LastPassedWayponint { get; set; }

    /// <summary>The first step is taken within this call.</summary>
    public override void Play()
    {
        (IsPlaying, frameOfPlay) = (waypoints.Length > 0, Clock.FrameNumber);
        DoUpdate(Clock.FrameTime);
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Shows only with the next step.</summary>
    public void Rewind() => currentPos = 0;

    /// <summary>Goes back to the beginning at once, and raises no events.</summary>
    public void Stop()
    {
        if (waypoints.Length == 0)
            return;
        (IsPlaying, currentPos) = (false, 0);
        Apply(computePositionAtPos(0), computeScaleAtPos(0), computeRotationAtPos(0));
    }

    public int GetCurrentWaypoint() => GetWaypointFromPos(currentPos);

    void IOnStarted.OnStarted()
    {
        if (PresampledPath)
            UpdatePathSamples();

        // A flight has taken its first step by now, and would report those waypoints again.
        if (!IsWeighted)
            LastPassedWayponint = NoWaypoint;
        if (AutoStart && !IsPlaying)
            Play();
    }

    void IEveryFrame.EveryFrame()
    {
        // With a second step in its first frame, a quick card would first be seen halfway.
        if (UpdateMode == UpdateModeType.OnUpdate && frameOfPlay != Clock.FrameNumber)
            DoUpdate(Clock.FrameTime);
    }

    void IEveryFixedStep.EveryFixedStep()
    {
        if (UpdateMode == UpdateModeType.OnFixedUpdate)
            DoUpdate((float)Clock.FixedStepLength);
    }

    private void DoUpdate(float seconds)
    {
        if (!IsPlaying || waypoints.Length == 0)
            return;

        var speed = VelocityBias * 0.5f * _lastVelocity;
        var endsAtOnce = waypoints.Length == 1 || (Clock.SkipsAnimations && !Loop && speed > 0);
        currentPos = endsAtOnce ? 1 : currentPos + speed * seconds;

        if (currentPos >= unblockTime)
            RaiseOnce(ref OnUnblock);

        if (Loop)
            currentPos -= MathF.Floor(currentPos);
        else if (currentPos >= 1)
            Complete();
        else if (currentPos <= 0)
            StayAtBeginning(isGoingBack: speed <= 0);
        UpdateTarget();
    }

    private void Complete()
    {
        (currentPos, IsPlaying) = (1, false);

        // Whoever hears of the completion gives the request back to its pool, and may despawn the card.
        if (OnComplete is not null)
            LetGoOfCard();
        RaiseOnce(ref OnComplete);
        onComplete.Raise();
        onComplete.RemoveAll();
    }

    /// <summary>One that sets out while game time stands still has not moved either, but must go on later.</summary>
    private void StayAtBeginning(bool isGoingBack) => (currentPos, IsPlaying) = (0, !isGoingBack);

    private void UpdateTarget()
    {
        if (waypoints.Length == 0)
            return;

        updateWeights(force: false);
        Vector3 position;
        Quaternion rotation;
        int waypoint;
        if (PresampledPath)
            sampledPositionAndRotationAndVelocityAndWaypointAtPos(currentPos, out position, out rotation, out _lastVelocity, out waypoint);
        else
            (position, rotation, _lastVelocity, waypoint) = SampleAt(currentPos);

        Apply(position, computeScaleAtPos(currentPos), rotation);
        ReportWaypointsUpTo(waypoint);
    }

    private void Apply(Vector3 position, Vector3 scale, Quaternion rotation)
    {
        var inWorld = transform.PointToWorld(position);
        if (Target.IsLive())
        {
            if (!DisablePosition)
                Target.Position = inWorld;
            if (!DisableOrientation)
                Target.Rotation = transform.Rotation * rotation;
            Target.LocalScale = scale;
        }

        // The path's own turn only aims it. A card is turned as the waypoints say.
        Carry(new GlobalTransform(inWorld, scale, rotation));
    }

    private void ReportWaypointsUpTo(int reached)
    {
        var before = LastPassedWayponint;
        LastPassedWayponint = reached;

        // A flight begins at its first waypoint, however long its first step is. Other paths may be put anywhere.
        if (before != NoWaypoint || IsWeighted)
        {
            for (var passed = before + 1; passed < reached; passed++)
                Report(passed);
        }
        if (reached != before || waypoints.Length == 1)
            Report(reached);
    }

    private void Report(int waypoint)
    {
        WaypointChanged.Raise(waypoint);
        waypoints[waypoint].Reached.Raise();
    }

    private static void RaiseOnce(ref Action? callback)
    {
        var once = callback;
        callback = null;
        once?.Invoke();
    }
}
