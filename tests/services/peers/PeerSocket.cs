using System.Net.WebSockets;
using Services.Wires;

namespace Services;

/// <summary>A websocket of somebody who is no real game. The faults spare it.</summary>
internal sealed class PeerSocket : IDisposable
{
    // Only so that a broken test ends.
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private static readonly HttpMessageInvoker network = new(new SocketsHttpHandler
    {
        UseProxy = false,
        PlaintextStreamFilter = static (connection, _) => ValueTask.FromResult(Wire.AtPeer(connection.PlaintextStream)),
    });

    private readonly ClientWebSocket socket = new();
    private readonly SemaphoreSlim sending = new(1);
    private readonly Task listening;

    /// <param name="hear">Is handed each frame, one after the other.</param>
    public PeerSocket(Uri service, Func<string, Task> hear)
    {
        socket.Options.SetRequestHeader(Door.SparedHeader, "yes");
        Do(() => socket.ConnectAsync(service, network, default));
        listening = Task.Run(() => Listen(hear));
    }

    /// <summary>Not on the test's own thread, where awaited work goes on only in frames.</summary>
    public static void Do(Func<Task> work) => Task.Run(work).WaitAsync(patience).GetAwaiter().GetResult();

    public async Task Send(string frame)
    {
        await sending.WaitAsync();
        try
        {
            await socket.Say(frame);
        }
        finally
        {
            sending.Release();
        }
    }

    /// <summary>Says good-bye, and returns when the other side has heard it.</summary>
    public void Close()
    {
        Do(() => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default));
        Do(() => listening);
        Dispose();
    }

    public void Dispose() => socket.Dispose();

    private async Task Listen(Func<string, Task> hear)
    {
        try
        {
            while (await socket.Hear() is { } frame)
                await hear(frame);
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // The services have ended, or we have.
        }
        finally
        {
            // Or the test's clock would wait for what we still have to say.
            Dispose();
        }
    }
}
