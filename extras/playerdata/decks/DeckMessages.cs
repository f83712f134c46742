using Vesk.attributes;
using Vesk.json;
using Vesk.json.events;

namespace zyv.core.deck.messages;

/// <summary>Is about one deck.</summary>
public abstract class DeckMessage : NetworkMessageEvent
{
    [JsonName("deckID")] public DeckID? DeckID;
}

/// <summary>All decks of the player.</summary>
public class OnlineDecksFound : NetworkMessageEvent
{
    [JsonName("decks")] public SerializableDeck[] Decks = [];
}

/// <summary>The server has kept a deck, and tells where it may be played.</summary>
public class DeckSaved : DeckMessage
{
    [JsonName("deck")] public SerializableDeck? Deck;
    [JsonName("validationResults")] public DeckValidationResult[] Validation = [];
}

/// <summary>The server has not kept a deck.</summary>
public class DeckSaveFailed : DeckMessage;

/// <summary>Some attributes of a deck have changed, and the others have not.</summary>
public class DeckPropertiesSaved : DeckMessage
{
    [JsonName("attributes")] public SerializableAttributes Attributes = new();
}

/// <summary>Asks the server to forget a deck.</summary>
public class DeleteDeck : DeckMessage;

/// <summary>The server has forgotten a deck.</summary>
public class DeckDeleted : DeckMessage;

/// <summary>The server has forgotten several decks.</summary>
public class DecksDeleted : NetworkMessageEvent
{
    [JsonName("deckIDs")] public DeckID[] DeckIDs = [];
}

/// <summary>The server has not forgotten a deck.</summary>
public class DeleteDeckFailed : DeckMessage;
