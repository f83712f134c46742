using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Vesk.actions.timers;

/// <summary>Stops the timer of a player who answered in time, and forgives the times before.</summary>
public sealed class ClearTimerAction(TimerID? timerID, AccountID? accountID, SetTimerAction? setTimer, Match match) : Action(match)
{
    public override IEnumerable<Action> execute()
    {
        if (setTimer is not null && setTimer.TimerID == timerID)
        {
            setTimer.Cancel();
            if (Match.GetPlayerEntity(accountID) is { } player)
                player.ConsecutiveAITimeouts = 0;
        }
        yield return new HideTimer { TimerID = timerID, AccountID = accountID }.Send(Match);
    }
}

/// <summary>Stops one player's part of a common timer.</summary>
public sealed class ClearSimultaneousTimerAction(
    ClearSimultaneousTimer? clearTimer, SetSimultaneousTimerAction? setTimer, Match match) : Action(match)
{
    public override IEnumerable<Action> execute() => setTimer is not null && setTimer.TimerID == clearTimer?.TimerID
        ? setTimer.ClearTimerForAccount(clearTimer?.AccountID)
        : [];
}
