/*
 * Turns a message into steps of the rules, along one of two paths chosen by its type. A plain
 * message is stamped and dispatched in one go, so it can skip the stepwise route through
 * executeAtOnce. A SelectionMessage gets a counter, goes to a computer player's routine or out to
 * the client, and ends in an action that waits for the answer under that counter.
 */
using Networking.selection.messages;
using Vesk.entities;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>
/// Sends a message to one player, or to all. A request ends in the wait for its answer; a computer player is asked right
/// here, and hears of nothing else.
/// </summary>
/// <param name="waitForResponse">Whether the rules stand still until a request is answered, or only await the answer.</param>
public sealed class MessageAction(NetworkMessageEvent message, Match m, PlayerEntity? player, bool waitForResponse) : Action(m)
{
    public override IEnumerable<Action> execute() => message is SelectionMessage request ? Ask(request) : TellAtTheFirstStep();

    /// <summary>
    /// False tells the caller that nothing was done and execute must run, because a request needs
    /// several steps.
    /// </summary>
    protected internal override bool executeAtOnce()
    {
        if (message is SelectionMessage)
            return false;
        Tell();
        return true;
    }

    /// <summary>
    /// Being an iterator, it sends nothing until the result is enumerated.
    /// </summary>
    private IEnumerable<Action> TellAtTheFirstStep()
    {
        Tell();
        yield break;
    }

    /// <summary>
    /// The stamp is set even if nothing is sent. A null player passes the check below, so a message
    /// to all goes out whenever there is an audience.
    /// </summary>
    private void Tell()
    {
        Stamp();
        if (Match.HasAudience && player is not { IsAI: true })
            Dispatch();
    }

    private IEnumerable<Action> Ask(SelectionMessage request)
    {
        Stamp();
        // Only zero is replaced: a request that already has a counter, say 7, keeps it, and the
        // wait below looks for 7.
        if (request.Counter == 0)
            request.Counter = Match.GetNextSelectionCounter();

        // The routine gets a copy when the runner works beside the rules, so that the two don't
        // change the same request.
        if (player is { IsAI: true })
        {
            yield return Match.GetPreAIDecisionAction(request);
            yield return player.GetPlayerPreAIDecisionAction(request);
            Match.Runner.Execute(player.SelectFrom(Match.Runner.RunsBesideTheRules ? Sanitize(request) : request, Match));
        }
        else
        {
            // A timer needs one known player and rules that stand still, so parallel requests and
            // requests to all get none.
            if (player is not null && Match.UseTimers && waitForResponse)
                StartTimer(player, request);
            yield return Match.PreProcessPlayerChoice(request);
            foreach (var action in Match.PreProcessPlayerChoiceWithPlayer(request, player))
                yield return action;
            Dispatch();
        }

        yield return waitForResponse
            ? new WaitForResponseAction(player, request.Counter, Match) { Request = request }
            : new ParallelResponseAction(player, request.Counter, Match) { Request = request };
    }

    private void Stamp()
    {
        if (message is GameMessage gameMessage)
            gameMessage.GameID = Match.GameID;
    }

    private void Dispatch() => Match.DispatchMessage(
        player?.AccountID,
        message is GameMessage gameMessage ? new SequenceMessage(null, gameMessage) : message,
        shouldStoreDisplayAction: true);

    private void StartTimer(PlayerEntity player, SelectionMessage request) => Match.Write(
        new SetTimer
        {
            TimerID = new TimerID(),
            AccountID = player.AccountID,
            SelectionMessage = request,
            Wait = Match.GetTimerForSelection(player, request),
        },
        null);

    /// <summary>A copy that shares nothing changeable with the message.</summary>
    public static T Sanitize<T>(T message) where T : NetworkMessageEvent => MessageCopy.Of(message);
}
