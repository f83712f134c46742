using System.Text;
using platform.websocket;
using Stage;
using zyv.core.platform.authentication;
using zyv.core.platform.json;
using zyv.core.platform.websocket.incoming;
using zyv.core.platform.websocket.outgoing;
using Debug = Logging.Debug;

namespace zyv.core.platform.websocket;

/// <summary>
/// The player's line to the friends service. It logs in by itself on every new connection, and hands whatever it hears to its
/// <see cref="Dispatcher"/>. It doesn't reconnect: its owner hears of a <see cref="SocketDisconnected"/> and decides.
/// </summary>
public sealed class PlatformWebSocket : IDisposable
{
    private readonly string url;
    private readonly string client;
    private readonly bool logEnabled;
    private readonly Queue<OutgoingWebSocketMessage> outgoingQueue = new();
    private WebSocketConnection? connection;
    private PlatformToken? token;

    /// <param name="url">Where the service is.</param>
    /// <param name="client">What this game is called there.</param>
    /// <param name="logEnabled">Whether the log tells which messages travel. What they say, it never tells.</param>
    public PlatformWebSocket(string url, string client, bool logEnabled)
    {
        (this.url, this.client, this.logEnabled) = (url, client, logEnabled);
        Log.Info($"PlatformWebSocket: url: '{url}'");
        Dispatcher.AddHandler<Authenticated>(HandleAuthenticated);
        Dispatcher.AddHandler<SocketDisconnected>(HandleDisconnected);
    }

    public enum SocketState
    {
        Disconnected = 0,
        Connecting = 1,

        /// <summary>But the service has not yet accepted the login.</summary>
        Connected = 2,
        Authenticated = 3,
        Closing = 4,
        Disposed = 5,
    }

    /// <summary>
    /// It moves as the <see cref="Dispatcher"/> delivers, in the order of the messages. So whoever hears one finds the state in
    /// which it was said, even if the connection has ended since.
    /// </summary>
    public SocketState State { get; private set; }

    public bool Connected => State is SocketState.Connected or SocketState.Authenticated;

    public IMessageDispatcher Dispatcher { get; } = new TypedMessageDispatcher();

    /// <summary>No effect unless it is disconnected.</summary>
    public void Connect(PlatformToken? token)
    {
        this.token = token;
        if (State != SocketState.Disconnected)
            return;

        connection = new WebSocketConnection(url);
        connection.OnOpen += HandleOpen;
        connection.OnMessage += HandleMessage;
        connection.OnClose += HandleClose;
        State = SocketState.Connecting;
        connection.Connect();
    }

    /// <summary>Sends it, or logs why it can't be sent now.</summary>
    public void Write(OutgoingWebSocketMessage message)
    {
        if (State is SocketState.Disconnected or SocketState.Closing or SocketState.Disposed)
        {
            Debug.LogError("Trying to send a message when the socket is disconnected!");
        }
        else if (message.RequiresAuthentication && State != SocketState.Authenticated)
        {
            Debug.LogError("Trying to send a message that requires authentication before the user is authenticated!");
        }
        else
        {
            outgoingQueue.Enqueue(message);
            if (Connected)
                SendQueue();
        }
    }

    /// <summary>Begins to say goodbye, or gives up connecting.</summary>
    public void Disconnect()
    {
        Log.Info($"PlatformWebSocket.Disconnect State: {State}");
        if (State is SocketState.Disconnected or SocketState.Disposed)
            return;
        State = SocketState.Closing;
        connection!.Close();
    }

    /// <summary>Counts the connection as lost, for whoever knows better than the network.</summary>
    public void Abandon()
    {
        LetGo();
        Dispatcher.QueueMessage(new SocketDisconnected());
    }

    /// <summary>Says goodbye without waiting for an answer. Nothing more is heard, not even the end of the connection.</summary>
    public void Dispose()
    {
        State = SocketState.Disposed;
        Dispatcher.Dispose();
        LetGo();
    }

    private void LetGo()
    {
        if (connection is null)
            return;
        connection.OnOpen -= HandleOpen;
        connection.OnMessage -= HandleMessage;
        connection.OnClose -= HandleClose;
        connection.Close();
    }

    private void HandleOpen()
    {
        State = SocketState.Connected;
        Send(new Authenticate(client, token));
        SendQueue();
        Dispatcher.QueueMessage(new SocketConnected());
        DeliverFrames(connection!);
    }

    /// <summary>The connection itself delivers the last ones before its close.</summary>
    private async void DeliverFrames(WebSocketConnection open)
    {
        while (open.State == ConnectionState.Open)
        {
            open.DispatchMessageQueue();
            await Task.Yield();
        }
    }

    /// <summary>A frame that can't be read is logged by the connection, and costs no other.</summary>
    private void HandleMessage(byte[] frame)
    {
        var envelope = JsonHelper.Deserialize<WebSocketMessage>(Encoding.UTF8.GetString(frame));
        if (envelope is not { Type: { } name, Body: { } body })
            throw new InvalidDataException("The friends service has sent a message without a name or a body.");

        LogPassing("received", name);
        if (PlatformMessageTypes.GetType(name) is not { } type)
            return;
        var message = (TypedMessage)Activator.CreateInstance(type)!;
        PlatformUtil.SetFieldsFromDictionary(type, message, body);
        Dispatcher.QueueMessage(message);
    }

    private void HandleClose(WebSocketCloseCode code) =>
        Dispatcher.QueueMessage(new SocketDisconnected { Clean = code == WebSocketCloseCode.Normal });

    private void HandleAuthenticated(Authenticated message)
    {
        if (State == SocketState.Connected)
            State = SocketState.Authenticated;
    }

    private void HandleDisconnected(SocketDisconnected message)
    {
        State = SocketState.Disconnected;
        outgoingQueue.Clear();
    }

    private void SendQueue()
    {
        while (outgoingQueue.TryDequeue(out var message))
            Send(message);
    }

    private async void Send(OutgoingWebSocketMessage message)
    {
        try
        {
            LogPassing("sent", message.Type!);
            await connection!.SendText(JsonHelper.SerializeApi(message));
        }
        catch (Exception exception)
        {
            Log.Warning($"The friends service wasn't told \"{message.Type}\": {exception.Message}");
        }
    }

    private void LogPassing(string way, string name)
    {
        if (logEnabled)
            Log.Info($"Friends service: {way} {name}");
    }
}
