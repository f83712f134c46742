namespace Stage;

/// <summary>What a routine waits for at the moment.</summary>
internal readonly struct RoutineWait
{
    private readonly WaitKind kind;
    private readonly int yieldedInFrame;
    private readonly double until;
    private readonly object? target;

    /// <summary>Reads what was yielded. Any value that is nothing to wait for means the next frame.</summary>
    public RoutineWait(object? yielded)
    {
        yieldedInFrame = Clock.FrameNumber;
        switch (yielded)
        {
            case Wait wait:
                kind = wait.Kind;
                target = wait.Condition;
                until = wait.Duration + (kind == WaitKind.RealSeconds ? Clock.ExactUnscaledTime : Clock.ExactTime);
                break;
            case Operation:
                kind = WaitKind.Operation;
                target = yielded;
                break;
            case Stage.Routine:
                kind = WaitKind.Routine;
                target = yielded;
                break;
        }
    }

    public WaitKind Kind => kind;

    public Routine? Routine => target as Routine;

    /// <summary>
    /// To ask in the pass that the kind belongs to. What is looked at once a frame is never over in the frame in which it began.
    /// </summary>
    public bool IsOver => kind is WaitKind.EndOfFrame or WaitKind.FixedStep || (yieldedInFrame != Clock.FrameNumber && IsFulfilled);

    private bool IsFulfilled => kind switch
    {
        WaitKind.Seconds => Clock.HasReached(until, Clock.ExactTime),
        WaitKind.RealSeconds => Clock.HasReached(until, Clock.ExactUnscaledTime),
        WaitKind.Until => ((Func<bool>)target!)(),
        WaitKind.While => !((Func<bool>)target!)(),
        WaitKind.Operation => ((Operation)target!).IsDone,
        _ => true,
    };
}
