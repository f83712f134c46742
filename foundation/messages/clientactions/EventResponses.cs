using Vesk.json;
using Vesk.utils.ids;

namespace Networking.eventtriggers.clientactions;

/// <summary>From now on the client answers an event on its own.</summary>
public class InstallEventResponse(ClientEventResponse? eventResponse) : ClientAction
{
    [JsonName("eventResponse")] public readonly ClientEventResponse? EventResponse = eventResponse;
}

/// <summary>Takes back what <see cref="InstallEventResponse"/> installed under this handle.</summary>
public class UninstallEventResponse(ClientEventResponseID? handle) : ClientAction
{
    [JsonName("handle")] public readonly ClientEventResponseID? Handle = handle;
}
