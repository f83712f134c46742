/*
 * Runs a TrellSocket against loopback servers and checks what callers can rely on: messages whole
 * and in order, a definite end after errors, certificates, timeouts and pings. Tests of an open
 * session start from BeginSession and then let the server send frames, raw bytes or nothing. Tests
 * of connecting make their own sockets, because there Connect itself has to fail, stall or be
 * watched from the other end. A failure may show as an exception, in SocketError, as a null from
 * Read or in Logged, and each test pins down the ones that apply.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using Services;
using Vesk.json;
using zyv.core.trellServer;
using static Services.ServedSession;

namespace Tests;

public sealed class TrellSocketTests : SocketTest
{
    [TestCase(1)]
    [TestCase(13)]
    [TestCase(int.MaxValue)]
    public void Messages_arrive_whole_and_in_order_however_their_bytes_travel(int bytesAtOnce)
    {
        var socket = BeginSession();
        // Six frames give four messages. The empty body, the 12 and the empty bundle yield nothing
        // to the reader, and of these only the empty bundle is logged. The bundle of two is handed
        // out as b and then c, in its place between a and the long message.
        byte[] sent =
        [
            .. Frame(Salt("a")), .. Frame(""), .. Frame("12"), .. Frame("""{"name":"MessageBundleMessage","value":{"messages":[]}}"""),
            .. Frame($$$"""{"name":"MessageBundleMessage","value":{"messages":[{{{Salt("b")}}},{{{Salt("c")}}}]}}"""), .. Frame(Salt(new string('d', 20_000))),
        ];
        // With 1, even the headers are sent byte by byte; int.MaxValue is capped to the whole
        // array, which then goes out in one piece.
        foreach (var piece in sent.Chunk(Math.Min(bytesAtOnce, sent.Length)))
            Server.Sessions[0].SendBytes(piece);

        Assert.That(Enumerable.Range(0, 4).Select(_ => ((DigestSalt)socket.Read()!).Salt), Is.EqualTo(["a", "b", "c", new string('d', 20_000)]));
        Assert.That(Logged.Single(), Does.EndWith("Received empty MessageBundleMessage, ignoring."));
    }

    /// <summary>
    /// The numbers are length, message number and flags. The length counts the 8 bytes of the other
    /// two, so 7 is too short, and 9 leaves one byte of body: 37, the character 7, which flag 10
    /// marks as a connection error. With null the server says goodbye, and nothing may be logged.
    /// </summary>
    [TestCase("FFFFFFFF 00000001 00000000", SocketError.SocketError, "Packets larger than MAXINT not implemented.")]
    [TestCase("00000007 00000001 00000000", SocketError.SocketError, "A frame of 7 bytes is too short for its own header.")]
    [TestCase("00000009 00000001 00000010 37", SocketError.Success, "Received Connection Error 7")]
    [TestCase(null, SocketError.SocketError, null)]
    public void What_the_server_sends_last_is_still_read_and_then_the_session_is_over(string? bytes, SocketError error, string? logged)
    {
        var socket = BeginSession();
        // Sent ahead of the bad bytes, this message must still come out of Read before the end
        // shows.
        Server.Sessions[0].Send(new RequestedUsername());
        if (bytes is null)
            Server.Sessions[0].SayGoodbye();
        else
            Server.Sessions[0].SendBytes(Convert.FromHexString(bytes.Replace(" ", "")));

        Assert.That(socket.Read(), Is.TypeOf<RequestedUsername>());
        // The second null shows that reading past the end stays harmless and does not throw.
        Assert.That((socket.Read(), socket.Read(), socket.Active), Is.EqualTo(((object?)null, (object?)null, false)));
        Assert.That(socket.SocketError, Is.EqualTo(error));
        Assert.That(Logged.Select(entry => logged is not null && entry.Contains(logged)), logged is null ? Is.Empty : Is.EqualTo([true]));
    }

    [Test]
    public void A_damaged_body_ends_the_session_and_the_reader_hears_why()
    {
        var socket = BeginSession();
        // Flag 1 declares the body compressed, which this text is not. Unlike a bad header, which
        // makes Read return null, a bad body makes it throw.
        Server.Sessions[0].Say("no zlib", flags: 1);
        Assert.That(() => socket.Read(), Throws.InstanceOf<InvalidDataException>());
        Assert.That(socket.Active, Is.False);
    }

    [Test]
    public void A_failed_socket_may_be_tried_again_unless_it_was_to_close_and_a_connected_one_may_not()
    {
        var socket = MakeSocket();
        Server.GoAway();
        Assert.That(() => socket.Connect(Pinned(), closeOnThrow: false), Throws.InstanceOf<SocketException>());
        Server.ComeBack();
        // The same socket is used again, so the server has to come back on the port the socket was
        // made with.
        socket.Connect(Pinned(), closeOnThrow: false);
        // Here closeOnThrow does not close anything: the refused second call leaves the open
        // connection as it was, as the next line checks.
        Assert.That(() => socket.Connect(Pinned(), closeOnThrow: true), Throws.InvalidOperationException.With.Message.EqualTo("Connect already called on socket."));
        Assert.That(socket.IsConnected());

        Server.GoAway();
        var other = MakeSocket();
        Assert.That(() => other.Connect(Pinned(), closeOnThrow: true), Throws.InstanceOf<SocketException>());
        // The failure above has closed this socket for good, so the complaint is now about the
        // closing and no longer about the connection.
        Assert.That(() => other.Connect(Pinned(), closeOnThrow: true), Throws.InvalidOperationException.With.Message.EqualTo("This TrellSocket has already been closed!"));
    }

    /// <summary>
    /// 65536 is one more than the highest port. The constructor and Connect both run inside the
    /// assertion, so either of them may be the one to throw.
    /// </summary>
    [TestCase(null, 1, "Hostname null")]
    [TestCase("127.0.0.1", 65536, "Port number invalid.")]
    public void An_address_that_is_none_is_named(string? host, int port, string message) =>
        Assert.That(() => new TrellSocket(host, port).Connect(null, closeOnThrow: true), Throws.Exception.With.Message.EqualTo(message));

    [TestCase(true)]
    [TestCase(false)]
    public void A_server_whose_certificate_is_not_pinned_hears_nothing(bool isForged)
    {
        // In one case the certificate is forged after the pinned one and must fail the pin. In the
        // other nothing is pinned, and the server's own certificate must fail the ordinary check.
        using var forger = new SessionServer(isForged ? TestCertificate.Forge(Server.Certificate) : null);
        var socket = MakeSocket(forger.Port);
        // Written before connecting, so there is something waiting that would show up in Frames if
        // it were sent before the certificate is checked.
        socket.Write(new DigestSalt { Salt = "secret" });

        Assert.That(() => socket.Connect(isForged ? Pinned() : null, closeOnThrow: true), Throws.InstanceOf<AuthenticationException>());
        Assert.That(forger.Frames, Is.Zero);
    }

    [Test]
    public void The_server_hears_whom_we_want_and_who_we_are()
    {
        using var ours = TestCertificate.Make("player");
        // Port 0 lets the system choose a free port, so the real one is read from LocalEndpoint
        // after Start.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // A bare TLS server takes the place of the session server, because the test needs the host
        // name and the client certificate as the handshake delivers them. The callback accepts any
        // client certificate, so that the test's own one gets through.
        var greeting = Task.Run(async () =>
        {
            using var client = await listener.AcceptTcpClientAsync();
            await using var stream = new SslStream(client.GetStream());
            await stream.AuthenticateAsServerAsync(new SslServerAuthenticationOptions
            {
                ServerCertificate = Server.Certificate,
                ClientCertificateRequired = true,
                RemoteCertificateValidationCallback = (_, _, _, _) => true,
            });
            return (stream.TargetHostName, stream.RemoteCertificate?.Subject);
        });

        var options = Pinned();
        (options.TargetHost, options.ClientCertificates) = ("game.example.org", [ours]);
        MakeSocket(((IPEndPoint)listener.LocalEndpoint).Port).Connect(options, closeOnThrow: true);
        WaitUntil(() => greeting.IsCompleted);
        Assert.That(greeting.Result, Is.EqualTo(("game.example.org", "CN=player")));
    }

    [Test]
    public void Closing_ends_a_connection_that_never_opens_and_so_does_time()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        Host.StandsStill = null;
        foreach (var closes in new[] { true, false })
        {
            var socket = MakeSocket(((IPEndPoint)silent.LocalEndpoint).Port);
            var connecting = Task.Run(() => socket.Connect(null, closeOnThrow: false));
            // The connection is taken but its handshake is never answered, so Connect hangs until
            // it is closed or its time runs out, which must happen within the 31 seconds below.
            WaitUntil(silent.Pending);
            using var client = silent.AcceptTcpClient();
            if (closes)
                socket.Close();
            else
                Host.RunSeconds(31);
            WaitUntil(() => connecting.IsCompleted);

            // The task wraps what Connect threw in an AggregateException. Closing is told by its
            // message, running out of time by the socket error code.
            var failure = connecting.Exception!.InnerException!;
            Assert.That(closes ? failure.Message : ((SocketException)failure).SocketErrorCode.ToString(), Is.EqualTo(closes ? "This TrellSocket has already been closed!" : "TimedOut"));
        }
    }

    /// <summary>
    /// Answered pings come three times in 10 seconds. Without an answer the first stays the only
    /// one, and a latency of 7000 ms fits a ping sent after about 3 seconds whose waiting time is
    /// still being counted.
    /// </summary>
    [TestCase(true, 3, 0)]
    [TestCase(false, 1, 7000)]
    public void The_next_ping_waits_for_the_last_answer_and_the_latency_grows_meanwhile(bool answers, int pings, int latency)
    {
        // Set before the session begins, so that not even the first ping is answered.
        Server.Ignored = answers ? [] : ["Ping"];
        var socket = BeginSession();
        Host.RunSeconds(10);
        Assert.That(Server.Pings, Is.EqualTo(pings));
        Assert.That(socket.LatencyAverage, Is.EqualTo(latency).Within(150));
    }

    [Test]
    public void A_message_that_cannot_be_written_ends_the_session()
    {
        var socket = BeginSession();
        socket.Write(new Unwritable());
        // Write itself does not throw. The failure shows as a null from Read, an inactive socket
        // and a single log entry.
        Assert.That((socket.Read(), socket.Active, Logged.Count()), Is.EqualTo(((object?)null, false, 1)));
    }

    private static string Salt(string text) => JSON.ToJSON(new DigestSalt { Salt = text });

    private sealed class Unwritable
    {
        /// <summary>
        /// Throws as soon as the serializer reads it, so the message fails while it is being turned
        /// into JSON.
        /// </summary>
        [JsonName("text")] public string Text => throw new NotSupportedException();
    }
}
