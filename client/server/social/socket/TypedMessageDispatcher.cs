/*
 * Queues messages and delivers them when the DispatchMessages routine has its turn, so no handler
 * runs inside QueueMessage. Each message class has its own HandlerCollection, made when its first
 * handler is added. Dispose drops messages and handlers, and the routine then ends.
 */
using System.Collections;

namespace zyv.core.platform.websocket;

/// <inheritdoc/>
/// <remarks>A handler gets messages of exactly its class, not of derived ones. All this happens on the main thread.</remarks>
public sealed class TypedMessageDispatcher : IMessageDispatcher
{
    private readonly Dictionary<Type, IHandlerCollection> messageHandlers = [];
    private readonly Queue<TypedMessage> messageQueue = new();
    private bool isDisposed;

    /// <summary>No effect if it was added before.</summary>
    public void AddHandler<T>(TypedHandler<T> handler) where T : TypedMessage
    {
        // The key is the same T as the collection's, so the cast below holds.
        if (!messageHandlers.TryGetValue(typeof(T), out var handlers))
            messageHandlers.Add(typeof(T), handlers = new HandlerCollection<T>());
        ((HandlerCollection<T>)handlers).Add(handler);
    }

    public void RemoveHandler<T>(TypedHandler<T> handler) where T : TypedMessage =>
        (messageHandlers.GetValueOrDefault(typeof(T)) as HandlerCollection<T>)?.Remove(handler);

    public void QueueMessage(TypedMessage message)
    {
        // Queueing after Dispose throws, whereas disposing twice does no harm.
        ObjectDisposedException.ThrowIf(isDisposed, this);
        messageQueue.Enqueue(message);
    }

    public IEnumerator DispatchMessages()
    {
        while (!isDisposed)
        {
            // A message that a handler queues is still delivered in this frame; one without
            // handlers is dropped.
            while (messageQueue.TryDequeue(out var message))
                messageHandlers.GetValueOrDefault(message.GetType())?.Invoke(message);
            yield return null;
        }
    }

    public void Dispose()
    {
        isDisposed = true;
        // If a handler disposes of the dispatcher during delivery, the empty queue ends the inner
        // loop.
        messageQueue.Clear();
        foreach (var handlers in messageHandlers.Values)
            handlers.Dispose();
        messageHandlers.Clear();
    }
}
