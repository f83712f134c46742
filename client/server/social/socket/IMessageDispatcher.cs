using System.Collections;

namespace zyv.core.platform.websocket;

public delegate void TypedHandler<in T>(T message) where T : TypedMessage;

/// <summary>Brings messages to those who asked for their class.</summary>
public interface IMessageDispatcher : IDisposable
{
    void AddHandler<T>(TypedHandler<T> handler) where T : TypedMessage;
    void RemoveHandler<T>(TypedHandler<T> handler) where T : TypedMessage;

    /// <summary>It is delivered by <see cref="DispatchMessages"/>.</summary>
    void QueueMessage(TypedMessage message);

    /// <summary>A routine: in every frame it delivers what has come, until the dispatcher is disposed of.</summary>
    IEnumerator DispatchMessages();
}
