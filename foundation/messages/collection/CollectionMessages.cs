using Vesk.json;
using Vesk.json.events;
using zyv.core.collection;

/// <summary>The player owns more cards than before.</summary>
public class ItemsAddedToCollection : NetworkMessageEvent
{
    [JsonName("items")] public Item[]? Items;
}

/// <summary>The player owns fewer cards than before.</summary>
public class ItemsRemovedFromCollection : NetworkMessageEvent
{
    [JsonName("items")] public Item[]? Items;
}

/// <summary>The server can't deliver the player's decks.</summary>
public class DeckRetrievalFailed : NetworkMessageEvent;

/// <summary>The client knows all kinds of cards as they are now; nothing needs to be sent.</summary>
public class AllArchetypesChecksumMatch : NetworkMessageEvent;
