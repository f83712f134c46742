/*
 * Maps timer messages to actions and runs each action on the match's timer thread, in a fresh
 * Context built on the playmat. Setting a timer also records its ID and kind on the match, where
 * MainMessageRouter reads them to decide which clear message to send once an answer is accepted.
 * The action last created for each kind is kept here, because the matching clear action is built
 * from it.
 */
using Vesk.actions.timers;
using Vesk.context;
using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Vesk.messageRouters;

/// <summary>Turns the messages by which the rules set and clear timers into actions, beside the rules themselves.</summary>
public sealed class TimerMessageRouter(Match match) : MessageRouter(match)
{
    public const string CLEAR_TIMER_MSG_NAME = "ClearTimer";
    public const string SET_TIMER_MSG_NAME = "SetTimer";
    public const string SET_SIMULTANEOUS_TIMER_MSG_NAME = "SetSimultaneousTimer";
    public const string CLEAR_SIMULTANEOUS_TIMER_MSG_NAME = "ClearSimultaneousTimer";

    private readonly MatchThread timerThread = match.GetThread(MatchThread.TIMER_THREAD);
    /// <summary>
    /// Null until the first SetTimer arrives; a clear before that passes on a null action and
    /// account.
    /// </summary>
    private SetTimerAction? currentTimer;
    private SetSimultaneousTimerAction? currentSimTimer;

    /// <summary>Players never send these: with them they could stop the others' clocks.</summary>
    internal static bool IsTimerMessage(string messageName) => messageName
        is CLEAR_TIMER_MSG_NAME or SET_TIMER_MSG_NAME or SET_SIMULTANEOUS_TIMER_MSG_NAME or CLEAR_SIMULTANEOUS_TIMER_MSG_NAME;

    protected override bool handle(object response, string messageName, AccountID? accountID)
    {
        // An unknown name yields no action, so nothing runs and the caller learns that the message
        // wasn't taken.
        if (ActionFor(response, messageName) is not { } action)
            return false;

        timerThread.Run(action.InheritContext(new Context(match.Playmat)));
        return true;
    }

    private Action? ActionFor(object response, string messageName)
    {
        switch (messageName)
        {
            case SET_TIMER_MSG_NAME:
                // The cast throws if the object isn't a SetTimer, whereas the clear cases use "as"
                // and go on with null.
                var single = (SetTimer)response;
                Arm(single.TimerID, messageName);
                return currentTimer =
                    new SetTimerAction(single.TimerID!, single.SelectionMessage!, single.Wait, single.AccountID!, match);
            case SET_SIMULTANEOUS_TIMER_MSG_NAME:
                var simultaneous = (SetSimultaneousTimer)response;
                Arm(simultaneous.TimerID, messageName);
                return currentSimTimer = new SetSimultaneousTimerAction(simultaneous, match);
            case CLEAR_TIMER_MSG_NAME:
                return new ClearTimerAction((response as ClearTimer)?.TimerID, currentTimer?.AccountID, currentTimer, match);
            case CLEAR_SIMULTANEOUS_TIMER_MSG_NAME:
                return new ClearSimultaneousTimerAction(response as ClearSimultaneousTimer, currentSimTimer, match);
            default:
                return null;
        }
    }

    /// <summary>
    /// Both kinds share this one slot on the match, so arming either replaces the ID and kind of
    /// the timer set before.
    /// </summary>
    private void Arm(TimerID? timerID, string kind)
    {
        match.TimerID = timerID;
        match.TimerType = kind;
    }
}
