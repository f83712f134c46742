using Networking.clientevents;
using Vesk.json;

namespace Tests.messages;

/// <summary>A client event to send in samples: the real ones live with the screens that raise them.</summary>
public class ScreenOpened : ClientEvent
{
    [JsonName("screen")] public string? Screen;
}
