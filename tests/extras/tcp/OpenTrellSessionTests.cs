/*
 * Checks how OpenTrellSession ends, from a granted session to each way of failing. Most tests
 * first change how the test server behaves, then run the command and read its Status, where a
 * failure appears as an exception instead of being thrown. The two timeouts execute the command
 * themselves, because they have to let time pass while it is still waiting.
 */
using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;
using Services;
using zyv.core;
using zyv.core.commands;
using zyv.core.trellServer;

namespace Tests;

public sealed class OpenTrellSessionTests : SessionServerTest
{
    [Test]
    public void A_session_knows_what_the_server_has_granted()
    {
        Server.Options["ReconnectEnabled"] = "true";
        ClientVersion.Version = "4.2";

        var session = OpenSession("sha1");
        Host.StandsStill = null;
        // The session's server time has to run on with the frames, up to 2,500 after these 45.
        Host.RunFrames(45);

        Assert.That((session.Version, session.ServerTimeNow(), session.Options["ReconnectEnabled"]), Is.EqualTo(("1", new TrellTime(2_500), "true")));
        Assert.That(Server.Sessions.Single().Heard.Single(), Does.Contain("\"countryCode\":\"en_US\"").And.Contain("\"clientVersion\":\"4.2\""));
    }

    [Test]
    public void A_server_whose_certificate_is_not_pinned_hears_nothing_from_us()
    {
        var forged = TestCertificate.Forge(Server.Certificate);

        // Only the forged certificate is pinned, so the real server does not match. It must end up
        // with no session at all, which shows that the opening stopped before the request.
        var opening = Open(new SocketOptions { ServerCertificates = [forged] });

        Assert.That(opening.Status().Exception, Is.InstanceOf<AuthenticationException>());
        Assert.That((opening.Session, Server.Sessions.Count), Is.EqualTo((default(TrellSession), 0)));
    }

    [Test]
    public void A_server_may_want_a_newer_client_instead()
    {
        // Replaces the server's usual answer. Any reply but the expected one ends the opening, and
        // its name goes into the message.
        Server.On("RequestSession", (session, _) => session.Say("""{"name":"UpgradeClient","value":{"reason":"error.too_old"}}"""));

        Assert.That(Open(Pinned()).Status().Exception?.Message, Does.EndWith("Its answer: UpgradeClient"));
    }

    [Test]
    public void A_server_that_grants_nothing_is_given_up()
    {
        Server.Ignored = ["RequestSession"];
        var opening = new OpenTrellSession("127.0.0.1", Server.Port, ["sha1"], Pinned());
        CommandUtil.Execute(opening);

        // Await lets no time pass, so the request has surely arrived before the 31 seconds that
        // exceed the client's patience.
        Await(() => Server.Frames == 1);
        Host.RunSeconds(31);
        Await(() => opening.Completed);

        Assert.That(opening.Status().Exception?.Message, Does.EndWith("Its answer: none"));
    }

    [Test]
    public void A_server_that_says_nothing_at_all_takes_too_long()
    {
        // Port 0 has the system pick a free port. The listener never accepts, so the connection is
        // only pending and the client gets no answer.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        Host.StandsStill = null;
        var opening = new OpenTrellSession("127.0.0.1", ((IPEndPoint)silent.LocalEndpoint).Port, ["sha1"]);
        CommandUtil.Execute(opening);

        Await(silent.Pending);
        Host.RunSeconds(31);
        Await(() => opening.Completed);

        Assert.That((opening.Status().Exception as SocketException)?.SocketErrorCode, Is.EqualTo(SocketError.TimedOut));
    }

    /// <summary>
    /// Returns the finished command whether it succeeded or not, while OpenSession would fail the
    /// test on an error.
    /// </summary>
    private OpenTrellSession Open(SocketOptions options) => Run(new OpenTrellSession("127.0.0.1", Server.Port, ["sha1"], options));
}
