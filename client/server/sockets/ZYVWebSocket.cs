using System.Collections.Concurrent;
using Stage;
using Vesk.json;
using Debug = Logging.Debug;

namespace platform.websocket;

/// <summary>
/// The client's end of the lobby's or a match's websocket. It outlasts its connections: what is written while none is open
/// waits for the next. It knows nothing of what frames mean, and belongs to the main thread.
/// </summary>
public class ZYVWebSocket : IDisposable
{
    /// <summary>
    /// The frames that came while nobody listened to <see cref="OnMessage"/>. To take the socket over, lock this queue,
    /// subscribe, and empty it.
    /// </summary>
    public readonly ConcurrentQueue<byte[]> messageQueue = new();

    // By the order of writing, so that a text whose send has failed gets its place back.
    private readonly PriorityQueue<string, long> sendQueue = new();
    private long written;
    private WebSocketConnection? socket;

    public ZYVWebSocket(string url)
    {
        URL = url;
        socket = NewConnection();
    }

    /// <summary>What a handler writes leaves before all that was waiting: this is the place to tell the server who we are.</summary>
    public event EventHandler? OnOpen;

    /// <inheritdoc cref="WebSocketConnection.OnError"/>
    public event EventHandler<string>? OnError;

    public event EventHandler<byte[]>? OnMessage;

    /// <summary>After the connection's last frame. Also raised after <see cref="Dispose"/>.</summary>
    public event EventHandler<WebSocketCloseCode>? OnClose;

    public string URL { get; }

    /// <summary>Any thread may ask.</summary>
    public ConnectionState ReadyState => socket?.State ?? ConnectionState.Closed;

    /// <summary>Given up for good: nothing can be written any more.</summary>
    public bool IsDisposed { get; private set; }

    public bool IsConnected => ReadyState is ConnectionState.Open or ConnectionState.Closing;

    protected bool ProcessingMessageQueue { get; private set; }

    public bool ReadyToPing() => ReadyState == ConnectionState.Open;

    /// <summary>Sends nothing: a match has pings of its own, and the lobby needs none.</summary>
    public bool Ping() => true;

    /// <summary>For the first connection; later ones are made by <see cref="Reconnect"/>.</summary>
    public void Connect()
    {
        RefuseIfDisposed(nameof(Connect));
        socket!.Connect();
    }

    /// <summary>Nothing more is heard of the connection that it replaces, not even its close.</summary>
    public void Reconnect()
    {
        RefuseIfDisposed(nameof(Reconnect));
        Abandon(socket!);
        socket = NewConnection();
        socket.Connect();
    }

    /// <summary>Sends a text as it is, and anything else as JSON, as soon as a connection is open.</summary>
    public void Write(object? message)
    {
        RefuseIfDisposed(nameof(Write));
        if (TextOf(message) is not { } text)
            return;
        if (ReadyState == ConnectionState.Open)
            Send(text, written++);
        else
            sendQueue.Enqueue(text, written++);
    }

    /// <summary>The same, but over the connection that is open now or never: for whoever finds out what a break has swallowed.</summary>
    public void WriteOnce(object? message)
    {
        RefuseIfDisposed(nameof(WriteOnce));
        if (ReadyState == ConnectionState.Open && TextOf(message) is { } text)
            Send(text, place: null);
    }

    /// <summary>Ends the connection; <see cref="Reconnect"/> can make another.</summary>
    public void Close() => socket?.Close();

    /// <summary>For good. Texts that wait are not sent, and no further frame is delivered.</summary>
    public void Dispose()
    {
        IsDisposed = true;
        Close();
        socket = null;
        sendQueue.Clear();
        GC.SuppressFinalize(this);
    }

    private WebSocketConnection NewConnection()
    {
        var connection = new WebSocketConnection(URL);
        connection.OnOpen += HandleOpen;
        connection.OnClose += HandleClose;
        connection.OnError += HandleError;
        connection.OnMessage += HandleMessage;
        return connection;
    }

    private void Abandon(WebSocketConnection connection)
    {
        connection.OnOpen -= HandleOpen;
        connection.OnClose -= HandleClose;
        connection.OnError -= HandleError;
        connection.OnMessage -= HandleMessage;
        connection.Close();
    }

    private void HandleOpen()
    {
        var opened = socket!;
        ProcessingMessageQueue = true;
        try
        {
            OnOpen?.Invoke(this, EventArgs.Empty);
        }
        finally
        {
            Pump(opened);
        }
    }

    private void HandleClose(WebSocketCloseCode code)
    {
        ProcessingMessageQueue = false;
        OnClose?.Invoke(this, code);
    }

    private void HandleError(string text) => OnError?.Invoke(this, text);

    private void HandleMessage(byte[] frame)
    {
        if (IsDisposed)
            return;
        lock (messageQueue)
        {
            if (OnMessage is { } handlers)
                handlers(this, frame);
            else
                messageQueue.Enqueue(frame);
        }
    }

    /// <summary>One pass now, and one in every frame for as long as that connection is ours.</summary>
    private async void Pump(WebSocketConnection connection)
    {
        while (ProcessingMessageQueue && socket == connection)
        {
            while (connection.State == ConnectionState.Open && sendQueue.TryDequeue(out var text, out var place))
                Send(text, place);
            connection.DispatchMessageQueue();
            await Task.Yield();
        }
    }

    /// <param name="place">In which it waits for the next connection if this one breaks. None if it doesn't.</param>
    private async void Send(string text, long? place)
    {
        var connection = socket!;
        try
        {
            await connection.SendText(text);
        }
        catch (Exception exception) when (!IsDisposed)
        {
            // Until its end is noticed it would seem open, and fail with every text.
            if (connection.State == ConnectionState.Open)
            {
                Log.Warning($"The connection broke while something was being sent. {exception.Message}");
                connection.Close();
            }
            if (place is { } waiting)
                sendQueue.Enqueue(text, waiting);
        }
        catch (Exception)
        {
            // Whoever disposed of the socket has given the text up.
        }
    }

    private static string? TextOf(object? message)
    {
        try
        {
            return message is null or string ? (string?)message : JSON.ToJSON(message);
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
            return null;
        }
    }

    private void RefuseIfDisposed(string operation)
    {
        if (IsDisposed)
            throw new InvalidOperationException($"ZYVWebSocket.{operation} called after dispose!");
    }
}
