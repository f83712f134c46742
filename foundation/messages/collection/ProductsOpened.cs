using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.collection;

namespace zyv.core.commerce.messages.incoming;

/// <summary>The player has opened packs and the like, and owns what was in them.</summary>
public class ProductsOpened : NetworkMessageEvent
{
    [JsonName("accountID")] public AccountID? AccountID;

    /// <summary>What was in them.</summary>
    [JsonName("items")] public Item[]? Items;

    /// <summary>What was opened.</summary>
    [JsonName("products")] public Item[]? Products;

    [JsonName("additionalData")] public Dictionary<string, object?>? AdditionalData;
}
