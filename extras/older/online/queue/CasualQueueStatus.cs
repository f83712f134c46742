using Vesk.json;

namespace ravirorade.menus;

/// <summary>What the game service says of the queue for casual games.</summary>
public sealed class CasualQueueStatus
{
    /// <summary>Whoever has asked is in it.</summary>
    [JsonName("in_queue")] public bool InQueue;

    [JsonName("queued_players")] public int QueuedPlayers;
}

/// <summary>The player is in the queue.</summary>
public sealed class JoinedCasualQueue
{
    [JsonName("queued_players")] public int QueuedPlayers;
}
