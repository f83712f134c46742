/*
 * Holds the parts of number expressions, which the operators of ContextToInt and
 * ContextToList.Count put together. Each part evaluates its operands anew with the context it is
 * given and keeps no result.
 */
using Vesk.context.contextToList;

namespace Vesk.context.propertiesphrases;

public sealed class ConstantContextToInt(int amount) : ContextToInt
{
    /// <summary>
    /// Readable by the operators of ContextToInt, which fold constants into one.
    /// </summary>
    internal readonly int amount = amount;

    public override int Evaluate(Context context) => amount;
}

public sealed class NegatedContextToInt(ContextToInt cti) : ContextToInt
{
    internal readonly ContextToInt cti = cti;

    public override int Evaluate(Context context) => -cti.Evaluate(context);
}

public sealed class AddedContextToInt(ContextToInt first, ContextToInt second) : ContextToInt
{
    public override int Evaluate(Context context) => first.Evaluate(context) + second.Evaluate(context);
}

public sealed class MultipliedContextToInt(ContextToInt first, ContextToInt second) : ContextToInt
{
    public override int Evaluate(Context context) => first.Evaluate(context) * second.Evaluate(context);
}

/// <summary>
/// Duplicates count too: a, a, b gives 3, but 2 after Distinct.
/// </summary>
public sealed class ContextToListCount<T>(ContextToList<T> ctl) : ContextToInt
{
    public override int Evaluate(Context context) => ctl.Evaluate(context).Count();
}
