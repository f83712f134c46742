using Debug = Logging.Debug;

namespace zyv.core.platform.websocket;

internal interface IHandlerCollection : IDisposable
{
    void Invoke(TypedMessage message);
}

/// <summary>All who want to hear of one class of messages, in the order in which they came.</summary>
internal sealed class HandlerCollection<T> : IHandlerCollection where T : TypedMessage
{
    private readonly List<TypedHandler<T>> typedHandlers = [];

    public void Add(TypedHandler<T> handler)
    {
        if (!typedHandlers.Contains(handler))
            typedHandlers.Add(handler);
    }

    public void Remove(TypedHandler<T> handler) => typedHandlers.Remove(handler);

    /// <summary>What a handler throws is logged, and the others hear the message all the same.</summary>
    public void Invoke(TypedMessage message)
    {
        foreach (var handler in typedHandlers.ToArray())
        {
            // An earlier one may have removed it.
            if (!typedHandlers.Contains(handler))
                continue;
            try
            {
                handler((T)message);
            }
            catch (Exception exception)
            {
                Debug.LogException(exception);
            }
        }
    }

    public void Dispose() => typedHandlers.Clear();
}
