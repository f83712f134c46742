using Vesk.attributes;

namespace Vesk.actions;

/// <summary>Gives the target's attribute a value and tells the players, even if it is the value that it had.</summary>
public sealed class ChangeAttribute<T>(AttributeDefinition<T> attribute, T value, Match m) : InstantAction(m)
{
    protected override void Do() => Target.SetWithNews(attribute, value);
}

/// <summary>Takes the attribute off the target, which then shows its archetype's value again.</summary>
public sealed class RemoveAttribute<T>(AttributeDefinition<T> attribute, Match m) : InstantAction(m)
{
    protected override void Do() => Target.RemoveWithNews(attribute);
}
