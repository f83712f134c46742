namespace zyv.core.platform.websocket;

/// <summary>Whatever a <see cref="TypedMessageDispatcher"/> delivers: what the service says, and what becomes of the connection to it.</summary>
public abstract class TypedMessage;

/// <summary>The connection is open, but nobody is logged in on it yet.</summary>
public sealed class SocketConnected : TypedMessage;

public sealed class SocketDisconnected : TypedMessage
{
    /// <summary>It ended with a goodbye. Otherwise it was lost, or never opened.</summary>
    public bool Clean;
}
