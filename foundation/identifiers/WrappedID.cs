namespace Vesk.utils.ids;

/// <summary>Names something that has no kind of its own.</summary>
public sealed class WrappedID : TypedID
{
    public WrappedID(string id) : base(id) { }
    public WrappedID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new WrappedID(guid);
}
