namespace Vesk.utils.ids;

/// <summary>Names one arrow, so that it can be taken away again.</summary>
public sealed class ArrowID : TypedID
{
    public ArrowID(string id) : base(id) { }
    public ArrowID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new ArrowID(guid);
}
