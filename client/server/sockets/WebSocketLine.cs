using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using zyv.core.networking;

namespace platform.websocket;

/// <summary>The work behind a <see cref="WebSocketConnection"/>. Each call returns at once, and goes on away from the main thread.</summary>
internal sealed class WebSocketLine(Uri address, TimeProvider time)
{
    /// <summary>Far more than the state of a whole match. A frame without an end must not fill the memory.</summary>
    public const int MostBytesInFrame = 16 << 20;

    /// <summary>With so many unread, the server has to wait: a flood is spread over the game's frames.</summary>
    public const int MostFramesWaiting = 1024;

    /// <summary>Only the last resort: those who connect have shorter limits of their own, and reasons to give for them.</summary>
    public static readonly TimeSpan TimeToOpen = TimeSpan.FromMinutes(2);

    public static readonly TimeSpan TimeToClose = TimeSpan.FromSeconds(5);

    private const int ChunkSize = 4096;

    private readonly Channel<byte[]> frames = Channel.CreateBounded<byte[]>(MostFramesWaiting);
    private readonly CancellationTokenSource givenUp = new(TimeToOpen, time);
    private readonly Lock sending = new();
    private ClientWebSocket socket = null!;
    private Task lastSend = Task.CompletedTask;

    /// <summary>
    /// On a silent line, the other end is asked for a sign of life, and has as long again to answer. A line that only listens would never
    /// find out that the other end is gone, as after a sleep of the device, and a router forgets one that says nothing for long.
    /// </summary>
    public TimeSpan TimeBetweenSigns { get; init; } = TimeSpan.FromSeconds(20);

    /// <summary>It rests while the socket is open, and ends when the main thread has heard of the end.</summary>
    public Traffic Traffic { get; } = Traffic.Begin();

    /// <summary>Whole ones, however many fragments they came in.</summary>
    public ChannelReader<byte[]> Frames => frames.Reader;

    /// <returns>Why it didn't open; none if it did.</returns>
    public Task<string?> Open() => Task.Run(async () =>
    {
        try
        {
            givenUp.Token.Register(Traffic.GiveUp);
            socket = new ClientWebSocket { Options = { KeepAliveInterval = TimeBetweenSigns, KeepAliveTimeout = TimeBetweenSigns } };
            await socket.ConnectAsync(address, SharedHttpClient.Instance, givenUp.Token);
            givenUp.CancelAfter(Timeout.InfiniteTimeSpan);
            givenUp.Token.Register(socket.Dispose);
            return null;
        }
        catch (Exception exception)
        {
            var reason = givenUp.IsCancellationRequested ? "The connection timed out." : SharedHttpClient.Describe(exception);
            Cut();
            return reason;
        }
    });

    /// <summary>Fills <see cref="Frames"/> until the connection ends.</summary>
    public Task<WebSocketCloseCode> Receive() => Task.Run(async () =>
    {
        try
        {
            var code = await ReceiveFrames();
            _ = AnswerAndCut(code);
            return code;
        }
        catch (Exception)
        {
            Cut();
            return WebSocketCloseCode.Abnormal;
        }
    });

    public Task Send(string text) =>
        InTurn(() => socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, givenUp.Token));

    /// <summary>After all that was sent before. <see cref="Receive"/> ends when the server answers, or has had its time to.</summary>
    public async Task SayGoodbye(WebSocketCloseCode code)
    {
        givenUp.CancelAfter(TimeToClose);
        // It fails if goodbye was said already or the connection is lost, and then there is nothing more to do.
        await InTurn(() => socket.CloseOutputAsync((WebSocketCloseStatus)code, null, givenUp.Token))
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    }

    /// <summary>Ends it without a word.</summary>
    public void Cut()
    {
        Traffic.GiveUp();
        givenUp.CancelAsync();
    }

    private async Task<WebSocketCloseCode> ReceiveFrames()
    {
        var frame = new ArrayBufferWriter<byte>();
        while (true)
        {
            var fragment = await socket.ReceiveAsync(frame.GetMemory(ChunkSize), givenUp.Token);
            if (fragment.MessageType == WebSocketMessageType.Close)
                return (WebSocketCloseCode)(socket.CloseStatus ?? WebSocketCloseStatus.Empty);

            frame.Advance(fragment.Count);
            if (frame.WrittenCount > MostBytesInFrame)
                return WebSocketCloseCode.TooBig;
            if (!fragment.EndOfMessage)
                continue;
            await frames.Writer.WriteAsync(frame.WrittenSpan.ToArray(), givenUp.Token);
            frame.ResetWrittenCount();
        }
    }

    private async Task AnswerAndCut(WebSocketCloseCode code)
    {
        await SayGoodbye(code == WebSocketCloseCode.TooBig ? code : WebSocketCloseCode.Normal);
        Cut();
    }

    /// <summary>The socket takes one send at a time.</summary>
    private Task InTurn(Func<Task> send)
    {
        var leaving = Traffic.Begin();
        lock (sending)
            lastSend = lastSend.ContinueWith(_ => send(), TaskScheduler.Default).Unwrap();
        lastSend.ContinueWith(_ => leaving.End(), TaskScheduler.Default);
        return lastSend;
    }
}
