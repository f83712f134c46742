using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.draft;

/// <summary>How far a player is in a draft, as it is sent. Each game has its own.</summary>
[TypeHinting("name")]
public abstract class DraftUserState
{
    [JsonName("currentSubState")] public DraftSubState? CurrentSubState;
    [JsonName("collection")] public SerializableDraftCollectionInfo? Collection;
}

/// <summary>What the player is to do next in a draft. Each game has its own.</summary>
[TypeHinting("name")]
public abstract class DraftSubState;

/// <summary>How a draft has ended. Each game has its own.</summary>
[TypeHinting("name")]
public abstract class DraftResult;

/// <summary>What a player has picked in a draft, as it is sent.</summary>
public class SerializableDraftCollectionInfo
{
    /// <summary>In their order. What the second value means, only the server knows.</summary>
    [JsonName("previousPicks")] public (ArchetypeID ID, bool)[] PreviousPicks = [];
}
