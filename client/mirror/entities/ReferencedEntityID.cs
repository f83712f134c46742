using Vesk.utils.ids;

namespace ravirorade.match;

/// <summary>The id of the entity that a temporary one stands for. A type of its own, so that a composition can hold both.</summary>
public sealed class ReferencedEntityID : TypedID
{
    public ReferencedEntityID() : this(Guid.NewGuid()) { }
    public ReferencedEntityID(string id) : base(id) { }
    public ReferencedEntityID(Guid id) : base(id) { }
    public ReferencedEntityID(EntityID id) : this((Guid)id) { }

    public static TypedID CreateID(string guid) => new ReferencedEntityID(guid);

    public static explicit operator EntityID(ReferencedEntityID id) => new((Guid)id);
}
