namespace Stage;

/// <summary>
/// What a routine yields to wait for something. A wait counts from the moment it is yielded, each time anew, so one can be
/// kept and used again. Other things to yield:
/// <list type="bullet">
/// <item>null, or any value not listed here: goes on in the next frame;</item>
/// <item>an enumerator: runs to its end first, its first step at once; what yielded it goes on in the same frame;</item>
/// <item>a <see cref="Routine"/>: goes on when that one has ended;</item>
/// <item>an <see cref="Operation"/>: goes on when it is done, in the next frame at the earliest.</item>
/// </list>
/// </summary>
public sealed class Wait
{
    private Wait(WaitKind kind, float duration = 0, Func<bool>? condition = null)
    {
        Kind = kind;
        Duration = duration;
        Condition = condition;
    }

    /// <summary>After everything is drawn.</summary>
    public static Wait EndOfFrame { get; } = new(WaitKind.EndOfFrame);

    /// <summary>After the next <see cref="IEveryFixedStep"/>.</summary>
    public static Wait FixedStep { get; } = new(WaitKind.FixedStep);

    internal WaitKind Kind { get; }

    internal float Duration { get; }

    internal Func<bool>? Condition { get; }

    /// <summary>Seconds of game time: more on the wall clock when <see cref="Clock.Scale"/> is small.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    /// <summary>Seconds on the wall clock, whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Until the condition holds. It is asked once a frame, from the next frame on.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, condition: condition);

    /// <summary>While the condition holds. It is asked once a frame, from the next frame on.</summary>
    public static Wait While(Func<bool> condition) => new(WaitKind.While, condition: condition);
}

internal enum WaitKind
{
    NextFrame,
    Seconds,
    RealSeconds,
    Until,
    While,
    Operation,
    Routine,
    FixedStep,
    EndOfFrame,
}
