using Vesk.json;
using Vesk.utils.ids;

namespace Networking.eventtriggers.clientactions;

/// <summary>From now on the client answers an event on its own.</summary>
public class InstallEventResponse : ClientAction
{
    [JsonName("eventResponse")] public readonly ClientEventResponse? EventResponse;

    public InstallEventResponse() { }
    public InstallEventResponse(ClientEventResponse? eventResponse) => EventResponse = eventResponse;
}

/// <summary>Takes back what <see cref="InstallEventResponse"/> installed under this handle.</summary>
public class UninstallEventResponse : ClientAction
{
    [JsonName("handle")] public readonly ClientEventResponseID? Handle;

    public UninstallEventResponse() { }
    public UninstallEventResponse(ClientEventResponseID? handle) => Handle = handle;
}
