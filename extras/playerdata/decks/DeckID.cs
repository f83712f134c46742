/*
 * Gives deck identifiers a type of their own, built from text or a Guid.
 */
using Vesk.utils.ids;

namespace zyv.core.deck;

/// <summary>Names a player's deck.</summary>
public sealed class DeckID : TypedID
{
    public DeckID(string id) : base(id) { }
    public DeckID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new DeckID(guid);
}
