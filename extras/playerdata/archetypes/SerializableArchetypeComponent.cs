using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.archetypes;

/// <summary>An archetype as it is sent.</summary>
public class SerializableArchetypeComponent
{
    [JsonName("archetypeID")] public ArchetypeID? ArchetypeID;
    [JsonName("attributes")] public MutableAttributes attributes = new();

    /// <summary>It shares this record's attributes.</summary>
    public ArchetypeComponent ToArchetypeComponent() =>
        new(ArchetypeID ?? throw new InvalidOperationException("The archetype has no ID."), attributes);
}
