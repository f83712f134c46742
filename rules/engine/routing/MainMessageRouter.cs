using Vesk.attributes;
using Vesk.entities;
using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Vesk.messageRouters;

/// <summary>Brings each answer to the request that waits for it, and lets the rules go on.</summary>
public sealed class MainMessageRouter(Match match) : MessageRouter(match)
{
    private readonly MatchThread mainThread = match.GetThread(MatchThread.MAIN_THREAD);

    public bool HasPendingResponse(int selectionCounter) => mainThread.HasPendingResponse(selectionCounter);
    public PlayerEntity? GetPlayerEntityForCounter(int selectionCounter) => mainThread.GetPlayerEntityForCounter(selectionCounter);
    public object? GetLastResponse() => mainThread.GetLastResponse();
    public object? GetSelectionResponse(int selectionCounter) => mainThread.GetResponse(selectionCounter);

    protected override bool handle(object response, string messageName, AccountID? accountID)
    {
        // Taking an answer and running the rules is one thing: a run in between would step past the next wait.
        lock (mainThread.Gate)
        {
            if (Accept(response) is not var (counter, answer))
                return false;

            AdvanceCounter(counter);
            StopTimer(accountID);
            if (accountID is not null)
                match.ActiveSimultaneousAccounts.Remove(accountID);
            match.AnswerAccepted(answer, accountID);
            mainThread.Run();
            return true;
        }
    }

    /// <summary>The answer that the rules will read, with its counter; none if it was refused.</summary>
    private (int Counter, object Answer)? Accept(object response)
    {
        if (mainThread.IsStepping)
            return Refuse("The rules are still running. The dispatcher must only enqueue");
        if (IncomingMessage.CounterOf(response) is not { } counter)
            return Refuse("The message carries no counter, so it answers nothing");
        if (mainThread.FindPending(counter) is not { } awaited)
            return Refuse("Trying to process message but could not find a matching response");
        if ((AnswerCheck.Allows(awaited.Request, response) ? response : ReplaceAnswerOfComputer(awaited)) is not { } answer)
            return Refuse("The answer isn't among those that the request allows");

        return mainThread.ConsumeCounter(counter, answer) ? (counter, answer) : null;

        (int, object)? Refuse(string reason)
        {
            IncomingMessage.Refuse(response, reason);
            return null;
        }
    }

    /// <summary>Nobody would ask a computer player again, so a bad answer would stop the game for good.</summary>
    private object? ReplaceAnswerOfComputer(MatchThread.ResponseInfo awaited)
    {
        if (awaited.PlayerEntity is not { IsAI: true } player || awaited.Request is not { } request)
            return null;

        Logging.Debug.LogError($"{player} gave an answer that {request} doesn't allow. A random one takes its place.");
        return new RandomAnswer(player, match.AIRandom, match.AIRandom).To(request);
    }

    /// <summary>Never backwards: a late answer to an old request must not fit a new one.</summary>
    private void AdvanceCounter(int counter)
    {
        var next = counter + match.SelectionRandom.Next(2, 15);
        match.Playmat.SetAttribute(JYAttributes.SelectionCounter, Math.Max(next, match.StoredSelectionCounter));
    }

    private void StopTimer(AccountID? accountID)
    {
        if (match.TimerID is not { } timer)
            return;

        if (match.TimerType == TimerMessageRouter.SET_TIMER_MSG_NAME
            && subrouters.TryGetValue(TimerMessageRouter.CLEAR_TIMER_MSG_NAME, out var single))
        {
            match.EndTimer(timer);
            single.Handle(
                new ClearTimer { GameID = match.GameID, TimerID = timer }, TimerMessageRouter.CLEAR_TIMER_MSG_NAME, accountID);
        }
        else if (match.TimerType == TimerMessageRouter.SET_SIMULTANEOUS_TIMER_MSG_NAME
            && subrouters.TryGetValue(TimerMessageRouter.CLEAR_SIMULTANEOUS_TIMER_MSG_NAME, out var simultaneous))
        {
            simultaneous.Handle(
                new ClearSimultaneousTimer { GameID = match.GameID, TimerID = timer, AccountID = accountID },
                TimerMessageRouter.CLEAR_SIMULTANEOUS_TIMER_MSG_NAME,
                accountID);
        }
    }
}
