namespace Stage.Events;

/// <summary>The rhythm of something held: once at once, again after a pause, then quickly. On unscaled time.</summary>
internal struct Repeater
{
    private const float FirstPause = 0.4f;
    private const float Pause = 0.1f;

    private double nextTime;

    /// <summary>To call with the first one.</summary>
    public void Begin() => nextTime = Clock.ExactUnscaledTime + FirstPause;

    /// <summary>To ask in every further frame in which it is held.</summary>
    public bool IsDue()
    {
        if (!Clock.HasReached(nextTime, Clock.ExactUnscaledTime))
            return false;
        nextTime = Clock.ExactUnscaledTime + Pause;
        return true;
    }
}
