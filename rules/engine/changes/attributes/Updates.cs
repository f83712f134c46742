using Vesk.attributes;
using Vesk.entities;

namespace Vesk.actions;

/// <summary>Adds to a number, which counts from 0 when nobody has set it.</summary>
public sealed class ModifyAttribute(AttributeDefinition<int?> attribute, int delta, Match m) : UpdateAttribute<int?>(attribute, m)
{
    protected override int? NewValue(Entity target) => target.GetAttributeValue(attribute, 0) + delta;
}

/// <summary>Appends an element to a list.</summary>
public sealed class AddToListAttribute<T>(AttributeDefinition<List<T>> attribute, T value, Match m)
    : UpdateAttribute<List<T>>(attribute, m)
{
    protected override List<T> NewValue(Entity target) => [.. target.GetAttribute(attribute).Value ?? [], value];
}

/// <summary>Appends a number to a list. No number of the list grows.</summary>
public sealed class AddToIntListAttribute(AttributeDefinition<List<int>> attribute, int delta, Match m)
    : UpdateAttribute<List<int>>(attribute, m)
{
    protected override List<int> NewValue(Entity target) => [.. target.GetAttribute(attribute).Value ?? [], delta];
}

/// <summary>Takes the first element of that value out of a list.</summary>
public sealed class RemoveFirstFromListAttribute<T>(AttributeDefinition<List<T>> attribute, T value, Match m)
    : UpdateAttribute<List<T>>(attribute, m)
{
    protected override List<T> NewValue(Entity target)
    {
        List<T> list = [.. target.GetAttribute(attribute).Value ?? []];
        list.Remove(value);
        return list;
    }
}

/// <summary>Changes one entry of a map.</summary>
/// <param name="defaultValue">What the entry counts as when the map lacks it.</param>
public sealed class UpdateDictAttribute<T, U>(
    AttributeDefinition<Dictionary<T, U>> attribute, T key, Func<U> defaultValue, Func<U, U> valueUpdate, Match m)
    : UpdateAttribute<Dictionary<T, U>>(attribute, m) where T : notnull
{
    /// <summary>Sets one entry, whatever it was.</summary>
    public static UpdateDictAttribute<T, U> SetAtKey(AttributeDefinition<Dictionary<T, U>> attribute, T key, U value, Match m) =>
        new(attribute, key, () => default!, _ => value, m);

    protected override Dictionary<T, U> NewValue(Entity target)
    {
        var map = new Dictionary<T, U>(target.GetAttribute(attribute).Value ?? []);
        map[key] = valueUpdate(map.TryGetValue(key, out var current) ? current : defaultValue());
        return map;
    }
}
