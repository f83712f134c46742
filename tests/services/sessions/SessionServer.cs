using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using Services.Wires;
using Vesk.json;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>
/// A game server that is reached by an encrypted TCP connection: it grants sessions, resumes them on another connection, and logs
/// players in. All else it answers as a test says.
/// </summary>
/// <remarks>Its frames are written by code of its own. One shared with the client would hide its faults.</remarks>
public sealed class SessionServer : IDisposable
{
    /// <summary>Making one takes longer than most tests.</summary>
    private static readonly Lazy<X509Certificate2> usualCertificate = new(() => TestCertificate.Make());

    private readonly CancellationTokenSource stopped = new();
    private readonly ConcurrentQueue<Exception> mistakes = [];
    private readonly ConcurrentDictionary<string, Action<ServedSession, JsonElement>> answers = [];
    private readonly ConcurrentQueue<ServedSession> sessions = [];
    private readonly AccountBook accounts = new();
    private TcpListener listener;
    private int frames;
    private int pings;

    public SessionServer(X509Certificate2? certificate = null)
    {
        Certificate = certificate ?? usualCertificate.Value;
        listener = Listen(port: 0);
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        // Nobody confirms it: the client learns only from it that it has to.
        On("RequestSession", (session, _) => session.Say(
            JSON.ToJSON(new GrantedSession { Version = "1", ServerTime = Time, Options = Options, Session = session.Name }), number: 0));
        new SessionLogin(accounts).Open(this);
    }

    public int Port { get; }

    /// <summary>A client must pin it, since nobody else vouches for us.</summary>
    public X509Certificate2 Certificate { get; }

    /// <summary>Go along with each grant, and hold for us as well.</summary>
    public Dictionary<string, string> Options { get; } = [];

    /// <summary>In milliseconds since 1970, as a grant tells it.</summary>
    public long Time { get; set; } = 1_000;

    /// <summary>How many bytes a new connection carries, counted both ways and encrypted, before it is cut. None or 0 is for ever.</summary>
    public Func<int>? BytesUntilCut { get; set; }

    /// <summary>The names of messages that get no answer, such as "Ping", "RequestSession" or "ReconnectSession".</summary>
    public IReadOnlyCollection<string> Ignored { get; set; } = [];

    /// <summary>All that were granted, the oldest first. A resumed one is the same.</summary>
    public IReadOnlyList<ServedSession> Sessions => [.. sessions];

    /// <summary>How many frames have come, of whatever kind.</summary>
    public int Frames => Volatile.Read(ref frames);

    /// <summary>How many of them were pings, answered or not.</summary>
    public int Pings => Volatile.Read(ref pings);

    public Account AddAccount(string email, string password, string screenName) => accounts.Add(email, password, screenName);

    /// <summary>What the account service gave to that player.</summary>
    public PlatformToken TokenOf(Account account) => accounts.Sign(account, DateTimeOffset.UnixEpoch, "127.0.0.1");

    /// <summary>Says what happens when a message of that name comes.</summary>
    /// <param name="answer">Gets the message's value. It runs on another thread.</param>
    public void On(string message, Action<ServedSession, JsonElement> answer) => answers[message] = answer;

    /// <summary>From now on connections are refused, and all that are open are cut.</summary>
    public void GoAway()
    {
        listener.Stop();
        foreach (var session in sessions)
            session.Cut();
    }

    public void ComeBack() => listener = Listen(Port);

    /// <summary>Cuts all connections, and fails if an answer did: its test may have passed for the wrong reason.</summary>
    public void Dispose()
    {
        listener.Stop();
        stopped.Cancel();
        if (!mistakes.IsEmpty)
            throw new AggregateException("The server has failed.", mistakes);
    }

    internal void CountFrame() => Interlocked.Increment(ref frames);

    internal void CountPing() => Interlocked.Increment(ref pings);

    internal Action<ServedSession, JsonElement>? AnswerTo(string message) => answers.GetValueOrDefault(message);

    internal ServedSession Grant(SessionLine line)
    {
        var session = new ServedSession(this, $"session {sessions.Count + 1}", line);
        sessions.Enqueue(session);
        return session;
    }

    internal ServedSession? Find(string? session) => sessions.FirstOrDefault(each => each.Name == session);

    private TcpListener Listen(int port)
    {
        var opened = new TcpListener(IPAddress.Loopback, port);
        opened.Start();
        Task.Run(async () =>
        {
            while (true)
            {
                var client = await opened.AcceptTcpClientAsync(stopped.Token);
                _ = Task.Run(() => Serve(client));
            }
        });
        return opened;
    }

    private async Task Serve(TcpClient client)
    {
        using var connection = client;
        using var endWithServer = stopped.Token.Register(client.Dispose);
        try
        {
            client.NoDelay = true;
            var bare = client.GetStream();
            await using var watched = Wire.AtServer(bare, bare, client.Client.RemoteEndPoint, client.Client.LocalEndPoint, out var wire);
            await using var stream = new SslStream(BytesUntilCut?.Invoke() is { } bytes and > 0 ? new BrittleStream(watched, bytes) : watched);
            wire.BecomeSocket();
            await stream.AuthenticateAsServerAsync(Certificate);
            await new SessionLine(this, watched, stream, wire).Listen();
        }
        catch (Exception exception) when (exception is IOException or AuthenticationException or ObjectDisposedException || stopped.IsCancellationRequested)
        {
            // The client doesn't trust us, or either side has ended it.
        }
        catch (Exception exception)
        {
            mistakes.Enqueue(exception);
        }
    }
}
