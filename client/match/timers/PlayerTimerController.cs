using System.Collections;
using Stage;
using Vesk.utils.ids;

namespace marro.match.timers;

/// <summary>Where the timer commands find the scene's display. It needs an <see cref="ITimerInterface"/> beside it.</summary>
public sealed class PlayerTimerController : Component
{
    private ITimerInterface timerInterface =>
        field ??= Get<ITimerInterface>() ?? throw new InvalidOperationException($"{Name} needs an {nameof(ITimerInterface)} beside its {nameof(PlayerTimerController)}.");

    /// <inheritdoc cref="ITimerInterface.DisplayTimer"/>
    public IEnumerator DisplayTimer(TimerID timerID, AccountID accountID, int waitTime, long startTime) =>
        timerInterface.DisplayTimer(timerID, accountID, waitTime, startTime);

    public void HideTimer(TimerID timerID, AccountID accountID) => timerInterface.HideTimer(timerID, accountID);
}
