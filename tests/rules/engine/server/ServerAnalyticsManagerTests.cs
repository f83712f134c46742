/*
 * Posts analytics events to an HTTP listener on the loopback address and compares the request that
 * arrives, and the errors logged, with what is expected. The listener answers on a second thread
 * with the status of the test case. The other test sends to a port on which nothing listens.
 */
using System.Net;
using System.Net.Sockets;
using analytics;
using Vesk.analytics;

namespace Tests.Server;

public class ServerAnalyticsManagerTests
{
    private const string Complaint = "We caught an exception when attempting to write out ServerAnalyticsManager ";

    [TestCase(200, false)]
    [TestCase(500, true)]
    public void An_event_is_posted_and_a_refusal_is_logged(int status, bool complains)
    {
        using var collector = new HttpListener();
        var address = $"http://127.0.0.1:{FreePort()}/";
        collector.Prefixes.Add(address);
        collector.Start();
        // GetContext blocks until a request comes in, so the collector must wait on another thread
        // while this one posts.
        var received = Task.Run(() => Receive(collector, status));

        new ServerAnalyticsManager(address, "tricks").logAnalyticsMessage(new BaseAnalyticsMessage("Übung", []));

        // Result blocks until the request has been read. The umlaut shows that the body arrives as
        // UTF-8, which StreamReader assumes by default.
        Assert.That(received.Result, Is.EqualTo(
            ("POST", "application/x-www-form-urlencoded", """{"eventName":"Übung","game":"tricks"}""")));
        Assert.That(LoggedErrors.Take(), complains ? Has.One.StartsWith(Complaint) : Is.Empty);
    }

    [Test]
    public void A_collector_that_nobody_reaches_is_logged()
    {
        new ServerAnalyticsManager($"http://127.0.0.1:{FreePort()}/", "tricks").logAnalyticsMessage(new BaseAnalyticsMessage("x", []));

        Assert.That(LoggedErrors.Take(), Has.One.StartsWith(Complaint));
    }

    private static (string Method, string? Type, string Body) Receive(HttpListener collector, int status)
    {
        var context = collector.GetContext();
        using var reader = new StreamReader(context.Request.InputStream);
        var body = reader.ReadToEnd();
        context.Response.StatusCode = status;
        context.Response.Close();
        return (context.Request.HttpMethod, context.Request.ContentType, body);
    }

    private static int FreePort()
    {
        // Port 0 lets the system choose a free port. The probe gives it up on return, so that the
        // caller can bind it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
