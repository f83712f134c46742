using products.rewards;
using Vesk.json;
using Vesk.json.events;

namespace zyv.core.draft.messages;

/// <summary>Asks for the drafts in which the player takes part.</summary>
public class GetActiveDrafts : NetworkMessageEvent;

/// <summary>All drafts in which the player takes part.</summary>
public class ActiveDrafts : NetworkMessageEvent
{
    [JsonName("states")] public Dictionary<DraftEntryID, DraftUserState> States = [];
}

/// <summary>A draft has begun or gone on.</summary>
public class DraftStateUpdated : NetworkMessageEvent
{
    [JsonName("instanceID")] public DraftEntryID? InstanceID;
    [JsonName("state")] public DraftUserState? State;
}

/// <summary>A draft is over, and has brought the player something.</summary>
public class DraftEnded : NetworkMessageEvent
{
    [JsonName("instanceID")] public DraftEntryID? InstanceID;
    [JsonName("result")] public DraftResult? Result;
    [JsonName("chestRewards")] public RewardDefinition[]? ChestRewards;
    [JsonName("rewards")] public RewardDefinition[]? Rewards;
}
