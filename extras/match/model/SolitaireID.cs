using Vesk.utils.ids;

namespace zyv.core.match;

/// <summary>Names a game that one person plays alone.</summary>
public sealed class SolitaireID : TypedID
{
    public SolitaireID(string id) : base(id) { }
    public SolitaireID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new SolitaireID(guid);
}
