using Networking.selection.messages;
using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Vesk.actions.timers;

/// <summary>Gives several players the same time, each for a request of their own.</summary>
public sealed class SetSimultaneousTimerAction(SetSimultaneousTimer message, Match match) : Action(match)
{
    private readonly Dictionary<AccountID, SelectionMessage> requests = message.SelectionMessageMap ?? [];
    private readonly List<AccountID> canceled = [];
    private readonly Countdown countdown = new(match, message.TimerID, message.Wait);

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
        if (accountID is not null)
            canceled.Add(accountID);
        if (!requests.Keys.All(canceled.Contains) || !countdown.Cancel())
            yield break;

        foreach (var hide in HideAll())
            yield return hide;
    }

    private void Expire()
    {
        // First, since the answers bring the rules on, and with them perhaps the next countdown.
        Match.Run(MatchThread.TIMER_THREAD, HideAll().AsAction(Match));
        foreach (var accountID in requests.Keys.Except(canceled).ToList())
            Timeout.Happen(Match, accountID, requests[accountID]);
    }

    private IEnumerable<Action> HideAll() =>
        requests.Keys.Select(accountID => new HideTimer { TimerID = TimerID, AccountID = accountID }.Send(Match));
}
