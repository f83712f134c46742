using System.Collections;
using Vesk.utils.ids;

namespace marro.match.timers;

/// <summary>Decides which timer of a scene shows whose countdown.</summary>
public interface ITimerInterface
{
    /// <summary>Offers a further timer. False if it isn't wanted.</summary>
    bool RegisterTimer(AnimateTimer timer);

    /// <param name="timerID">Names it for <see cref="HideTimer"/>.</param>
    /// <param name="accountID">The player who must choose.</param>
    /// <param name="waitTime">In seconds.</param>
    /// <param name="startTime">In milliseconds since 1970.</param>
    IEnumerator DisplayTimer(TimerID timerID, AccountID accountID, int waitTime, long startTime);

    void HideTimer(TimerID timerID, AccountID accountId);
}
