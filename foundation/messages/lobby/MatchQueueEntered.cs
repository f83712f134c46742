using Vesk.json;
using Vesk.json.events;

namespace zyv.core.matchmaking.messages.incoming;

/// <summary>The server has begun to look for an opponent.</summary>
public class MatchQueueEntered : NetworkMessageEvent
{
    [JsonName("estimatedWaitTime")] public int EstimatedWaitTime;
}
