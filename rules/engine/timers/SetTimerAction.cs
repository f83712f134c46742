using Networking.selection.messages;
using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Vesk.actions.timers;

/// <summary>
/// Gives one player a time to answer one request. When it runs out, the player's own routine answers, and who lets that
/// happen too often is out of the game.
/// </summary>
public sealed class SetTimerAction(TimerID timerID, SelectionMessage message, int wait, AccountID accountID, Match match) : Action(match)
{
    private readonly Countdown countdown = new(match, timerID, wait);

    public AccountID AccountID => accountID;
    public TimerID TimerID => timerID;

    public override IEnumerable<Action> execute()
    {
        yield return new DisplayTimer { TimerID = timerID, WaitTime = wait, AccountID = accountID }.Send(Match);
        countdown.Start(() => Timeout.Happen(Match, accountID, message));
        yield return new WaitForTimeAction(timerID, wait, Match);
    }

    internal void Cancel() => countdown.Cancel();
}
