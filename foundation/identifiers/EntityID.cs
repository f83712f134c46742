namespace Vesk.utils.ids;

/// <summary>Names an entity in the tree of a match.</summary>
public sealed class EntityID : TypedID
{
    public static readonly EntityID Empty = new(Guid.Empty);

    public EntityID() : base(FreshGuids.Next()) { }
    public EntityID(string id) : base(id) { }
    public EntityID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new EntityID(guid);
}
