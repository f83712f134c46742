namespace Vesk.json.events;

/// <summary>
/// An event that travels between client, server and rules. Its class name is its name on the wire, so that name must
/// be unique in the whole program, namespaces notwithstanding.
/// </summary>
[ZyvJsonMessage]
public abstract class NetworkMessageEvent : ZYVEvent
{
    public string MessageName => TypeHelper.MessageName(this)!;

    public override string ToString() => GetType().Name;
}
