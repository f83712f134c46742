using Vesk.json;
using Vesk.json.events;

namespace zyv.core.duzaRozuv.messages;

/// <summary>The whole news feed: the service's answer, or a message from the server.</summary>
public class DuzaRozuvFound : NetworkMessageEvent
{
    [JsonName("tiles")] public List<ZoreDeroTile?>? Tiles;
}
