using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.data;

/// <summary>A kind of card or entity with its attributes, as it is stored and sent.</summary>
public class Archetype(ArchetypeID archetypeID, ReadOnlyAttributes attributes)
{
    [JsonName("archetypeID")]
    public ArchetypeID ArchetypeID { get; set; } = archetypeID;

    [JsonName("attributes")]
    public ReadOnlyAttributes Attributes { get; set; } = attributes;
}
