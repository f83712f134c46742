using System.Collections;
using System.Reflection;

namespace Vesk.attributes;

/// <summary>A game's table of attributes: its own, those of the rules engine and the core ones.</summary>
public sealed class AttributeDefinitionTable : IAttributeDefinitions
{
    private readonly List<IAttributeDefinition> definitions;
    private readonly Dictionary<int, IAttributeDefinition> byKey;

    /// <summary>A key that two definitions claim is an error: saves and messages could not tell them apart.</summary>
    public AttributeDefinitionTable(IEnumerable<IAttributeDefinition> definitions)
    {
        this.definitions = [.. definitions];
        byKey = new(this.definitions.Count);
        foreach (var definition in this.definitions)
        {
            if (!byKey.TryAdd(definition.Key, definition))
                throw new ArgumentException($"Two attributes have the key {definition.Key}. Give one of them another key.");
        }
    }

    /// <summary>
    /// Adds the shared attributes to a game's own. A few attributes of the rules engine are the core ones under a second
    /// name and count once.
    /// </summary>
    public static AttributeDefinitionTable ForGame(IEnumerable<IAttributeDefinition> ownDefinitions)
    {
        var core = CoreAttributes.DefinitionsList();
        var coreKeys = core.Select(definition => definition.Key).ToHashSet();
        return new([.. ownDefinitions, .. JYAttributes.DefinitionsList().Where(definition => !coreKeys.Contains(definition.Key)), .. core]);
    }

    /// <summary>The definitions that a static table holds, in the order of their declaration.</summary>
    public static IAttributeDefinition[] MembersOf(Type table) =>
    [
        .. table.GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(member => member.FieldType.IsAssignableTo(typeof(IAttributeDefinition)))
            .OrderBy(member => member.MetadataToken)
            .Select(member => (IAttributeDefinition)member.GetValue(null)!),
    ];

    public IAttributeDefinition? this[int key] => byKey.GetValueOrDefault(key);
    public Type GetAttributeType(int index) => this[index]?.ValueType ?? typeof(object);

    public IEnumerator<IAttributeDefinition> GetEnumerator() => definitions.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
