/*
 * Sends HttpWebRequestCommand to a local ContentServer that can stall, cut or withhold things on
 * demand. A command is executed once, and then the host is run until it completes, since its
 * outcome is read from properties and not thrown. Start begins a ranged request and returns at
 * once, while Run executes a command if need be and waits for its end. The server is made anew for
 * each test, so trouble set up in one does not reach the next.
 */
using System.Net;
using Services;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.networking.commands;

namespace Tests;

public sealed class HttpWebRequestCommandTests : ServerTest
{
    /// <summary>
    /// The bytes repeat only after 256, because 7 is odd, so a part put in the wrong place by any
    /// other distance shows up in the comparison.
    /// </summary>
    private readonly byte[] file = [.. Enumerable.Range(0, 20000).Select(index => (byte)(index * 7))];
    private ContentServer server = null!;

    [SetUp]
    public void StartServer()
    {
        server = new ContentServer();
        server.Put("/file", file, "x-version: 3");
    }

    [TearDown]
    public void StopServer() => server.Dispose();

    [Test]
    public void A_file_is_continued_and_what_it_held_already_counts_as_progress()
    {
        var output = new MemoryStream();
        output.Write(file, 0, 10000);
        // The server falls silent after 5000 more bytes, which leaves time to look at a request
        // that is under way.
        server.StallNext(after: 5000);

        var first = Start(output, from: 10000);
        // 10000 bytes held and 5000 received make 15000 of 20000, or 0.75. Counting the received
        // part alone would give 0.5 of what was asked for.
        Host.RunUntil(() => first.Progress >= 0.75f);
        Assert.That((first.Progress, first.AverageBytesReadPerSecond > 0), Is.EqualTo((0.75f, true)));
        first.Interrupted();
        Host.RunUntil(() => first.Completed);
        // An interruption is no success, but it leaves no exception either, and the command has
        // closed the output.
        Assert.That((first.Succeeded, first.Exception, output.CanWrite), Is.EqualTo((false, (Exception?)null, false)));

        // The first stream is closed, so its bytes go into a new one, whose position then stands
        // at 15000, where the second request continues.
        var rest = new MemoryStream();
        rest.Write(output.ToArray());
        var second = Run(Start(rest, from: 15000));

        Assert.That((second.Succeeded, second.Progress, second.StatusCode), Is.EqualTo((true, 1f, HttpStatusCode.PartialContent)));
        Assert.That(second.ResponseHeaders!["X-Version"], Is.EqualTo("3"));
        Assert.That(rest.ToArray(), Is.EqualTo(file));
    }

    /// <summary>
    /// The expected text is status, exception and bytes written. For "gone" it begins with a space,
    /// since no response came and the status is null.
    /// </summary>
    [TestCase("missing", "NotFound, nothing written")]
    [TestCase("cut", "OK HttpIOException, 5000 written")]
    [TestCase("silent", "OK TimeoutException, 5000 written")]
    [TestCase("gone", " HttpRequestException, nothing written")]
    [TestCase("full disk", "OK IOException, nothing written")]
    public void What_goes_wrong_is_an_outcome(string trouble, string expected)
    {
        switch (trouble)
        {
            case "missing":
                server.Remove("/file");
                break;
            case "cut":
                server.CutNext(after: 5000);
                break;
            case "silent":
                server.StallNext(after: 5000);
                break;
            case "gone":
                server.StopListening();
                break;
        }
        var output = new MemoryStream();

        // For "full disk" the factory itself throws, which must end up in the command's Exception
        // like the failures of the network.
        var request = Run(new HttpWebRequestCommand(
            $"{server.Url}/file", (_, _) => trouble == "full disk" ? throw new IOException() : output, null, null, bufferSize: 100));

        var written = output.ToArray().Length;
        Assert.That($"{request.StatusCode} {request.Exception?.GetType().Name}".TrimEnd() + $", {(written == 0 ? "nothing" : written)} written", Is.EqualTo(expected));
        Assert.That(request.Succeeded, Is.False);
    }

    [Test]
    public void Without_a_length_the_factory_reads_the_body_itself()
    {
        server.TellsLength = false;
        var output = new MemoryStream();
        var announced = -1;

        // Take is called with a length of 0 when the server tells none. It copies the body itself
        // and returns null, which leaves the command nothing to write and still counts as success.
        var request = Run(new HttpWebRequestCommand($"{server.Url}/file", Take, null, null, bufferSize: 100));

        Assert.That((request.Succeeded, request.Progress, announced), Is.EqualTo((true, 1f, 0)));
        Assert.That(output.ToArray(), Is.EqualTo(file));

        Stream? Take(Stream body, int length)
        {
            announced = length;
            body.CopyTo(output);
            return null;
        }
    }

    [Test]
    public void Each_request_trusts_only_its_own_pins()
    {
        using var known = TestCertificate.Make();
        using var knownServer = new ContentServer(known);
        using var strangeServer = new ContentServer(TestCertificate.Forge(known));
        // In order: the pinned certificate, a forged one against the same pin, the forged one with
        // self-signed certificates allowed, and the known server without a validator. Each must be
        // judged by its own validator, though they run side by side.
        HttpWebRequestCommand[] requests =
        [
            Request(knownServer, new CertificateValidator([known], false, false)),
            Request(strangeServer, new CertificateValidator([known], false, false)),
            Request(strangeServer, new CertificateValidator(null, allowSelfSigned: true, allowExpired: false)),
            Request(knownServer, null),
        ];

        foreach (var request in requests)
            CommandUtil.Execute(request);
        Host.RunUntil(() => requests.All(request => request.Completed));

        // NotFound is the good outcome here: nothing is published at this address, so the status
        // proves that the connection was accepted. Null means that it was refused before any
        // response.
        Assert.That(requests.Select(request => request.StatusCode), Is.EqualTo(new HttpStatusCode?[] { HttpStatusCode.NotFound, null, HttpStatusCode.NotFound, null }));
        Assert.That((knownServer.Requests.Count, strangeServer.Requests.Count), Is.EqualTo((1, 1)));

        static HttpWebRequestCommand Request(ContentServer server, CertificateValidator? validator) =>
            new(server.Url, (_, _) => null, null, validator, bufferSize: 100);
    }

    private HttpWebRequestCommand Start(Stream output, int from)
    {
        // The range is open at its end: from 15000 it asks for all the rest. The caller must have
        // filled the output up to that point.
        var request = new HttpWebRequestCommand($"{server.Url}/file", (_, _) => output, web => web.Headers.Range = new(from, null), null, bufferSize: 100);
        CommandUtil.Execute(request);
        return request;
    }

    private HttpWebRequestCommand Run(HttpWebRequestCommand request)
    {
        // Requests from Start are already under way and must not be executed again.
        if (!request.Started)
            CommandUtil.Execute(request);
        // Long enough for the "silent" case to run into the command's own timeout.
        Host.RunUntil(() => request.Completed, seconds: 31);
        return request;
    }
}
