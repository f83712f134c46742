/*
 * Breaks connections under a running session and checks what reaches each side, which reconnect
 * events the socket reports and when it gives up. A test opens a session with chosen server
 * options, cuts the connection or silences the server, and usually lets KeepReading drive Read and
 * AttemptReconnect on a background task. That task fills the shared queue of salts while the test
 * thread looks at it, so the queue is concurrent, and it is emptied before each test. News drains
 * the socket's events into one line of text, and AssertAllArrive compares both directions with
 * what was sent.
 */
using System.Collections.Concurrent;
using Services;
using Vesk.json;
using zyv.core.trellServer;
using static zyv.core.trellServer.TrellSocket;

namespace Tests;

/// <summary>What becomes of a session and its messages when a connection breaks.</summary>
public sealed class ReconnectingTests : SocketTest
{
    private readonly ConcurrentQueue<string> read = [];

    [Test]
    public void Wherever_the_connection_is_cut_each_message_arrives_once_and_in_order([Values(1, 2, 3)] int seed)
    {
        var random = new Random(seed);
        var socket = BeginSession(("ackAllRequests", "true"), ("ReconnectEnabled", "true"), ("DropDuplicateReads", "true"));
        var session = Server.Sessions[0];
        // The upper bound is exclusive, so the values run from 0 to 39,999. The seed makes their
        // series the same on each run.
        Server.BytesUntilCut = () => random.Next(40_000);
        session.Cut();
        KeepReading(socket);

        var messages = Enumerable.Range(0, 500).Select(Salt).ToList();
        // The 500 messages go out as 25 bursts with frames run in between, so that writing
        // overlaps with breaking and reconnecting instead of being over before it.
        foreach (var burst in messages.Chunk(20))
        {
            foreach (var message in burst)
            {
                socket.Write(message);
                session.Send(message);
            }
            Host.RunFrames();
        }
        AssertAllArrive(messages, session);
        // Only the beginning is fixed, because the number of attempts and of later reconnects
        // depends on where the cuts fall.
        Assert.That(News(socket), Does.StartWith("started, succeeded").And.Not.Contain("failed"));
    }

    [Test]
    public void Two_backlogs_get_through_even_if_no_connection_carries_all_of_either()
    {
        var socket = BeginSession(("ackAllRequests", "true"), ("ReconnectEnabled", "true"), ("DropDuplicateReads", "true"));
        var session = Server.Sessions[0];
        Server.BytesUntilCut = () => 12_000;
        // The cut comes before the messages are written and reading starts after them. Since it is
        // the reading task that calls AttemptReconnect, both backlogs are complete before the
        // first new connection.
        session.Cut();
        var messages = Enumerable.Range(0, 300).Select(Salt).ToList();
        messages.ForEach(message =>
        {
            socket.Write(message);
            session.Send(message);
        });
        KeepReading(socket);

        AssertAllArrive(messages, session);
    }

    [Test]
    public void Until_the_server_grants_it_anew_the_session_rests_and_then_goes_on()
    {
        var socket = BeginSession(("ReconnectEnabled", "true"), ("ReconnectAttemptDuration", "40000"));
        KeepReading(socket);
        Server.Ignored = ["ReconnectSession"];
        var framesBefore = Server.Frames;
        Server.Sessions[0].Cut();
        // Waits for one more frame, the reconnect request that the server ignores, so that the
        // message below is written in the middle of an attempt.
        Host.RunUntil(() => Server.Frames > framesBefore);
        socket.Write(Salt(1));
        Host.RunSeconds(25);
        // After 25 of the 40 seconds allowed there is still just that one frame: neither the
        // message nor a second request has gone out, yet the session has not been given up.
        Assert.That((Server.Frames - framesBefore, socket.Active, socket.Reconnecting), Is.EqualTo((1, true, true)));

        Server.Ignored = [];
        // The session has then heard two things: the request that began it and Salt(1). The
        // ignored attempt counts too, hence "succeeded after 2".
        Host.RunUntil(() => Server.Sessions[0].Heard.Count == 2);
        Host.RunUntil(() => !socket.Reconnecting);
        Assert.That(News(socket), Is.EqualTo("started, succeeded after 2"));
    }

    /// <summary>
    /// The option is in milliseconds, so 500 gives 0.5 s. A text that is no number and a missing
    /// option both give 30 s. A server that takes the connection but ignores the request is also
    /// given 30 s, even with 500 set.
    /// </summary>
    [TestCase("500", false, 0.5f)]
    [TestCase("soon", false, 30)]
    [TestCase(null, false, 30)]
    [TestCase("500", true, 30)]
    public void A_server_that_is_gone_or_says_nothing_is_given_up(string? duration, bool answersCalls, float seconds)
    {
        var socket = duration is null ? BeginSession(("ReconnectEnabled", "true")) : BeginSession(("ReconnectEnabled", "true"), ("ReconnectAttemptDuration", duration));
        Server.Ignored = ["ReconnectSession"];
        if (answersCalls)
            Server.Sessions[0].Cut();
        else
            Server.GoAway();
        var began = Stage.Clock.Time;
        KeepReading(socket);

        Host.RunUntil(() => !socket.Active, seconds: 40);
        Assert.That(Stage.Clock.Time - began, Is.EqualTo(seconds).Within(0.5));
        Assert.That(News(socket), Does.Match("^started, failed after"));
    }

    [Test]
    public void Closing_ends_the_attempts_at_once()
    {
        var socket = BeginSession(("ReconnectEnabled", "true"));
        Server.Ignored = ["ReconnectSession"];
        var framesBefore = Server.Frames;
        Server.Sessions[0].Cut();
        var reading = KeepReading(socket);
        // Closing has to hit an attempt under way, so the request must have reached the server
        // first. A close is then reported neither as a failure nor in the log.
        WaitUntil(() => Server.Frames > framesBefore);
        socket.Close();
        WaitUntil(() => reading.IsCompleted);
        Assert.That((News(socket), Logged.Count()), Is.EqualTo(("started", 0)));
    }

    /// <summary>
    /// The option is compared with its case, so "True" does not switch reconnecting on, and an
    /// empty session is not kept either. Read gives null in all three cases; only Active tells
    /// whether a reconnect may follow.
    /// </summary>
    [TestCase("true", "", false)]
    [TestCase("True", "session 1", false)]
    [TestCase("true", "session 1", true)]
    public void Only_a_granted_session_outlasts_its_connection_and_only_if_the_server_likes(string isEnabled, string session, bool outlasts)
    {
        var socket = BeginSession(("ReconnectEnabled", isEnabled));
        socket.Session = session;
        Server.Sessions[0].Cut();
        Assert.That((socket.Read(), socket.Active), Is.EqualTo(((object?)null, outlasts)));
    }

    /// <summary>
    /// After 10, the lower 9 is dropped or delivered as the option says, but is logged once either
    /// way. Number 0 passes in both cases.
    /// </summary>
    [TestCase("true", "10 0 11", 1)]
    [TestCase("false", "10 9 0 11", 1)]
    public void A_number_that_comes_again_is_dropped_if_the_server_likes(string drops, string delivered, int errors)
    {
        var socket = BeginSession(("DropDuplicateReads", drops));
        foreach (var number in (uint[])[10, 9, 0, 11])
            Server.Sessions[0].Say(JSON.ToJSON(Salt((int)number)), number: number);
        KeepReading(socket);
        // 11 is sent last, so once it has been read the fate of the others is settled.
        WaitUntil(() => read.LastOrDefault() == "11");
        Assert.That((string.Join(' ', read), Logged.Count(entry => entry.Contains("possibly receiving requestID 9 twice"))), Is.EqualTo((delivered, errors)));
    }

    [SetUp]
    public void ForgetMessages() => read.Clear();

    private static DigestSalt Salt(int number) => new() { Salt = $"{number}" };

    /// <summary>What the socket has told of its attempts.</summary>
    private static string News(TrellSocket socket)
    {
        var news = new List<string>();
        // Dequeuing removes the events, so a second call would tell only what came later.
        while (socket.TryDequeueSilentReconnectEvent(out var next))
        {
            news.Add(next switch
            {
                SilentReconnectStarted => "started",
                SilentReconnectSucceded succeeded => $"succeeded after {succeeded.Attempts}",
                SilentReconnectFailed failed => $"failed after {failed.Attempts}",
                _ => $"{next}",
            });
        }
        return string.Join(", ", news);
    }

    /// <summary>Both ways, each once and in order.</summary>
    private void AssertAllArrive(List<DigestSalt> messages, ServedSession session)
    {
        WaitUntil(() =>
        {
            Host.RunFrames();
            // Heard must exceed the count because its first entry is the session request, which
            // Skip(1) leaves out below. The condition also runs frames itself, so the host keeps
            // moving while the test waits.
            return read.Count >= messages.Count && session.Heard.Count > messages.Count && session.Unconfirmed == 0;
        });
        Assert.That(read, Is.EqualTo(messages.Select(message => message.Salt)));
        Assert.That(session.Heard.Skip(1), Is.EqualTo(messages.Select(message => JSON.ToJSON(message))));
    }

    /// <summary>As a session does.</summary>
    private Task KeepReading(TrellSocket socket) => Task.Run(() =>
    {
        // Ends by itself once the socket is no longer active. Active is asked again after Read,
        // because the read may have been what ended the session. Any result but a DigestSalt leads
        // to a reconnect, so tests that use this should send only those.
        while (socket.Active)
        {
            if (socket.Read() is DigestSalt message)
                read.Enqueue(message.Salt!);
            else if (socket.Active)
                socket.AttemptReconnect();
        }
    });
}
