using Vesk.utils.ids;

namespace zyv.core.deck;

/// <summary>Names a set of rules that a deck must keep to be played.</summary>
public sealed class DeckFormatID : TypedID
{
    public DeckFormatID(string id) : base(id) { }
    public DeckFormatID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new DeckFormatID(guid);
}
