using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace marro.matchMaking;

/// <summary>An online game with its table, for a client that plays its turn without a connection to the host.</summary>
public sealed class ActiveGameState : ActiveGame
{
    [JsonName("gameState")] public SerializedGameState? gameState;

    /// <summary>What has happened since that player last looked.</summary>
    [JsonName("previousTurnDisplayActions")] public Dictionary<AccountID, NetworkMessageEvent[]>? previousTurnDisplayActions;
}
