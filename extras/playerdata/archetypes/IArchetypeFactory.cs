using Vesk.attributes;
using Vesk.utils.ids;

namespace zyv.core.archetypes;

/// <summary>Chooses what a game's archetypes are made of.</summary>
public interface IArchetypeFactory
{
    ArchetypeComponent Create(ArchetypeID archetypeID, MutableAttributes attributes);
}
