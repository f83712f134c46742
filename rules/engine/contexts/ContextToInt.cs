/*
 * Lets rules write arithmetic and comparisons on numbers that are known only once a context is
 * there. The operators compute nothing from a context: they build a tree of ContextToInt parts, or
 * a PropertiesPhrase for comparisons, and Evaluate later walks that tree. Only constants are
 * worked out at once.
 */
namespace Vesk.context.propertiesphrases;

/// <summary>A number that a context yields.</summary>
public interface IContextToInt
{
    int Evaluate(Context context);
}

/// <summary>
/// A number that the rules can store, combine and compare before there is a context to take it from.
/// </summary>
/// <remarks>Comparisons build conditions. To test for none, write <c>is null</c>.</remarks>
#pragma warning disable CS0660, CS0661 // == builds a condition; it says nothing about equal expressions.
public abstract class ContextToInt : IContextToInt
#pragma warning restore CS0660, CS0661
{
    public abstract int Evaluate(Context context);

    public static implicit operator ContextToInt(int amount) => new ConstantContextToInt(amount);
    public static implicit operator Func<Context, int>(ContextToInt number) => number.Evaluate;

    /// <summary>
    /// Keeps the tree small: negating a negated number returns the inner one, and the constant 5
    /// becomes the constant -5 without a wrapper.
    /// </summary>
    public static ContextToInt operator -(ContextToInt number) => number switch
    {
        NegatedContextToInt negated => negated.cti,
        ConstantContextToInt constant => new ConstantContextToInt(-constant.amount),
        _ => new NegatedContextToInt(number),
    };

    /// <summary>
    /// Folds only when both sides are constants, so x + 2 + 3 stays (x + 2) + 3, with two additions
    /// at each evaluation.
    /// </summary>
    public static ContextToInt operator +(ContextToInt first, ContextToInt second) =>
        (first, second) is (ConstantContextToInt a, ConstantContextToInt b)
            ? new ConstantContextToInt(a.amount + b.amount)
            : new AddedContextToInt(first, second);

    /// <summary>
    /// Needs no class of its own: for constants, 7 - 2 becomes 7 + -2 and folds to 5.
    /// </summary>
    public static ContextToInt operator -(ContextToInt first, ContextToInt second) => first + -second;

    public static ContextToInt operator *(ContextToInt first, ContextToInt second) =>
        (first, second) is (ConstantContextToInt a, ConstantContextToInt b)
            ? new ConstantContextToInt(a.amount * b.amount)
            : new MultipliedContextToInt(first, second);

    /// <summary>
    /// Gives a condition object even when an operand is null, which then fails on evaluation; hence
    /// the "is null" test.
    /// </summary>
    public static PropertiesPhrase operator ==(ContextToInt first, ContextToInt second) => new EqualTo(first, second);
    public static PropertiesPhrase operator !=(ContextToInt first, ContextToInt second) => !new EqualTo(first, second);
    public static PropertiesPhrase operator <(ContextToInt first, ContextToInt second) => new LessThan(first, second);
    /// <summary>
    /// Swapped operands: 5 &gt; 3 is tested as 3 &lt; 5, so the second operand is evaluated first.
    /// </summary>
    public static PropertiesPhrase operator >(ContextToInt first, ContextToInt second) => new LessThan(second, first);
    public static PropertiesPhrase operator <=(ContextToInt first, ContextToInt second) => new LessThanEqualTo(first, second);
    public static PropertiesPhrase operator >=(ContextToInt first, ContextToInt second) => new LessThanEqualTo(second, first);
}
