using Stage;
using Utils;

namespace zyv.core.util;

/// <summary>Links for chains of calls, where an <c>if</c> or a loop would break the chain.</summary>
public static class ZYVEnumerable
{
    /// <summary>Like <c>?.</c>, for which a destroyed object is none as well.</summary>
    public static TOut? AndAnd<TIn, TOut>(this TIn? @in, Func<TIn, TOut> func) => @in.IsLive() ? func(@in) : default;

    /// <summary>Whether it is of that type, and was handed to the action.</summary>
    public static bool As<T>(this object? obj, Action<T> action)
    {
        if (obj is not T match)
            return false;
        action(match);
        return true;
    }

    /// <summary>Hands on what it is given.</summary>
    public static T Log<T>(this T @in, Func<T, string> message, bool logging = true)
    {
        if (logging)
            Stage.Log.Info(message(@in));
        return @in;
    }

    /// <summary>A sequence of just this element; an empty one for none.</summary>
    public static IEnumerable<T> Only<T>(this T? element) => ListUtil.Only(element);

    /// <summary>Those that are present.</summary>
    public static IEnumerable<T> Only<T>(this T?[] elements) => elements.OfType<T>();

    /// <summary>Every node after all that lie below it, the root last.</summary>
    public static IEnumerable<TValue> PostOrderTraversal<TValue>(this TValue root, Func<TValue, IEnumerable<TValue>> descendantsSelector)
    {
        foreach (var node in descendantsSelector(root).SelectMany(child => child.PostOrderTraversal(descendantsSelector)))
            yield return node;
        yield return root;
    }
}
