using Vesk.attributes;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.abilities;

/// <summary>Chooses what a game's abilities are made of.</summary>
public interface IAbilityFactory
{
    AbilityComponent Create(AbilityID abilityID, ReadOnlyAttributes attributes);
}

/// <summary>Where the abilities of all cards come from.</summary>
public interface IAbilitySource : IAsyncData<ReadOnlyDictionary<AbilityID, AbilityComponent>>, IVersionedModel, IAbilityFactory;
