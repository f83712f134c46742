/*
 * Searches the engine's assembly by reflection for component properties that keep a value and can
 * be publicly read and set but lack the Authored mark, and fails with their names.
 */
using System.Reflection;
using Stage;

namespace Tests.Templates;

public sealed class AuthoredValuesTests
{
    /// <summary>
    /// DeclaredOnly lists a property at the type that declares it, not again at each subclass.
    /// </summary>
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Whoever forgets the mark loses the value in every copy.</summary>
    [Test]
    public void Every_value_that_a_scene_can_set_on_an_engine_component_is_marked_as_authored()
    {
        var forgotten = typeof(Component).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Component)))
            .SelectMany(type => type.GetProperties(Members))
            .Where(property => property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true } && KeepsItsValue(property))
            .Where(property => !property.IsDefined(typeof(AuthoredAttribute)))
            .Select(property => $"{property.DeclaringType!.Name}.{property.Name}");
        Assert.That(forgotten, Is.Empty);
    }

    /// <summary>
    /// An auto-property keeps its value in a hidden field named after it. A property that computes
    /// its value has no such field and needs no mark.
    /// </summary>
    private static bool KeepsItsValue(PropertyInfo property) =>
        property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", Members) is not null;
}
