using Networking.clientevents;
using Networking.eventtriggers.clientactions;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.eventtriggers;

/// <summary>What the client does on its own when an event happens.</summary>
public class ClientEventResponse
{
    [JsonName("event")] public ClientEvent? Event;
    [JsonName("action")] public ClientAction[]? Action;
    [JsonName("handle")] public ClientEventResponseID? Handle;

    public override string ToString() => nameof(ClientEventResponse);
}
