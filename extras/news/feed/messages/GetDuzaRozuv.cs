using Vesk.json;
using Vesk.json.events;

namespace zyv.core.duzaRozuv.messages;

/// <summary>Asks a server for the feed, which comes as <see cref="DuzaRozuvFound"/>.</summary>
public class GetDuzaRozuv : NetworkMessageEvent
{
    [JsonName("platform")] public RuntimePlatform Platform = ZYVApplication.platform;
}
