namespace Vesk.utils.ids;

/// <summary>Names a popup shown on request.</summary>
public sealed class PopupID : TypedID
{
    public PopupID() : base(Guid.NewGuid()) { }
    public PopupID(string id) : base(id) { }
    public PopupID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new PopupID(guid);
}
