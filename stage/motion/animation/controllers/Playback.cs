namespace Stage.Animation;

/// <summary>One run of a controller on one object: from an activation to the deactivation that abandons it.</summary>
internal sealed class Playback(AnimatorController controller, SceneObject animated, Pose pose, ParameterValues values)
{
    // States that lead to each other in a circle, taking no time, go on in the next frame.
    private const int MostRoundsInAStep = 32;

    private double time;
    private int nextCall;
    private bool hasClipEnded;
    private bool isResting;
    private bool isAbandoned;

    public AnimatorState State { get; private set; } = controller.FirstState;

    /// <summary>Gives the object its first look, before any step.</summary>
    public void Begin()
    {
        Enter(State);
        pose.Show(Place);
    }

    /// <summary>A call that a clip makes may end the run in the middle of a step.</summary>
    public void Abandon() => isAbandoned = true;

    /// <param name="seconds">Infinite plays everything to its end, and one lap of what loops.</param>
    public void Step(double seconds)
    {
        if (isResting && !values.HasNews)
            return;

        isResting = false;
        for (var round = 0; round < MostRoundsInAStep && !isAbandoned; round++)
        {
            values.HasNews = false;
            if (FindTransition() is { } transition)
            {
                Take(transition);
            }
            else if (!hasClipEnded)
            {
                seconds = Play(seconds);
                if (!hasClipEnded)
                    return;
            }
            else if (!BeginNextLap() || seconds is 0 or double.PositiveInfinity)
            {
                return;
            }
        }
    }

    private bool StandsStill => State.HoldsEnd || State.PlacedBy is not null;

    private float Place => State.PlacedBy is { } parameter ? Scalar.Clamp01((float)values[parameter].Number) * State.Clip.Length : (float)time;

    private void Take(Transition transition)
    {
        foreach (var condition in transition.Conditions)
            values.UseUpTrigger(condition.Parameter);
        values.ForgetWhatWasSet();
        Enter(transition.To);
        transition.Announce?.Invoke(animated);
    }

    private void Enter(AnimatorState state)
    {
        State = state;
        time = StandsStill ? state.Clip.Length : 0;
        nextCall = StandsStill ? state.Clip.Calls.Count : 0;
        hasClipEnded = false;
        pose.Begin(state.Clip);
    }

    /// <returns>The seconds that are left over at the end of the clip.</returns>
    private double Play(double seconds)
    {
        var clip = State.Clip;
        var reached = time + seconds * State.Speed;
        hasClipEnded = Clock.HasReached(clip.Length, reached);
        time = hasClipEnded ? clip.Length : reached;
        pose.Show(Place);

        while (!isAbandoned && nextCall < clip.Calls.Count && Clock.HasReached(clip.Calls[nextCall].Time, time))
            clip.Calls[nextCall++].Run(animated);
        return Math.Max(0, reached - time) / State.Speed;
    }

    private bool BeginNextLap()
    {
        if (State.Clip is { Loops: true, Length: > 0 } && !StandsStill)
        {
            Enter(State);
            return true;
        }

        if (State.PlacedBy is not null)
            pose.Show(Place);
        isResting = true;
        return false;
    }

    private Transition? FindTransition()
    {
        foreach (var transition in controller.FromAnyState)
        {
            if ((!ReferenceEquals(transition.To, State) || transition.NeedsTrigger) && IsOpen(transition))
                return transition;
        }
        foreach (var transition in State.Transitions)
        {
            if (IsOpen(transition))
                return transition;
        }
        return null;
    }

    private bool IsOpen(Transition transition)
    {
        foreach (var condition in transition.Conditions)
        {
            if (!condition.Holds(values, hasClipEnded))
                return false;
        }
        return true;
    }
}
