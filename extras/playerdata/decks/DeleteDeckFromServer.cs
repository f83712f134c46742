using zyv.core.deck.messages;

namespace zyv.core.deck.commands;

/// <summary>Has the server forget a deck.</summary>
public sealed class DeleteDeckFromServer(DeckID deckID) : DeckRequest<DeckDeleted, DeleteDeckFailed>(
    new DeleteDeck { DeckID = deckID ?? throw new ArgumentNullException(nameof(deckID)) }, deckID, DeckErrorCodes.DECK_DELETE_FAILED);
