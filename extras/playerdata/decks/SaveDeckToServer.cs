using ArchetypeCommands;
using zyv.core.deck.messages;

namespace zyv.core.deck.commands;

/// <summary>Has the server keep a deck. It also keeps one that may be played nowhere: see <see cref="Validation"/>.</summary>
public sealed class SaveDeckToServer(SerializableDeck deck)
    : DeckRequest<DeckSaved, DeckSaveFailed>(new SaveDeck { Deck = deck }, IdOf(deck), DeckErrorCodes.DECK_SAVE_FAILED)
{
    /// <summary>As the server has kept it; none after a failure.</summary>
    public SerializableDeck? SavedDeck { get; private set; }

    /// <summary>For each format, whether the deck may be played in it; none after a failure.</summary>
    public IReadOnlyList<DeckValidationResult>? Validation { get; private set; }

    protected override void Take(DeckSaved answer) => (SavedDeck, Validation) = (answer.Deck, answer.Validation);

    private static DeckID IdOf(SerializableDeck deck)
    {
        ArgumentNullException.ThrowIfNull(deck);
        return deck.DeckID;
    }
}
