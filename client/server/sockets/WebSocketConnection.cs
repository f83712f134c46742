using System.Runtime.CompilerServices;
using Stage;
using zyv.core.networking;
using Debug = Logging.Debug;

namespace platform.websocket;

/// <summary>
/// One connection of a websocket, from its opening to its end, seen from the main thread. All events are raised there, and
/// <see cref="State"/> changes only there: nobody finds it closed before the last frame was delivered.
/// </summary>
/// <remarks>What a handler throws is logged and changes nothing.</remarks>
public sealed class WebSocketConnection(string url)
{
    private readonly Uri address = Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.Scheme is "ws" or "wss"
        ? uri
        : throw new ArgumentException("The address of a websocket begins with \"ws://\" or \"wss://\".", nameof(url));

    private WebSocketLine? line;
    private bool isUsed;
    private volatile ConnectionState state = ConnectionState.Closed;

    public event Action? OnOpen;

    /// <summary>A whole frame, text or binary. Raised by <see cref="DispatchMessageQueue"/>, and for the last ones before the close.</summary>
    public event Action<byte[]>? OnMessage;

    /// <summary>It could not be opened. The close follows.</summary>
    public event Action<string>? OnError;

    /// <summary>Raised once after every <see cref="Connect"/>.</summary>
    public event Action<WebSocketCloseCode>? OnClose;

    /// <summary>Any thread may ask.</summary>
    public ConnectionState State => state;

    /// <summary>Once. No event is raised within this call.</summary>
    public void Connect()
    {
        if (isUsed)
            throw new InvalidOperationException("A connection is opened once. Make a new one.");
        isUsed = true;
        state = ConnectionState.Connecting;
        if (ServerAddress.Objection(address, withSecrets: true) is { } objection)
            FailInNextFrame(objection);
        else
            Run(line = new WebSocketLine(address, Host.Current.Time));
    }

    /// <summary>Delivers the frames that have arrived by now.</summary>
    public void DispatchMessageQueue()
    {
        for (var left = line?.Frames.Count ?? 0; left > 0 && line!.Frames.TryRead(out var frame); left--)
            Raise(OnMessage, frame);
    }

    /// <summary>As one text frame. Texts leave in the order of the calls.</summary>
    public Task SendText(string text) => State == ConnectionState.Open
        ? line!.Send(text)
        : Task.FromException(new InvalidOperationException($"Nothing can be sent while the connection is {State}."));

    /// <summary>Begins to close it, or gives up opening it.</summary>
    public void Close()
    {
        if (State == ConnectionState.Open)
            _ = line!.SayGoodbye(WebSocketCloseCode.Normal);
        else if (State == ConnectionState.Connecting)
            line?.Cut();
        else
            return;
        state = ConnectionState.Closing;
    }

    private async void Run(WebSocketLine opening)
    {
        var failure = await InLaterFrame(opening.Open());
        if (failure is not null || State == ConnectionState.Closing)
        {
            opening.Traffic.End();
            Fail(failure);
            return;
        }

        opening.Traffic.BecomeOpenSocket();
        state = ConnectionState.Open;
        Raise(static handlers => handlers?.Invoke(), OnOpen);
        var code = await InLaterFrame(opening.Receive());
        opening.Traffic.End();
        state = ConnectionState.Closing;
        DispatchMessageQueue();
        state = ConnectionState.Closed;
        Raise(OnClose, code);
    }

    private async void FailInNextFrame(string reason)
    {
        await Task.Yield();
        Fail(reason);
    }

    private void Fail(string? reason)
    {
        var wasGivenUp = State == ConnectionState.Closing;
        state = ConnectionState.Closed;
        if (!wasGivenUp)
            Raise(OnError, reason!);
        Raise(OnClose, WebSocketCloseCode.Abnormal);
    }

    // Also when the work is done already: a handler that connects anew must not find itself called from within.
    private static ConfiguredTaskAwaitable<T> InLaterFrame<T>(Task<T> work) =>
        work.ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);

    private static void Raise<T>(Action<T>? handlers, T argument)
    {
        try
        {
            handlers?.Invoke(argument);
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
        }
    }
}
