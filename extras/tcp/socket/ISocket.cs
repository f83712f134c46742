namespace zyv.core.trellServer;

/// <summary>A line to a server, for those who open it.</summary>
public interface ISocket : IDisposable
{
    /// <summary>Waits until it is open.</summary>
    /// <param name="options">None are the usual ones.</param>
    /// <param name="closeOnThrow">Whether a failure closes it for good, or leaves it to be tried again.</param>
    void Connect(SocketOptions? options, bool closeOnThrow);

    bool IsConnected();
}
