using System.Collections;
using System.Reflection;

namespace Vesk.attributes;

/// <summary>A game's table of attributes: its own, those of the rules engine and the core ones.</summary>
public class AttributeDefinitionTable : IAttributeDefinitions
{
    private readonly Type? ownTable;
    private readonly IAttributeDefinition[] definitions;
    private readonly Dictionary<int, IAttributeDefinition> byKey = [];

    /// <summary>A key that two definitions claim is an error: saves and messages could not tell them apart.</summary>
    /// <param name="ownTable">The class whose static fields are the game's own attributes, if it has any.</param>
    public AttributeDefinitionTable(Type? ownTable = null)
    {
        // A few attributes of the rules engine are the core ones under a second name, and count once.
        var core = CoreAttributes.DefinitionsList();
        var engine = JYAttributes.DefinitionsList().Where(definition => !core.Contains(definition));

        this.ownTable = ownTable;
        definitions = [.. MembersOf(ownTable), .. engine, .. core];
        foreach (var definition in definitions)
        {
            if (!byKey.TryAdd(definition.Key, definition))
                throw new ArgumentException($"Two attributes have the key {definition.Key}. Give one of them another key.");
        }
    }

    /// <summary>The definitions that a static table holds, in the order of their declaration.</summary>
    public static IAttributeDefinition[] MembersOf(Type? table) =>
        [.. FieldsOf(table).Select(member => (IAttributeDefinition)member.GetValue(null)!)];

    private static IEnumerable<FieldInfo> FieldsOf(Type? table) =>
        (table?.GetFields(BindingFlags.Public | BindingFlags.Static) ?? [])
            .Where(member => member.FieldType.IsAssignableTo(typeof(IAttributeDefinition)))
            .OrderBy(member => member.MetadataToken);

    public IAttributeDefinition? this[int key] => byKey.GetValueOrDefault(key);
    public Type GetAttributeType(int index) => this[index]?.ValueType ?? typeof(object);

    public string? GetName(IAttributeDefinition definition) =>
        FieldsOf(ownTable).FirstOrDefault(member => member.GetValue(null) == definition)?.Name;

    public IEnumerator<IAttributeDefinition> GetEnumerator() => definitions.AsEnumerable().GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
