using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http;
using Services.Wires;

namespace Services;

/// <summary>Our end of a player's websocket. Frames of text go in and out in their order.</summary>
/// <param name="road">None is the usual one, on which nothing happens.</param>
internal sealed class Line(HttpContext context, WebSocket socket, Wire wire, IRoad? road, TimeProvider time)
{
    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>();

    /// <summary>Nobody else holds them, and a timer that is forgotten never rings.</summary>
    private readonly ConcurrentDictionary<object, ITimer> onTheWay = [];
    private volatile bool hasEnded;

    /// <summary>Returns at once. A line that is gone hears nothing.</summary>
    public void Say(string frame)
    {
        if (road is null)
            Send(frame);
        else
            Travel(road.ToPlayer(frame), Send);
    }

    private void Send(string frame)
    {
        wire.Owe();
        if (!outgoing.Writer.TryWrite(frame))
            wire.Settle();
    }

    /// <summary>Ends it without a word.</summary>
    public void Cut()
    {
        wire.Owe();
        context.Abort();
    }

    /// <summary>Until either side ends it.</summary>
    public async Task Listen(Func<string, Task> hear)
    {
        var sending = SendAll();
        try
        {
            while (await socket.Hear(context.RequestAborted) is { } frame)
            {
                if (road is null)
                    await hear(frame);
                else
                    Travel(road.ToServices(frame), late => hear(late));
            }
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException or IOException)
        {
            // It was cut, by either side.
        }
        hasEnded = true;
        outgoing.Writer.Complete();
        await sending;
    }

    /// <summary>If the player has said it.</summary>
    public async Task SayGoodbye()
    {
        if (socket.State == WebSocketState.CloseReceived)
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, context.RequestAborted);
    }

    private void Travel(IEnumerable<(string Frame, TimeSpan Delay)> frames, Action<string> arrive)
    {
        foreach (var (frame, delay) in frames)
        {
            if (delay <= TimeSpan.Zero)
            {
                arrive(frame);
                continue;
            }
            var journey = new object();
            onTheWay[journey] = time.CreateTimer(_ =>
            {
                if (onTheWay.TryRemove(journey, out var timer))
                    timer.Dispose();
                if (!hasEnded)
                    arrive(frame);
            }, null, delay, Timeout.InfiniteTimeSpan);
        }
    }

    private async Task SendAll()
    {
        await foreach (var frame in outgoing.Reader.ReadAllAsync())
        {
            // What is left when the line has ended goes nowhere.
            if (socket.State == WebSocketState.Open)
                await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, endOfMessage: true, context.RequestAborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            wire.Settle();
        }
    }
}
