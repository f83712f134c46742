using Networking.selection.messages;
using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Vesk.actions.timers;

/// <summary>Gives several players the same time, each for a request of their own.</summary>
public sealed class SetSimultaneousTimerAction(SetSimultaneousTimer message, Match match) : Action(match)
{
    private readonly Dictionary<AccountID, SelectionMessage> requests = message.SelectionMessageMap ?? [];
    private readonly List<AccountID> canceled = [];
    private readonly Countdown countdown = new(match, message.Wait);

    public TimerID? TimerID { get; } = message.TimerID;

    public override IEnumerable<Action> execute()
    {
        foreach (var accountID in requests.Keys)
            yield return new DisplayTimer { AccountID = accountID, TimerID = TimerID, WaitTime = message.Wait }.Send(Match);
        countdown.Start(Expire);
        yield return new WaitForTimeAction(TimerID!, message.Wait, Match);
    }

    /// <summary>The timer goes on for the others, and stops with the last of them.</summary>
    public IEnumerable<Action> ClearTimerForAccount(AccountID? accountID)
    {
        lock (canceled)
        {
            if (accountID is not null)
                canceled.Add(accountID);
            if (!HasEverybodyAnswered() || !countdown.Cancel())
                yield break;
        }
        foreach (var hide in HideAll())
            yield return hide;
    }

    private void Expire()
    {
        List<AccountID> late;
        lock (canceled)
        {
            if (HasEverybodyAnswered())
                return;
            late = [.. requests.Keys.Except(canceled)];
        }
        if (!Match.EndTimer(TimerID))
            return;

        foreach (var accountID in late)
            Timeout.Happen(Match, accountID, requests[accountID]);
        Match.Run(MatchThread.TIMER_THREAD, HideAll().AsAction(Match));
    }

    private bool HasEverybodyAnswered() => requests.Keys.All(canceled.Contains);

    private IEnumerable<Action> HideAll() =>
        requests.Keys.Select(accountID => new HideTimer { TimerID = TimerID, AccountID = accountID }.Send(Match));
}
