namespace Vesk.utils.ids;

/// <summary>Names the response that a server-triggered client event installs.</summary>
public sealed class ClientEventResponseID : TypedID
{
    public ClientEventResponseID(string id) : base(id) { }
    public ClientEventResponseID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new ClientEventResponseID(guid);
}
