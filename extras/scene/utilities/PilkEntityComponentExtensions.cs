using Vesk.attributes;
using zyv.core.data;
using zyv.core.match;

namespace zyv.core.util;

/// <summary>For games whose entities keep their children in three groups, the abilities first. Ours doesn't.</summary>
public static class PilkEntityComponentExtensions
{
    /// <summary>The nearest that has a value, beginning with the entity's own.</summary>
    public static ReadOnlyAttribute<T>? GetAttributeInParent<T>(this EntityComponent? comp, AttributeDefinition<T> def) =>
        comp?.GetAttribute(def) is { Value: not null } attribute ? attribute : comp?.Parent.GetAttributeInParent(def);

    public static ReadOnlyVersionedList<EntityComponent> GetAbilities(this EntityComponent comp) => comp.Children[0].Children;
    public static ReadOnlyVersionedList<EntityComponent> GetSecondGroup(this EntityComponent comp) => comp.Children[1].Children;
    public static ReadOnlyVersionedList<EntityComponent> GetThirdGroup(this EntityComponent comp) => comp.Children[2].Children;
    public static ReadOnlyVersionedList<EntityComponent> GetAbilitiesFromParent(this EntityComponent comp) => comp.Parent!.GetAbilities();
}
