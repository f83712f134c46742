using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http;
using Services.Wires;

namespace Services;

/// <summary>Our end of a player's websocket. Frames of text go in and out in their order.</summary>
internal sealed class Line(HttpContext context, WebSocket socket, Wire wire)
{
    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>();

    /// <summary>Returns at once. A line that is gone hears nothing.</summary>
    public void Say(string frame)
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
        var sending = Send();
        try
        {
            while (await Receive() is { } frame)
                await hear(frame);
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException or IOException)
        {
            // It was cut, by either side.
        }
        outgoing.Writer.Complete();
        await sending;
    }

    private async Task<string?> Receive()
    {
        var frame = new MemoryStream();
        var chunk = new byte[4096];
        while (true)
        {
            var fragment = await socket.ReceiveAsync(chunk, context.RequestAborted);
            if (fragment.MessageType == WebSocketMessageType.Close)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, context.RequestAborted);
                return null;
            }
            frame.Write(chunk, 0, fragment.Count);
            if (fragment.EndOfMessage)
                return Encoding.UTF8.GetString(frame.ToArray());
        }
    }

    private async Task Send()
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
