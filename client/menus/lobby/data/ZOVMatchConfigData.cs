using ravirorade.utils;
using zyv.core.data;

namespace ravirorade.data;

/// <summary>What is set for a match of any game: the time for a turn, and how well the computer plays.</summary>
public sealed class ZOVMatchConfigData : VersionedDataComponent
{
    private TimeSpan turnTimer;
    private int aiLevel;

    public TimeSpan TurnTimer
    {
        get => turnTimer;
        set
        {
            turnTimer = value;
            markDirty();
        }
    }

    public int AILevel
    {
        get => aiLevel;
        set
        {
            aiLevel = value;
            markDirty();
        }
    }

    public string? TimerDisplayString => ZOVTimerUtils.GetTimerDisplayString(turnTimer);

    public override string ToString() => $"{nameof(ZOVMatchConfigData)}:\n  Timers: {turnTimer:c}\n  AI Level: {aiLevel}";
}
