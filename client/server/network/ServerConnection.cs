using System.Net;
using System.Net.Sockets;

namespace zyv.core.networking;

/// <summary>
/// Opens connections as .NET would by itself. But that tries a server's addresses one after the other, and many a network offers IPv6 and
/// lets nothing through. So if it takes long, a second try goes beside it, over IPv4 alone.
/// </summary>
internal static class ServerConnection
{
    /// <summary>Nearly all connections that come about are quicker, and have no second try.</summary>
    public static readonly TimeSpan HeadStart = TimeSpan.FromSeconds(1);

    public static Task<Stream> Open(DnsEndPoint server, TimeProvider time, CancellationToken cancelled) => Race(
        over => Open(server, over),
        over => Open(new DnsEndPoint(server.Host, server.Port, AddressFamily.InterNetwork), over),
        time,
        cancelled);

    internal static async Task<Stream> Race(
        Func<CancellationToken, Task<Stream>> beginFirst, Func<CancellationToken, Task<Stream>> beginSecond, TimeProvider time, CancellationToken cancelled)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
        try
        {
            var first = beginFirst(over.Token);
            if (await Task.WhenAny(first, Task.Delay(HeadStart, time, over.Token)) == first)
                return await first;

            // The first comes to the same addresses in the end. So it alone may fail, and say why.
            var second = beginSecond(over.Token);
            await Task.WhenAny(first, second);
            var (winner, loser) = second.IsCompletedSuccessfully ? (second, first) : (first, second);
            _ = Discard(loser);
            return await winner;
        }
        finally
        {
            await over.CancelAsync();
        }
    }

    private static async Task<Stream> Open(DnsEndPoint server, CancellationToken cancelled)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(server, cancelled);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// <summary>It may have come about in the same moment.</summary>
    private static async Task Discard(Task<Stream> connection)
    {
        await ((Task)connection).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (connection.IsCompletedSuccessfully)
            await connection.Result.DisposeAsync();
    }
}
