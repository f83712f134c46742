using Vesk.utils.ids;

namespace zyv.core.session;

/// <summary>Names a session with the server.</summary>
public sealed class SessionID : TypedID
{
    public SessionID(string id) : base(id) { }
    public SessionID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new SessionID(guid);
}
