namespace Vesk.utils.ids;

/// <summary>Names an ability of an entity: the action a player may select.</summary>
[Serializable]
public sealed class AbilityID : TypedID
{
    public AbilityID() : base(Guid.NewGuid()) { }
    public AbilityID(string id) : base(id) { }
    public AbilityID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new AbilityID(guid);
}
