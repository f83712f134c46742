using System.Net.Sockets;

namespace zyv.core.networking;

/// <summary>Sorts the errors of connections: which come with a bad network, and which with the end of a connection that we closed.</summary>
public static class SocketErrorExtensions
{
    public static bool IsNetworkConnectionRelated(this SocketError error) => error
        is SocketError.NetworkDown
        or SocketError.NotConnected
        or SocketError.Shutdown
        or SocketError.TimedOut
        or SocketError.ConnectionRefused
        or SocketError.HostDown
        or SocketError.HostUnreachable
        or SocketError.HostNotFound;

    public static bool IsInterruptError(this SocketError error) => error
        is SocketError.Interrupted
        or SocketError.WouldBlock
        or SocketError.NotSocket;
}
