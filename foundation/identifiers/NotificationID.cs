namespace Vesk.utils.ids;

/// <summary>Names a server notification, which the client acknowledges by it.</summary>
public sealed class NotificationID : TypedID
{
    public NotificationID(string id) : base(id) { }
    public NotificationID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new NotificationID(guid);
}
