using Vesk.context.propertiesphrases;

namespace Vesk.context.contextToList;

/// <summary>A sequence that a context yields.</summary>
public interface IContextToList<T>
{
    IEnumerable<T> Evaluate(Context context);
}

/// <summary>A sequence that the rules can store and combine before there is a context to take it from.</summary>
public abstract class ContextToList<T> : IContextToList<T>
{
    public abstract IEnumerable<T> Evaluate(Context context);

    public static implicit operator Func<Context, IEnumerable<T>>(ContextToList<T> list) => list.Evaluate;

    public ContextToListCount<T> Count() => new(this);
    public DistinctedContextToList<T> Distinct() => new(this);
    public ConcattedContextToList<T> Concat(ContextToList<T> other) => new(this, other);
}

public sealed class DistinctedContextToList<T>(ContextToList<T> ctl) : ContextToList<T>
{
    public override IEnumerable<T> Evaluate(Context context) => ctl.Evaluate(context).Distinct();
}

public sealed class ConcattedContextToList<T>(ContextToList<T> first, ContextToList<T> second) : ContextToList<T>
{
    public override IEnumerable<T> Evaluate(Context context) => first.Evaluate(context).Concat(second.Evaluate(context));
}
