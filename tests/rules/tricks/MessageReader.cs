/*
 * Rebuilds the table from messages alone, so that a test can compare it with the real one. Read
 * applies each message to a flat dictionary of entities, and Describe turns that into sorted
 * lines. The static Describe does the same for a complete playmat, which gives the lines to
 * compare with. A full state must be read before moves and changes, because these look up entities
 * that are already known.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Tests;

/// <summary>The table as somebody knows it who only reads messages.</summary>
public sealed class MessageReader
{
    /// <summary>
    /// Attributes are sorted by key, so the order in which changes arrived doesn't show in the
    /// description.
    /// </summary>
    private readonly Dictionary<EntityID, (string Name, List<EntityID> Children, SortedDictionary<int, string> Attributes)> entities = [];

    /// <summary>A whole table at once, to compare with.</summary>
    public static List<string> Describe(SerializedEntity playmat)
    {
        var reader = new MessageReader();
        reader.Add(playmat);
        return reader.Describe();
    }

    public void Read(object? message)
    {
        switch (message)
        {
            case SerializedGameState state:
                Add(state.Entities!);
                break;
            case EntityMoved move:
                // The entity is taken out everywhere first, so the position counts without it:
                // moving a to 2 in "a b c" gives "b c a".
                foreach (var entity in entities.Values)
                    entity.Children.Remove(move.EntityID!);
                entities[move.DestinationID!].Children.Insert(move.PositionInParent, move.EntityID!);
                break;
            case AttributeModified change:
                Set(change.EntityID!, change.Attribute!);
                break;
            case AttributeRemoved removal:
                entities[removal.EntityID!].Attributes.Remove(removal.AttrDefKey);
                break;
        }
    }

    /// <summary>Without the order of the deck, which is secret.</summary>
    public List<string> Describe() =>
    [
        .. from entity in entities
           let children = entity.Value.Name == "Deck" ? entity.Value.Children.Order() : entity.Value.Children.AsEnumerable()
           orderby entity.Key
           select $"{entity.Value.Name}: {string.Join(" ", children)} {string.Join(" ", entity.Value.Attributes)}",
    ];

    private void Add(SerializedEntity entity)
    {
        // Replaces what was known of this entity. It must come before the attributes, since Set
        // looks the entity up.
        entities[entity.EntityID!] = (entity.EntityName!, [.. entity.Children!.Select(child => child.EntityID!)], []);
        foreach (var attribute in entity.Attributes!)
            Set(entity.EntityID!, attribute);
        Array.ForEach(entity.Children!, Add);
    }

    // The rules keep the next counter to themselves.
    private void Set(EntityID id, IAttribute attribute)
    {
        // Values are kept as JSON, so they compare by content and not by object.
        if (attribute.Value is not null && attribute.Name != JYAttributes.SelectionCounter.Key)
            entities[id].Attributes[attribute.Name] = JSON.ToJSON(attribute.Value);
    }
}
