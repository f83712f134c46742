/*
 * Holds conditions that compare two numbers, or an attribute of the target with a fixed value,
 * when they are evaluated. The operators of ContextToInt build the number comparisons and get
 * "greater than" by swapping the operands of LessThan.
 */
using Vesk.attributes;

namespace Vesk.context.propertiesphrases;

public sealed class EqualTo(ContextToInt first, ContextToInt second) : PropertiesPhrase
{
    public override bool Evaluate(Context context) => first.Evaluate(context) == second.Evaluate(context);
}

public sealed class LessThan(ContextToInt first, ContextToInt second) : PropertiesPhrase
{
    public override bool Evaluate(Context context) => first.Evaluate(context) < second.Evaluate(context);
}

public sealed class LessThanEqualTo(ContextToInt first, ContextToInt second) : PropertiesPhrase
{
    public override bool Evaluate(Context context) => first.Evaluate(context) <= second.Evaluate(context);
}

/// <summary>Whether the target's attribute has the expected value; none is expected by giving none.</summary>
public sealed class HasAttribute<T>(AttributeDefinition<T> attribute, T expectedValue) : PropertiesPhrase
{
    /// <summary>
    /// Context.Target throws if the target is null or no entity; an attribute value of null equals
    /// an expected null.
    /// </summary>
    public override bool Evaluate(Context context) =>
        EqualityComparer<T>.Default.Equals(context.Target.GetAttribute(attribute).Value, expectedValue);
}
