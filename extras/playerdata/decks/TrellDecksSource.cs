/*
 * Mirrors the player's decks in a dictionary that server messages keep up to date. The constructor
 * adds the listeners; Request then asks for the list, and OnlineDecksFound fills the dictionary
 * and sets Initialized. Until that happens, news of saved, changed or deleted decks is ignored.
 * Refusals go to the error handler and leave the decks as they are. A disconnect clears
 * everything, so that the decks can be requested anew.
 */
using Vesk.utils;
using zyv.core.data;
using zyv.core.deck.messages;
using zyv.core.errorInfo;
using zyv.core.session;

namespace zyv.core.deck;

/// <summary>Has the player's decks from the game server, as long as the session lasts. They follow every change that the server tells of.</summary>
/// <remarks>It hears only while somebody holds it.</remarks>
public sealed class TrellDecksSource : VersionedModel, IDeckSource
{
    private readonly SessionProvider sessionProvider;
    private readonly IDeckFactory deckFactory;
    private readonly IHandleErrorInfo errorHandler;
    private readonly Dictionary<DeckID, DeckComponent> decks = [];
    private bool loading;

    /// <param name="sessionProvider">The hub through which the server speaks.</param>
    /// <param name="deckFactory">Makes the decks.</param>
    /// <param name="errorHandler">Hears what the server refuses, as one of the <see cref="DeckErrorCodes"/>.</param>
    public TrellDecksSource(SessionProvider sessionProvider, IDeckFactory deckFactory, IHandleErrorInfo? errorHandler = null)
    {
        this.sessionProvider = sessionProvider;
        this.deckFactory = deckFactory;
        this.errorHandler = errorHandler ?? new ErrorLogger();
        // A live view: decks that are added or removed later show through it without a new
        // wrapper.
        All = new(decks);
        sessionProvider.AddListener<SessionProvider.Disconnected>(onDisconnected);
        sessionProvider.AddListener<OnlineDecksFound>(onOnlineDecksFound);
        sessionProvider.AddListener<DeckSaved>(onDeckSaved);
        sessionProvider.AddListener<DeckPropertiesSaved>(onDeckPropertiesSaved);
        sessionProvider.AddListener<DeckDeleted>(onDeckDeleted);
        sessionProvider.AddListener<DecksDeleted>(onDecksDeleted);
        sessionProvider.AddListener<DeckSaveFailed>(onDeckSaveFailed);
        sessionProvider.AddListener<DeleteDeckFailed>(onDeleteDeckFailed);
        sessionProvider.AddListener<DeckRetrievalFailed>(onDeckRetrievalFailed);
    }

    public ReadOnlyDictionary<DeckID, DeckComponent> All { get; }

    public bool Initialized { get; private set; }

    public void Request()
    {
        // Sends nothing while the list is here or on its way. A disconnect lifts both conditions,
        // a failed retrieval only the second.
        if (Initialized || loading)
            return;
        sessionProvider.WriteSimpleMessage("GetDeckList");
        loading = true;
    }

    public DeckComponent Create(SerializableDeck deck) => deckFactory.Create(deck);

    private void onDisconnected()
    {
        decks.Clear();
        loading = false;
        Initialized = false;
        markDirty();
    }

    private void onOnlineDecksFound(OnlineDecksFound message)
    {
        // A further list in the same session is ignored, which keeps the existing DeckComponent
        // objects in place for whoever holds them.
        if (Initialized)
            return;
        loading = false;
        decks.Clear();
        // The indexer lets the last of two decks with the same ID win, where Add would throw.
        foreach (var deck in message.Decks)
            decks[deck.DeckID] = Create(deck);
        Initialized = true;
        markDirty();
    }

    private void onDeckSaved(DeckSaved message)
    {
        if (!Initialized || message.Deck is not { } deck)
            return;
        // An answer may leave it to the deck to say which one it is.
        var id = message.DeckID is { } named && named != SerializableDeck.EMPTY_DECKID ? named : deck.DeckID;
        // A known deck is updated in place, so holders of the object see the change. Only an
        // unknown one is created, and Add can't meet a duplicate here.
        if (decks.TryGetValue(id, out var known))
            known.UpdateWith(deck);
        else
            decks.Add(id, Create(deck));
        markDirty();
    }

    private void onDeckPropertiesSaved(DeckPropertiesSaved message)
    {
        if (!Initialized)
            return;
        // Attributes for a deck that isn't in the dictionary are dropped: this message carries no
        // full deck to create one from.
        if (message.DeckID is { } id && decks.TryGetValue(id, out var known))
            known.UpdateAttributes(message.Attributes);
        markDirty();
    }

    private void onDeckDeleted(DeckDeleted message) => Remove(message.DeckID);

    private void onDecksDeleted(DecksDeleted message) => Remove(message.DeckIDs);

    private void Remove(params IEnumerable<DeckID?> ids)
    {
        if (!Initialized)
            return;
        // A dictionary throws on a null key, so a missing ID is looked up as EMPTY_DECKID.
        // Removing an ID that isn't there does nothing.
        foreach (var id in ids)
            decks.Remove(id ?? SerializableDeck.EMPTY_DECKID);
        markDirty();
    }

    private void onDeckSaveFailed() => errorHandler.Handle(DeckErrorCodes.DECK_SAVE_FAILED);

    private void onDeleteDeckFailed() => errorHandler.Handle(DeckErrorCodes.DECK_DELETE_FAILED);

    private void onDeckRetrievalFailed()
    {
        // Without this reset, Request would take the failed request for a pending one and never
        // ask again.
        loading = false;
        errorHandler.Handle(DeckErrorCodes.DECK_RETRIEVAL_FAILED);
    }
}
