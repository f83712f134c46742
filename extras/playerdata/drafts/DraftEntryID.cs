using Vesk.utils.ids;

namespace zyv.core.draft;

/// <summary>Names a draft in which the player takes part.</summary>
public sealed class DraftEntryID : TypedID
{
    public DraftEntryID(string id) : base(id) { }
    public DraftEntryID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new DraftEntryID(guid);
}
