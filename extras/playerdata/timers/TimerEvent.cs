namespace zyv.core.timers;

/// <summary>A moment at which something happens.</summary>
/// <param name="Name">What happens.</param>
/// <param name="RemainingTime">What the timer shows then, in milliseconds.</param>
public sealed record TimerEvent(string Name, long RemainingTime);
