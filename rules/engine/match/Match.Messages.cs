using Networking.selection.messages;
using Vesk.attributes;
using Vesk.entities;
using Vesk.json.events;
using Vesk.messageRouters;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace Vesk;

// What enters the match and what leaves it.
public partial class Match
{
    private Action<AccountID?, ZYVEvent>? messageDispatcher;
    private Func<string, AccountID, Task>? PlayerNotifier;

    /// <summary>Takes a player who idles too long off the table, if the host can.</summary>
    public Action<AccountID>? RemoveIdlePlayer { get; private set; }

    /// <summary>None until <see cref="Start"/> or the first <see cref="Run"/>.</summary>
    public MainMessageRouter? MessageRouter { get; protected set; }

    /// <summary>The last request that was sent, and to whom.</summary>
    public SelectionMessage? LastSelectionMessage { get; private set; }
    public Dictionary<AccountID, SelectionMessage> LastSelectionMessageV2 { get; } = [];

    /// <summary>The turn timer that runs, and which of the two kinds was set last.</summary>
    public TimerID? TimerID { get; internal set; }
    public string TimerType { get; internal set; } = "";

    /// <summary>Ends this timer if it is the one that runs. The caller holds <see cref="RulesLock"/>.</summary>
    internal bool EndTimer(TimerID? timerID)
    {
        if (timerID is null || TimerID != timerID)
            return false;
        TimerID = null;
        return true;
    }

    /// <summary>Set by the host while a player comes back. Nothing is sent or saved meanwhile.</summary>
    public bool reconnectingPlayer { get; set; }

    /// <summary>
    /// Held while a message leaves and the turn is saved. Whoever holds it must not ask for an executor.
    /// </summary>
    public Lock WriteLock { get; } = new();

    /// <summary>Whether a message would reach anybody. Without a host or a save to keep it, none needs to be built.</summary>
    public bool HasAudience => messageDispatcher is not null || SaveData is not null;

    /// <summary>
    /// Receives every message with its addressee, none meaning everybody. It is called in the midst of the rules: it must
    /// only enqueue, since an answer given from inside it comes before anybody waits for it.
    /// </summary>
    public void SetMessageDispatcher(Action<AccountID?, ZYVEvent> dispatcher) => messageDispatcher = dispatcher;
    public void SetRemoveIdlePlayer(Action<AccountID> remover) => RemoveIdlePlayer = remover;
    public void SetNotifier(Func<string, AccountID, Task> notifier) => PlayerNotifier = notifier;

    /// <summary>
    /// The entry of every message. When it brings the rules on, it returns as soon as they wait again. What can't be used
    /// is refused and logged, and changes nothing.
    /// </summary>
    /// <param name="accountID">Who sent it; none for the local player, a computer player or the match itself.</param>
    public virtual void Write(object message, AccountID? accountID)
    {
        try
        {
            var name = IncomingMessage.NameOf(message);

            // An early answer waits here until the rules stand, or it would be checked before anybody is asked.
            lock (RulesLock)
            {
                if (WhyRefused(message, name, accountID) is { } reason)
                    IncomingMessage.Refuse(message, reason);
                else
                    MessageRouter!.Handle(message, name!, accountID);
            }
        }
        catch (Exception exception)
        {
            Logging.Debug.LogException(exception);
        }
    }

    private string? WhyRefused(object message, string? name, AccountID? accountID)
    {
        if (name is null)
            return "The message has no name";
        if (MessageRouter is null)
            return "The match hasn't started";
        if (accountID is null)
            return null;
        if (GetPlayerEntity(accountID) is not { } sender)
            return $"{accountID} has no seat in this match";
        if (sender.IsAI)
            return $"The computer holds the seat of {accountID}";
        if (TimerMessageRouter.IsTimerMessage(name))
            return $"Player {accountID} may not touch the timers";
        return IncomingMessage.CounterOf(message) is { } counter
            && MessageRouter.GetPlayerEntityForCounter(counter) is { } asked
            && asked.AccountID != accountID
                ? $"Player {accountID} answers in place of {asked.AccountID}"
                : null;
    }

    /// <summary>Called for each answer that was taken, before the rules go on with it.</summary>
    protected internal virtual void AnswerAccepted(object answer, AccountID? accountID) { }

    /// <summary>The number of the next request. Those asked at the same time each get their own.</summary>
    public int GetNextSelectionCounter() => GetThread(MatchThread.MAIN_THREAD).FreeCounter(StoredSelectionCounter);

    internal int StoredSelectionCounter => Playmat.GetAttributeValue(JYAttributes.SelectionCounter, 1) is >= 0 and var stored ? stored : 1;

    public bool HasPendingResponse(int selectionCounter) => MessageRouter?.HasPendingResponse(selectionCounter) ?? false;
    public object? GetLastResponse() => MessageRouter?.GetLastResponse();
    public object? GetSelectionResponse(int selectionCounter) => MessageRouter?.GetSelectionResponse(selectionCounter);

    /// <summary>Whether the rules will never wait for this answer again: it was given, they were dropped, or the table is gone.</summary>
    internal bool IsRequestOver(SelectionMessage request) => MatchDisposed
        || (!HasPendingResponse(request.Counter) && (request.Counter < StoredSelectionCounter || GetThread(MatchThread.MAIN_THREAD).IsEmpty));

    /// <summary>Seconds that a person gets to answer when timers are on.</summary>
    public virtual int GetTimerForSelection(PlayerEntity player, SelectionMessage message) => 60;

    /// <summary>Sends one message out of the match, to one player or (none) to all, and saves the turn with a request.</summary>
    public void DispatchMessage(AccountID? accountID, ZYVEvent message, bool shouldStoreDisplayAction)
    {
        var request = (message as SequenceMessage)?.Msg as SelectionMessage;
        if (reconnectingPlayer || (request is null && !HasAudience))
            return;

        Exception? failure = null;
        lock (WriteLock)
        {
            if (shouldStoreDisplayAction)
                StoreForReplay(accountID, message);
            try
            {
                messageDispatcher?.Invoke(accountID, message);
            }
            catch (Exception exception)
            {
                failure = exception;
            }

            if (request is not null)
            {
                SetPlayerSelectionMessage(accountID, request);
                if (failure is null && accountID is not null)
                    SaveRequest(accountID);
            }
        }

        if (failure is null)
            return;
        // An answer to a request that never left would be awaited for ever.
        if (request is not null)
            ReportFailure(failure);
        else
            Logging.Debug.LogException(failure);
    }

    public void SetPlayerSelectionMessage(AccountID? accountID, SelectionMessage selectionMsg)
    {
        LastSelectionMessage = selectionMsg;
        LastSelectionMessageV2.Clear();
        if (accountID is not null)
            LastSelectionMessageV2.Add(accountID, selectionMsg);
    }

    /// <summary>From whom a choice is awaited.</summary>
    public IEnumerable<AccountID> SelectionPlayers() => LastSelectionMessageV2.Keys;

    /// <summary>Notifies a player who may be away, without waiting for it.</summary>
    public void SendNotificationToPlayer(AccountID playerToNotify, string message)
    {
        if (PlayerNotifier is { } notify)
            Utils.commands.CommandUtil.Execute(Task.Run(() => notify(message, playerToNotify)));
    }
}
