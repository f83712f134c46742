using Vesk.utils.ids;

namespace zyv.core.commerce;

/// <summary>Names a single card that somebody owns, not the kind of card.</summary>
public sealed class ItemID : TypedID
{
    public ItemID(string id) : base(id) { }
    public ItemID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new ItemID(guid);
}
