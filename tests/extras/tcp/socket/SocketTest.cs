/*
 * Gives each test its own SessionServer and cleans up after it. BeginSession is the usual way in:
 * it sets options on the server, connects with the server's certificate pinned, requests a session
 * and hands the grant to the socket. Tests that need Connect itself to fail or stall use
 * MakeSocket and Pinned directly.
 */
using Services;
using zyv.core.trellServer;
using zyv.core.trellServer.messages;
using static localization.TextLocalization;

namespace Tests;

/// <summary>For tests of a socket against a real server, and of all that stands on it.</summary>
public abstract class SocketTest : ServerTest
{
    private readonly List<TrellSocket> sockets = [];

    protected SessionServer Server { get; private set; } = null!;

    [SetUp]
    public void StartServer() => Server = new SessionServer();

    [TearDown]
    public void StopServer()
    {
        // Also reaches sockets that a test has closed already, so Close must bear a second call.
        sockets.ForEach(socket => socket.Close());
        sockets.Clear();
        Server.Dispose();
    }

    protected TrellSocket MakeSocket(int? port = null)
    {
        sockets.Add(new TrellSocket("127.0.0.1", port ?? Server.Port));
        return sockets[^1];
    }

    protected SocketOptions Pinned() => new() { ServerCertificates = [Server.Certificate] };

    /// <summary>Connects, and takes over what the server grants.</summary>
    protected TrellSocket BeginSession(params (string Key, string Value)[] options)
    {
        // The options have to be set before the request is written, because the grant read below
        // carries them back.
        foreach (var (key, value) in options)
            Server.Options[key] = value;
        var socket = MakeSocket();
        socket.Connect(Pinned(), closeOnThrow: true);
        socket.Write(Outgoing.RequestSession(Locale.en_US, "1.0", new Dictionary<string, string>()));
        var grant = (GrantedSession)socket.Read()!;
        socket.Session = grant.Session!;
        socket.SetClientOptions(grant.Options);
        return socket;
    }
}
