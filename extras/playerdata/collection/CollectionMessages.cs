using Vesk.json;
using Vesk.json.events;

namespace zyv.core.collection.messages.incoming;

/// <summary>How many cards of each kind the player owns.</summary>
public class CollectionCountFound : NetworkMessageEvent
{
    [JsonName("collectionCountList")] public CollectionCount[] collectionCountList = [];
}

/// <summary>The player owns fewer cards than before.</summary>
public class ItemsRemovedFromCollectionById : NetworkMessageEvent
{
    /// <summary>How many fewer of each kind.</summary>
    [JsonName("archCounts")] public CollectionCount[] Items = [];
}
