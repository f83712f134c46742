using Vesk.json;

namespace Networking.clientevents;

/// <summary>Something that happens at the client and that a match can wait for, such as a screen that opens.</summary>
[TypeHinting("name")]
public abstract class ClientEvent
{
    public override string ToString() => nameof(ClientEvent);
}
