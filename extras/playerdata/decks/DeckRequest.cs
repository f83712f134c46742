using System.Collections;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.deck.messages;
using zyv.core.session;
using zyv.core.session.commands;

namespace zyv.core.deck.commands;

/// <summary>
/// Asks the server to change a deck, and waits for its answer. It has no time limit: give it one with <c>InterruptAfter</c>.
/// </summary>
/// <remarks>Answers may lack the deck's ID, and a new deck has none yet. So only an answer that names another deck is passed over.</remarks>
public abstract class DeckRequest<TDone, TRefused>(object message, DeckID deckID, int refusal) : FailableCommand
    where TDone : DeckMessage where TRefused : DeckMessage
{
    public bool Success => Status().Succeeded;

    protected override IEnumerator execute()
    {
        var request = new WriteToSessionAndAwaitResponse<TDone, TRefused>(DataProvider.Get<SessionProvider>(), message, MayAnswer, MayAnswer);
        foreach (var wait in request)
            yield return wait;

        // The session may have ended within the frame of the answer.
        if (request.SuccessResponse is { } answer)
            Take(answer);
        else
            Outcome = request.FailureResponse is null ? request.ErrorInfo : refusal;
    }

    protected virtual void Take(TDone answer)
    {
    }

    private bool MayAnswer(DeckMessage answer) => IsOpen(deckID) || IsOpen(answer.DeckID) || answer.DeckID == deckID;

    private static bool IsOpen(DeckID? id) => id is null || id == SerializableDeck.EMPTY_DECKID;
}
