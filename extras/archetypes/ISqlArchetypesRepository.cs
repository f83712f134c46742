using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.archetypes;

/// <summary>
/// All archetypes that a server has sent, with the checksums of its releases. What comes as a sequence is read anew each time
/// somebody loops over it.
/// </summary>
public interface ISqlArchetypesRepository
{
    /// <summary>Adds or replaces one.</summary>
    void AddArchetypeData(ArchetypeID archetypeID, ReadOnlyAttributes attributes);

    /// <summary>Replaces all that were there.</summary>
    void SetArchetypeData(IEnumerable<ArchetypeComponent>? archetypes);

    void DeleteArchetypes(IEnumerable<ArchetypeID> archetypeIDs);

    /// <summary>By release.</summary>
    Dictionary<string, string> GetChecksums();

    /// <summary>Keeps those of other releases.</summary>
    void SetChecksums(IEnumerable<KeyValuePair<string, string>> pairs);

    /// <param name="capacity">How many there may be.</param>
    ReadOnlyDictionary<ArchetypeID, ArchetypeComponent> GetAllArchetypes(int capacity);

    bool DoesArchetypeIDExist(ArchetypeID archetypeID);

    bool TryGetArchetype(ArchetypeID archetypeID, [NotNullWhen(true)] out ArchetypeComponent? archetype);

    IEnumerable<ArchetypeID> GetAllArchetypeIDs(ICollection<ArchetypeID> exceptTheseKeys);

    IEnumerable<ArchetypeComponent> GetArchetypesForIDs(ICollection<ArchetypeID> archetypeIDs);

    IEnumerable<ArchetypeComponent> GetArchetypesWithAttributes(IAttributeDefinition attrName);

    /// <param name="attrName">The attribute that must have one of the values.</param>
    /// <param name="values">As they are stored.</param>
    IEnumerable<ArchetypeComponent> GetArchetypesWithMatchingAttribute(IAttributeDefinition attrName, string[] values);

    /// <param name="attrName">The attribute that must have one of the values.</param>
    IEnumerable<ArchetypeComponent> GetArchetypesWithMatchingAttribute<T>(AttributeDefinition<T> attrName, T[] values);

    /// <param name="attrName">The attribute that must have a value, and none of these.</param>
    /// <param name="values">As they are stored.</param>
    IEnumerable<ArchetypeComponent> GetArchetypesWithoutMatchingAttribute(IAttributeDefinition attrName, string[] values);

    /// <param name="attrName">The attribute that must have a value, and none of these.</param>
    IEnumerable<ArchetypeComponent> GetArchetypesWithoutMatchingAttribute<T>(AttributeDefinition<T> attrName, T[] values);
}
