namespace Vesk.utils.ids;

/// <summary>Names an archetype: the kind of a card or of another entity.</summary>
[Serializable]
public sealed class ArchetypeID : TypedID
{
    public static readonly ArchetypeID Empty = new(Guid.Empty);

    public ArchetypeID() : base(Guid.NewGuid()) { }
    public ArchetypeID(string id) : base(id) { }
    public ArchetypeID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new ArchetypeID(guid);
}
