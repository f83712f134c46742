using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.deck;

/// <summary>A deck as it is sent.</summary>
public class SerializableDeck
{
    /// <summary>Of a deck that the server hasn't named yet.</summary>
    public static readonly DeckID EMPTY_DECKID = new(Guid.Empty);

    [AllowNull]
    [JsonName("deckID")]
    public DeckID DeckID
    {
        get => field ?? EMPTY_DECKID;
        set;
    }

    [JsonName("deckName")] public string Name = "";

    /// <summary>The server's mark on a deck that can't be changed. Only the server knows what it means.</summary>
    [JsonName("deckLocked")] public string? DeckLocked;

    [JsonName("attributes")] public SerializableAttributes Attributes = new();

    /// <summary>By its name, the cards of each pile in order.</summary>
    [JsonName("piles")] public Dictionary<string, ArchetypeID[]> Piles = [];
}
