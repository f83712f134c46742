/*
 * Sends real requests to local servers and checks how ZyvWebRequestCommand reports whole answers,
 * errors, broken connections, time limits, redirects and downloads. Run carries a command to its
 * end; tests about time execute it themselves and move the host's clock. The outcome is read from
 * Status and Response, which must agree. AssertFailed holds what failures without a whole answer
 * have in common, and rudeServers holds the ways to misbehave.
 */
using Services;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.networking.commands;
using zyv.core.networking.downloadHandlers;
using static zyv.core.networking.commands.ZyvWebRequestCommand.ErrorCodes;

namespace Tests;

public sealed class ZyvWebRequestCommandTests : ServerTest
{
    private const string Token = "zyv_platform_token";
    /// <summary>
    /// Announces 8 bytes and sends 4, so the progress stops at 0.5.
    /// </summary>
    private const string HalfAnAnswer = "HTTP/1.1 200 OK\r\nContent-Length: 8\r\n\r\nhalf";

    /// <summary>
    /// Kept by name because the arguments of a TestCase must be constants, which a delegate isn't.
    /// </summary>
    private static readonly Dictionary<string, Func<Visit, Task>> rudeServers = new()
    {
        ["silent"] = visit => visit.Stall(),
        ["stalls in the body"] = async visit =>
        {
            await visit.Write(HalfAnAnswer);
            await visit.Stall();
        },
        ["drips without end"] = visit =>
        {
            // A byte comes about every 2 milliseconds, so this server is never silent for long and
            // a limit on the whole time has to end it.
            visit.TakeTime();
            return Endless(visit, "HTTP/1.1 200 OK\r\n\r\n", chunkSize: 1, pause: 2);
        },
        ["pours without end"] = visit => Endless(visit, "HTTP/1.1 200 OK\r\n\r\n", chunkSize: 65536, pause: 0),
        ["has an endless head"] = visit => Endless(visit, "HTTP/1.1 200 OK\r\nX: ", chunkSize: 4096, pause: 0),
        ["hangs up at once"] = _ => Task.CompletedTask,
        ["is cut off in the body"] = visit => visit.Write(HalfAnAnswer),
        ["is cut off between chunks"] = visit => visit.Write("HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n4\r\nhalf\r\n"),
        ["talks nonsense"] = visit => visit.Write("Good morning\r\n\r\n"),
        ["redirects in a circle"] = visit => visit.Answer(302, "", "Location: /again"),
        ["redirects to a file"] = visit => visit.Answer(302, "", "Location: file:///secrets"),
    };

    /// <summary>
    /// The border lies between 399 and 400. The 302 names no location, so it is handed over like
    /// any other answer.
    /// </summary>
    [TestCase(200, "Zoë wins", 0)]
    [TestCase(200, "", 0)]
    [TestCase(302, "", 0)]
    [TestCase(399, "odd", 0)]
    [TestCase(400, "error.game.full", HttpError)]
    [TestCase(503, "", HttpError)]
    public void Any_whole_answer_can_be_read_and_its_status_decides(int status, string body, int error)
    {
        var server = Serve(visit => visit.Answer(status, body, "X-Round: 3"));

        var request = Run(new ZyvWebRequestCommand(server.Url));

        var response = request.Response;
        Assert.That(request.Status().Code, Is.EqualTo(error));
        Assert.That((response.Code, response.Text, response.ErrorMessage, response.Success), Is.EqualTo((status, body, (string?)null, error == 0)));
        // Headers are found in any case of letters, and the status line is stored among them under
        // STATUS.
        Assert.That(response.Headers!["x-round"], Is.EqualTo("3"));
        Assert.That(response.Headers["STATUS"], Is.EqualTo($"HTTP/1.1 {status} Status"));
        Assert.That(request.DownloadProgress, Is.EqualTo(1));
    }

    [Test]
    public void A_byte_order_mark_is_no_part_of_the_text()
    {
        // The mark is sent as the first bytes of the body; left in the text, it would stand before
        // the opening brace.
        var server = Serve(visit => visit.Answer(200, "\uFEFF{}"));

        Assert.That(Run(new ZyvWebRequestCommand(server.Url)).Response.Text, Is.EqualTo("{}"));
    }

    /// <summary>
    /// The page is recognised even behind a byte order mark and an empty line. A 200 is turned into
    /// a 503, and the real status survives in the log alone.
    /// </summary>
    [TestCase(200, "<html>Welcome to the hotel!</html>")]
    [TestCase(404, "\uFEFF\r\n<!DOCTYPE html>")]
    public void Somebodys_web_page_says_only_that_the_service_is_away(int status, string page)
    {
        var request = Run(new ZyvWebRequestCommand(Serve(visit => visit.Answer(status, page)).Url));

        Assert.That((request.Status().Code, request.Response.Code, request.Response.Success), Is.EqualTo((HttpError, 503, false)));
        Assert.That(Logged.Single(), Does.Contain("503").And.Contain($"web page, sent with a {status}"));
    }

    /// <summary>
    /// Each switch covers one status: ignore404 silences the 404 but not the 403, and MayBeRefused
    /// the 403 but not the 500. The request fails in any case; just the logging differs.
    /// </summary>
    [TestCase(404, false, false, true)]
    [TestCase(404, true, false, false)]
    [TestCase(403, true, false, true)]
    [TestCase(403, false, true, false)]
    [TestCase(500, false, true, true)]
    public void An_error_status_is_logged_without_the_query_unless_it_is_expected(int status, bool ignore404, bool mayBeRefused, bool isLogged)
    {
        var server = Serve(visit => visit.Answer(status));

        var request = Run(new ZyvWebRequestCommand($"{server.Url}/recover?username=zoe@example.org", ignore404: ignore404) { MayBeRefused = mayBeRefused });

        Assert.That(request.Status().Exception!.Message, Is.EqualTo($"Response code: {status}, error: "));
        // The entry must end with the path, so the address of the player in the query stays out of
        // the log.
        Assert.That(Logged, isLogged ? Has.One.EndsWith($"{request.Status()}, {server.Url}/recover") : Is.Empty);
    }

    [Test]
    public void The_callers_headers_win_over_the_defaults_and_the_initializer_over_both()
    {
        const string token = """{"ScreenName":"Zoë 狐"}""";
        var server = Serve(visit => visit.Answer(200));
        // The name differs from the default X-Client in its letters' case and must still replace
        // it, not stand beside it. "old" is there to be overwritten by the initializer.
        var headers = new Dictionary<string, string> { ["x-client"] = "tricks", [Token] = "old" };

        Run(new ZyvWebRequestCommand(server.Url, "GET", headers, requestInitializer: request => request.SetRequestHeader(Token, token)));

        var sent = server.Visits.Single().Headers;
        Assert.That((sent["X-Client-Version"], sent["X-Client"], sent[Token]), Is.EqualTo((ClientVersion.Version, "tricks", token)));
    }

    [Test]
    public void Texts_forms_and_objects_are_posted_with_their_content_types()
    {
        var server = Serve(visit => visit.Answer(200, "thanks"));
        var form = new WebForm();
        form.AddField("user", "zoë@example.org");
        form.AddField("password", "a&b=c d+");

        var text = Run(new HttpPostRequest(server.Url, "Zoë"));
        Run(new HttpPostRequest(server.Url, form));
        var json = Run(new SubmitWWWPostingJSON(server.Url, new Dictionary<string, int> { ["score"] = 21 }));

        // The plain text has no content type, hence the two spaces after POST. In the form a space
        // becomes %20 and a plus %2B, and ë becomes its two UTF-8 bytes.
        Assert.That(server.Visits.Select(visit => $"{visit.Method} {visit.Headers.GetValueOrDefault("Content-Type")} {visit.Body}"), Is.EqualTo(new[]
        {
            "POST  Zoë",
            "POST application/x-www-form-urlencoded user=zo%C3%AB%40example.org&password=a%26b%3Dc%20d%2B",
            """POST application/json {"score":21}""",
        }));
        Assert.That(text.UploadProgress, Is.EqualTo(1));
        Assert.That((json.Success, json.ResponseContent), Is.EqualTo((true, "thanks")));
    }

    [Test]
    public void Without_a_network_it_ends_in_its_first_step_with_a_text_for_the_player()
    {
        Host.Network.Pretended = Reachability.None;
        var request = new ZyvWebRequestCommand("http://127.0.0.1:1");

        // False from the first MoveNext means that the command ended without waiting for a frame.
        Assert.That(request.MoveNext(), Is.False);

        Assert.That((request.Status().Code, request.Status().Exception!.Message), Is.EqualTo((NetworkError, "internet.not.reachable")));
        // Response can be read even though nothing was sent: the text is empty, not null, and the
        // headers are null.
        Assert.That(request.Response is { Code: NetworkError, Text: "", Headers: null, HasHttpError: true, HasNetworkError: true });
    }

    /// <summary>
    /// The first two hosts end in .invalid, which is reserved and never resolves; capitals and a
    /// final dot must not hide it. The others are no absolute web addresses.
    /// </summary>
    [TestCase("https://gateway.invalid/prod?x=1")]
    [TestCase("https://GATEWAY.INVALID./prod")]
    [TestCase("getgames?client=tricks")]
    [TestCase("file:///secrets")]
    public void An_address_that_leads_nowhere_fails_at_once_and_costs_nothing(string url)
    {
        var request = new ZyvWebRequestCommand(url);

        Assert.That(request.MoveNext(), Is.False);

        AssertFailed(request, NetworkError);
        // The shared client must not even be created for such an address.
        Assert.That(SharedHttpClient.IsMade, Is.False);
    }

    [Test]
    public void A_refused_connection_is_a_network_error()
    {
        var server = Serve(visit => visit.Answer(200));
        // The address stays valid, but nobody accepts on it any more.
        server.StopListening();

        AssertFailed(Run(new ZyvWebRequestCommand(server.Url)), NetworkError);
    }

    [Test]
    public void A_line_break_in_a_header_cant_smuggle_in_another()
    {
        var server = Serve(visit => visit.Answer(200));

        // The value would end its own line and start a header named Admin. The request fails
        // before anything reaches the server.
        AssertFailed(Run(new ZyvWebRequestCommand(server.Url, "GET", new Dictionary<string, string> { [Token] = "x\r\nAdmin: yes" })), NetworkError);
        Assert.That(server.Visits, Is.Empty);
    }

    [TestCase("hangs up at once")]
    [TestCase("is cut off in the body")]
    [TestCase("is cut off between chunks")]
    [TestCase("talks nonsense")]
    [TestCase("has an endless head")]
    [TestCase("redirects in a circle")]
    [TestCase("redirects to a file")]
    public void A_broken_answer_is_a_network_error(string server) =>
        AssertFailed(Run(new ZyvWebRequestCommand(Serve(rudeServers[server]).Url)), NetworkError);

    [Test]
    public void An_answer_that_would_fill_the_memory_is_given_up()
    {
        // No length is announced, so the limit has to be found while reading. The code is that of
        // the file handler, though this answer goes to memory.
        var server = Serve(rudeServers["pours without end"]);

        AssertFailed(Run(new ZyvWebRequestCommand(server.Url)), ZyvDownloadHandlerFile.ErrorCodes.ContentTooLarge);
        // Giving up must also close the connection. The server notices that a little later, so the
        // test waits.
        WaitUntil(() => server.Visits[0].HasHungUp);
    }

    [TestCase("silent")]
    [TestCase("stalls in the body")]
    [TestCase("drips without end")]
    public void Frames_go_on_while_the_server_is_slow_until_the_time_is_up(string manner)
    {
        var server = Serve(rudeServers[manner]);
        var request = new ZyvWebRequestCommand(server.Url);
        CommandUtil.Execute(request);
        // Waits for the visit first, so that the time is spent on the server's slowness and not on
        // connecting.
        Host.RunUntil(() => server.Visits.Count == 1);

        // The limit is 30 seconds: at 29.9 the request still runs and Response throws, at 30.1 it
        // has failed.
        Host.RunSeconds(29.9f);
        Assert.That(request.Completed, Is.False);
        Assert.That(() => request.Response, Throws.InvalidOperationException);
        Host.RunSeconds(0.2f);

        AssertFailed(request, NetworkError);
        WaitUntil(() => server.Visits[0].HasHungUp);
    }

    [Test]
    public void A_limit_for_silence_begins_anew_with_everything_that_comes()
    {
        // Lets the test decide when each byte is sent: one release, one "x".
        using var next = new SemaphoreSlim(0);
        var server = Serve(async visit =>
        {
            visit.TakeTime();
            await visit.Write("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\n");
            while (true)
            {
                await next.WaitAsync();
                await visit.Write("x");
            }
        });
        // The timeout of 0 switches off the limit on the whole time, which leaves the 30 seconds
        // of silence as the one that can end it.
        var request = new ZyvWebRequestCommand(server.Url, timeout: 0, requestInitializer: static web => web.LongestSilence = 30);
        CommandUtil.Execute(request);
        // Three pauses of 20 seconds make 60, twice the limit, yet none of them reaches it alone.
        // Each byte is a quarter of the 4 announced.
        foreach (var progress in new[] { 0.25f, 0.5f, 0.75f })
        {
            Host.RunSeconds(20);
            next.Release();
            WaitUntil(() =>
            {
                // The request takes in what has come while frames run, so each look at the
                // progress needs one.
                Host.RunFrames(1);
                return request.DownloadProgress == progress;
            });
        }

        // The fourth byte is never released, so this silence passes the 30 seconds.
        Host.RunSeconds(31);
        AssertFailed(request, NetworkError);
    }

    [TestCase("silent", 0)]
    [TestCase("stalls in the body", 0.5f)]
    public void An_interrupted_request_closes_its_connection(string manner, float progress)
    {
        var server = Serve(rudeServers[manner]);
        var request = new ZyvWebRequestCommand(server.Url);
        CommandUtil.Execute(request.WithExceptionHandling().InterruptAfter(1));
        // Interrupting makes sense once the request has got as far as the case says: no byte yet,
        // or 4 of 8.
        Host.RunUntil(() => server.Visits.Count == 1 && request.DownloadProgress == progress);

        Host.RunSeconds(1.1f);

        AssertFailed(request, CoreErrors.GENERIC_INTERRUPTION);
        WaitUntil(() => server.Visits[0].HasHungUp);
    }

    /// <summary>
    /// A 302 or 303 turns the POST into a GET without a body, while a 307 repeats it as it was.
    /// Another server doesn't get the token, though Range goes along. The 307 to another server
    /// would carry the password there, so it isn't followed and the request fails.
    /// </summary>
    [TestCase(302, true, "GET /there secret bytes=4- ")]
    [TestCase(307, true, "POST /there secret bytes=4- password")]
    [TestCase(303, false, "GET /there  bytes=4- ")]
    [TestCase(307, false, null)]
    public void A_redirect_takes_secrets_to_no_other_server(int status, bool isSameServer, string? arrives)
    {
        var other = Serve(visit => visit.Answer(200, Describe(visit)));
        var first = Serve(visit => visit.Target == "/there"
            ? visit.Answer(200, Describe(visit))
            : visit.Answer(status, "", $"Location: {(isSameServer ? "" : other.Url)}/there"));

        var request = Run(new HttpPostRequest(first.Url, "password", new Dictionary<string, string> { [Token] = "secret", ["Range"] = "bytes=4-" }));

        Assert.That(request.Response.Success ? request.Response.Text : null, Is.EqualTo(arrives));
        // Also holds where the other server had no visit, as an empty list passes.
        Assert.That(other.Visits.Select(visit => visit.Body), Has.All.Empty);

        static string Describe(Visit visit) =>
            $"{visit.Method} {visit.Target} {visit.Headers.GetValueOrDefault(Token)} {visit.Headers.GetValueOrDefault("Range")} {visit.Body}";
    }

    /// <summary>
    /// " and new" is 8 bytes long: a limit of 8 lets it through, 7 refuses it before a byte is
    /// written, and -1 sets no limit.
    /// </summary>
    [TestCase(-1, 0, "old and new")]
    [TestCase(8, 0, "old and new")]
    [TestCase(7, ZyvDownloadHandlerFile.ErrorCodes.ContentTooLarge, "old")]
    public void A_download_is_appended_to_its_file_unless_it_announces_too_much(int limit, int error, string content)
    {
        var server = Serve(visit => visit.Answer(200, " and new"));
        var path = Path.Combine(Directory.CreateDirectory(Host.Folders.Temporary).FullName, "download");
        File.WriteAllText(path, "old");

        // The block closes the file before it is read again below, so that what was appended is on
        // the disk.
        using (var file = new FileStream(path, FileMode.Append))
        {
            var request = Run(new ZyvWebRequestCommand(server.Url, downloadHandler: new ZyvDownloadHandlerFile(file, limit)));
            Assert.That((request.Status().Code, request.Response.Success, request.Response.Text), Is.EqualTo((error, error == 0, (string?)null)));
        }

        Assert.That(File.ReadAllText(path), Is.EqualTo(content));
    }

    /// <summary>
    /// The body of a 503 must not get into the file, where it would pass for content, nor count as
    /// progress.
    /// </summary>
    [Test]
    public void The_page_of_an_error_is_no_progress_of_a_file()
    {
        var server = Serve(visit => visit.Answer(503, "Sorry."));
        using var file = File.Create(Path.Combine(Directory.CreateDirectory(Host.Folders.Temporary).FullName, "download"));

        var request = Run(new ZyvWebRequestCommand(server.Url, downloadHandler: new ZyvDownloadHandlerFile(file, maximumFileSize: -1)) { LogsErrors = false });

        Assert.That((request.DownloadProgress, file.Length), Is.EqualTo((0f, 0)));
    }

    /// <summary>
    /// Besides the code, a failure needs a message, and it must have logged nothing. Answers with
    /// an error status are logged by default, so they can't be checked with this.
    /// </summary>
    private void AssertFailed(ZyvWebRequestCommand request, int code)
    {
        Assert.That(request.Status().Code, Is.EqualTo(code));
        Assert.That(request.Response is { Success: false, ErrorMessage.Length: > 0 });
        Assert.That(Logged, Is.Empty);
    }

    /// <summary>
    /// Has no end of its own: the loop stops when a write throws. A pause of 0 sends as fast as the
    /// connection takes it.
    /// </summary>
    private static async Task Endless(Visit visit, string head, int chunkSize, int pause)
    {
        await visit.Write(head);
        var chunk = Enumerable.Repeat((byte)'x', chunkSize).ToArray();
        while (true)
        {
            await visit.Write(chunk);
            await Task.Delay(pause);
        }
    }
}
