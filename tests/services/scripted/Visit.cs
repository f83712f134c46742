using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using Services.Wires;

namespace Services;

/// <summary>One request to a <see cref="LocalServer"/>, and the ways to answer it.</summary>
public sealed class Visit
{
    private const string WebSocketSalt = "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";

    private readonly Stream stream;
    private readonly Wire wire;
    private readonly ConcurrentQueue<string> heard = new();
    private volatile bool hasHungUp;

    private Visit(Stream stream, Wire wire, string[] head)
    {
        (this.stream, this.wire) = (stream, wire);
        (Method, Target) = (head[0].Split(' ')[0], head[0].Split(' ')[1]);
        Headers = head[1..].Select(line => line.Split(": ", 2)).ToDictionary(pair => pair[0], pair => pair[1], StringComparer.OrdinalIgnoreCase);
    }

    public string Method { get; }

    /// <summary>Path and query.</summary>
    public string Target { get; }

    public IReadOnlyDictionary<string, string> Headers { get; }

    public string Body { get; private set; } = "";

    /// <summary>The frames that <see cref="Listen"/> has received.</summary>
    public IReadOnlyList<string> Heard => [.. heard];

    /// <summary>The connection has been closed. What the client does is noticed only while the script reads or writes.</summary>
    public bool HasHungUp => hasHungUp;

    /// <summary>A whole, orderly answer.</summary>
    public Task Answer(int status, string body = "", params string[] headers) => Write(
        $"HTTP/1.1 {status} Status\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n"
        + $"{string.Concat(headers.Select(header => header + "\r\n"))}\r\n{body}");

    public Task Write(string text) => Write(Encoding.UTF8.GetBytes(text));

    public Task Write(byte[] bytes) => stream.WriteAsync(bytes).AsTask();

    /// <summary>Says nothing until the client hangs up.</summary>
    public async Task Stall()
    {
        TakeTime();
        var ignored = new byte[4096];
        while (await stream.ReadAsync(ignored) > 0)
        {
        }
        NoteHangUp();
    }

    /// <summary>Ends the connection without a word, whatever the script is doing.</summary>
    public void Cut()
    {
        NoteHangUp();
        stream.Dispose();
    }

    /// <summary>From now on the host's clock runs, although the answer isn't whole.</summary>
    public void TakeTime() => wire.Hold();

    /// <summary>Agrees to be a websocket.</summary>
    public async Task<WebSocket> Upgrade()
    {
        wire.BecomeSocket();
        var proof = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(Headers["Sec-WebSocket-Key"] + WebSocketSalt)));
        await Write($"HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {proof}\r\n\r\n");
        return WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    }

    /// <summary>Keeps the client's frames in <see cref="Heard"/> until it says goodbye, and answers that.</summary>
    public async Task Listen(WebSocket socket)
    {
        while (await socket.Hear() is { } frame)
            heard.Enqueue(frame);
        if (socket.State == WebSocketState.CloseReceived)
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
        NoteHangUp();
    }

    internal static async Task<Visit> Read(Stream stream, Wire wire)
    {
        // Byte by byte, so as to take nothing of what follows the head.
        List<byte> head = [];
        var next = new byte[1];
        while (head is not [.., 13, 10, 13, 10])
        {
            await stream.ReadExactlyAsync(next);
            head.Add(next[0]);
        }

        var visit = new Visit(stream, wire, Encoding.UTF8.GetString([.. head]).Split("\r\n", StringSplitOptions.RemoveEmptyEntries));
        var body = new byte[int.Parse(visit.Headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0)
            await stream.ReadExactlyAsync(body);
        visit.Body = Encoding.UTF8.GetString(body);
        return visit;
    }

    internal void NoteHangUp() => hasHungUp = true;
}
