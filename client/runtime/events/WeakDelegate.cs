using System.Collections.Concurrent;
using System.Reflection;
using Stage;

namespace zyv.core.events;

/// <summary>
/// A listener that doesn't keep its owner alive: only the method is held, and the object it belongs to weakly. The delegate
/// itself is not kept.
/// </summary>
public sealed class WeakDelegate(Delegate listener, bool withParam)
{
    private static readonly ConcurrentDictionary<MethodInfo, MethodInvoker> invokers = new();

    private readonly MethodInvoker invoker = invokers.GetOrAdd(listener.Method, MethodInvoker.Create);
    private bool isDropped;

    /// <summary>None for a listener that belongs to no object.</summary>
    public WeakReference? WeakReference { get; } = listener.Target is { } target ? new WeakReference(target) : null;

    public MethodInfo Method { get; } = listener.Method;

    /// <summary>Whether the method takes the event.</summary>
    public bool WithParam => withParam;

    public bool IsAlive => !isDropped && (WeakReference is null || WeakReference.Target.IsLive());

    /// <summary>Does nothing when the listener is no longer alive.</summary>
    public void Invoke() => Invoke([]);

    /// <inheritdoc cref="Invoke()"/>
    public void Invoke(object?[] args)
    {
        var target = GetStrongRef();
        if (isDropped || (WeakReference is not null && !target.IsLive()))
            return;
        invoker.Invoke(target, args.AsSpan());
    }

    public object? GetStrongRef() => WeakReference?.Target;

    public bool Equals(Delegate other, bool otherWithParam) =>
        withParam == otherWithParam
        && Method == other.Method
        && (WeakReference is null ? other.Target is null : other.Target is { } target && WeakReference.Target == target);

    public override string ToString() =>
        $"[WeakDelegate Target={(WeakReference is null ? "no target" : GetStrongRef())}, method={Method.Name},isAlive={WeakReference?.IsAlive.ToString() ?? "no target"}]";

    /// <summary>Unsubscribed: a dispatch that is under way no longer calls it.</summary>
    internal void Drop() => isDropped = true;
}
