using commands.util;
using Stage;
using Vesk.json.events;

namespace zyv.core.events;

/// <summary>
/// The listeners for one type of event. Every change makes a new array, so that a listener can come or go while the others
/// are being called.
/// </summary>
internal sealed class ListenerList
{
    // Shared by all calls: a dispatch allocates nothing. A nested dispatch may overwrite it, since the call before has read it.
    private static readonly object?[] singleArg = new object?[1];

    private WeakDelegate[] listeners = [];

    public bool IsEmpty => listeners.Length == 0;

    public void Add(Delegate listener, bool withParam)
    {
        if (IndexOf(listener, withParam) < 0)
            listeners = [.. listeners, new WeakDelegate(listener, withParam)];
    }

    public void Remove(Delegate listener, bool withParam)
    {
        var index = IndexOf(listener, withParam);
        if (index >= 0)
            RemoveAt(index);
    }

    public void Clear()
    {
        foreach (var listener in listeners)
            listener.Drop();
        listeners = [];
    }

    /// <summary>The newest first.</summary>
    public void Call(ZYVEvent evt)
    {
        var called = listeners;
        for (var i = called.Length - 1; i >= 0; i--)
        {
            try
            {
                Call(called[i], evt);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    public void RemoveDead(Type eventType, bool logCleanedTypes)
    {
        for (var i = listeners.Length - 1; i >= 0; i--)
        {
            if (listeners[i].IsAlive)
                continue;
            if (logCleanedTypes)
                Log.Warning($"Event listener ({listeners[i].Method.DeclaringType?.GetTypeTree()}) of type {eventType.Name} was not removed!");
            RemoveAt(i);
        }
    }

    private static void Call(WeakDelegate listener, ZYVEvent evt)
    {
        if (!listener.WithParam)
        {
            listener.Invoke();
            return;
        }
        singleArg[0] = evt;
        try
        {
            listener.Invoke(singleArg);
        }
        finally
        {
            singleArg[0] = null;
        }
    }

    private int IndexOf(Delegate listener, bool withParam) =>
        Array.FindLastIndex(listeners, known => known.Equals(listener, withParam));

    private void RemoveAt(int index)
    {
        listeners[index].Drop();
        listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }
}
