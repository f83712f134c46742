/*
 * Walks from a type up through its base classes by reflection and lists the instance fields that
 * hold its values. Of lists just the marked ones, AllOf takes in unmarked ones too; FieldCopier
 * chooses between them, and Sharing uses AllOf to judge whether a type can change. A marked
 * property is turned into its backing field, because copiers read and write fields.
 */
using System.Reflection;

namespace Stage;

/// <summary>Finds the fields of a class that a copy takes over.</summary>
internal static class AuthoredFields
{
    /// <summary>
    /// DeclaredOnly limits each step of the walk to one class: no inherited field is listed twice,
    /// and private fields of base classes are still reached.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Those marked as authored, of the base classes as well.</summary>
    public static List<FieldInfo> Of(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
        {
            fields.AddRange(level.GetFields(Own).Where(field => field.IsDefined(typeof(AuthoredAttribute))));
            fields.AddRange(level.GetProperties(Own).Where(property => property.IsDefined(typeof(AuthoredAttribute))).Select(FieldBehind));
        }
        return fields;
    }

    public static List<FieldInfo> AllOf(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
            fields.AddRange(level.GetFields(Own));
        return fields;
    }

    /// <summary>None for a property that keeps its value elsewhere.</summary>
    public static FieldInfo? FindFieldBehind(PropertyInfo property) => property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", Own);

    /// <summary>
    /// Throws instead of skipping the property, so a value marked as authored can't go missing from
    /// copies unnoticed.
    /// </summary>
    private static FieldInfo FieldBehind(PropertyInfo property) =>
        FindFieldBehind(property)
        ?? throw new InvalidOperationException(
            $"{property.DeclaringType!.Name}.{property.Name} is marked as authored, but keeps its value elsewhere. Mark the field that has it.");
}
