using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Vesk.stackmodifiers;

/// <summary>
/// What one entity adds to or takes from the attributes of another. There is one for each source: the source alone
/// decides whether two are equal.
/// </summary>
public sealed class StackModifier
{
    [JsonName("source")] public EntityID? Source;
    [JsonName("description")] public LocalizableTextVariables? Description;
    [JsonName("modifiers")] public List<StackModifierItem>? Modifiers;

    public StackModifierItem? GetModifierForAttribute(IAttributeDefinition attr) =>
        Modifiers?.Find(item => item.Attribute == attr.Key);

    public override bool Equals(object? other) => other is StackModifier modifier && modifier.Source == Source;
    public override int GetHashCode() => Source?.GetHashCode() ?? 0;
}

public sealed class StackModifierItem
{
    [JsonName("amount")] public int Amount;

    /// <summary>The key of the modified attribute.</summary>
    [JsonName("attribute")] public int Attribute;
    [JsonName("persist")] public bool Persist;
}
