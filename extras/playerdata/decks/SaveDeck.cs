using Vesk.json;
using Vesk.json.events;
using zyv.core.deck;

namespace ArchetypeCommands;

/// <summary>Asks the server to keep a deck.</summary>
public class SaveDeck : NetworkMessageEvent
{
    [JsonName("deck")] public SerializableDeck? Deck;
}
