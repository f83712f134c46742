/*
 * Carries one client's connection to the test server, as length-prefixed frames over TLS. Listen
 * reads frames one after another and passes each to Hear, which answers pings itself, takes a new
 * or earlier session from the server, and leaves the rest to that session. Sending only queues a
 * frame; SendAll, started by Listen, writes the queue in order, so nothing leaves before Listen
 * runs. Each frame queued is owed on the wire until it is written or has failed.
 */
using System.Buffers.Binary;
using System.Net.Security;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;
using Services.Wires;

namespace Services;

/// <summary>Our end of one connection. It begins without a session, and gets a new one or the one that its client had before.</summary>
internal sealed class SessionLine(SessionServer server, Stream connection, SslStream stream, Wire wire)
{
    public const uint PingPong = 4;
    public const uint ConnectionError = 16;
    public const uint Acknowledgement = 32;
    public const uint Grant = 128;

    /// <summary>
    /// The length field counts the number and the flags, four bytes each, but not itself.
    /// </summary>
    private const int HeaderAfterLength = 8;

    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>();
    private ServedSession? session;

    /// <summary>
    /// Three big-endian fields, then the text in UTF-8. A text of "{}" has 2 bytes, so the length
    /// says 10, its bytes are 0, 0, 0, 10, and the whole frame takes 14.
    /// </summary>
    public static byte[] Frame(uint number, uint flags, string text)
    {
        var body = Encoding.UTF8.GetBytes(text);
        var header = new[] { (uint)body.Length + HeaderAfterLength, number, flags };
        return [.. header.SelectMany(field => new[] { (byte)(field >> 24), (byte)(field >> 16), (byte)(field >> 8), (byte)field }), .. body];
    }

    /// <summary>Returns at once.</summary>
    public void Send(uint number, uint flags, string text) => SendBytes(Frame(number, flags, text));

    public void SendBytes(byte[] bytes)
    {
        // Owed before it is queued, since SendAll may settle it at once on another thread. The
        // queue is unbounded and refuses only after it was completed; then nobody else would
        // settle the frame.
        wire.Owe();
        if (!outgoing.Writer.TryWrite(bytes))
            wire.Settle();
    }

    /// <remarks>The encryption stays until nobody uses it: ended under a reader, it may take that for our mistake.</remarks>
    public void Cut() => connection.Dispose();

    /// <summary>Ends it properly, after all that was sent.</summary>
    public void SayGoodbye() => outgoing.Writer.TryComplete();

    /// <summary>Until either side ends it.</summary>
    public async Task Listen()
    {
        var sending = SendAll();
        try
        {
            while (true)
            {
                var header = new byte[4 + HeaderAfterLength];
                await stream.ReadExactlyAsync(header);
                var body = new byte[BinaryPrimitives.ReadInt32BigEndian(header) - HeaderAfterLength];
                await stream.ReadExactlyAsync(body);
                Hear(BinaryPrimitives.ReadUInt32BigEndian(header.AsSpan(4)), BinaryPrimitives.ReadUInt32BigEndian(header.AsSpan(8)), Encoding.UTF8.GetString(body));
            }
        }
        finally
        {
            outgoing.Writer.TryComplete();
            Cut();
            // The queue is completed first, or SendAll would wait for more frames and this would
            // never return.
            await sending;
        }
    }

    private void Hear(uint number, uint flags, string text)
    {
        server.CountFrame();
        // Acknowledgements are counted as frames, but their text isn't parsed, and Ignored can't
        // hold them back.
        if (flags == Acknowledgement)
        {
            session!.Forget(number);
            return;
        }

        using var message = JsonDocument.Parse(text);
        var name = message.RootElement.GetProperty("name").GetString()!;
        if (name == "Ping")
            server.CountPing();
        if (server.Ignored.Contains(name))
            return;
        switch (name)
        {
            case "Ping":
                Send(0, PingPong, """{"name":"Pong","value":null}""");
                break;
            case "RequestSession":
                session = server.Grant(this);
                session.Hear(number, text);
                break;
            case "ReconnectSession":
                session = server.Find(message.RootElement.GetProperty("value").GetProperty("session").GetString());
                if (session is null)
                    Send(0, ConnectionError, "\"There is no such session.\"");
                else
                    session.Resume(this);
                break;
            default:
                session!.Hear(number, text);
                break;
        }
    }

    private async Task SendAll()
    {
        await foreach (var frame in outgoing.Reader.ReadAllAsync())
        {
            // What is left when the line has ended goes nowhere.
            await stream.WriteAsync(frame).AsTask().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            wire.Settle();
        }
        await stream.ShutdownAsync().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        Cut();
    }
}
