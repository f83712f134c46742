using Vesk.attributes;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.cacheableMessages.messages;
using zyv.core.cacheableMessages.messages.incoming;

namespace zyv.core.abilities.messages;

/// <summary>Asks for the abilities that the client doesn't hold yet.</summary>
public class GetAllAbilitiesList : CacheableDataRequest
{
    public const string AbilityDefinitions = "AbilityDefinitions";

    public override string DataType => AbilityDefinitions;
}

/// <summary>All abilities that there are.</summary>
public class AllAbilitiesFound : NetworkMessageEvent, IMergeableMessage
{
    [JsonName("abilities")] public (AbilityID ID, IAttribute[] Attributes)[] Abilities = [];

    public NetworkMessageEvent MergeMessages(IEnumerable<NetworkMessageEvent> messages) =>
        new AllAbilitiesFound { Abilities = [.. messages.Cast<AllAbilitiesFound>().SelectMany(static message => message.Abilities)] };
}

/// <summary>The game itself brings further abilities.</summary>
public class AddAbilities : ZYVEvent
{
    public (AbilityID ID, IAttribute[] Attributes)[] Abilities = [];
}

/// <summary>The game itself describes some abilities anew.</summary>
public class UpdateAbilities : ZYVEvent
{
    public (AbilityID ID, IAttribute[] Attributes)[] Abilities = [];
}

/// <summary>The game itself takes some abilities away.</summary>
public class DeleteAbilities : ZYVEvent
{
    public AbilityID[] Abilities = [];
}
