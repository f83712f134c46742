using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace zyv.core.matchmaking.messages;

/// <summary>Asks in which queues the player waits.</summary>
public class GetQueuesAccountIsIn : NetworkMessageEvent;

/// <summary>The answer.</summary>
public class QueueList : NetworkMessageEvent
{
    [JsonName("queues")] public List<QueueInformation>? queues;
}

/// <summary>A queue, and what its matches are played with.</summary>
public class QueueInformation
{
    [JsonName("name")] public string? name;
    [JsonName("options")] public Dictionary<string, string>? options;
}

/// <summary>Takes the player out of one queue.</summary>
public class LeaveSpecificQueue : NetworkMessageEvent
{
    [JsonName("queueName")] public string? queueName;
}

/// <summary>The player is out of it.</summary>
public class SpecificQueueLeft : NetworkMessageEvent
{
    [JsonName("queueName")] public string? queueName;
}

/// <summary>Somebody else waits in the player's queue.</summary>
public class MatchQueuePlayerEntered : NetworkMessageEvent
{
    [JsonName("accountID")] public AccountID? accountID;
}
