/*
 * Drives a ZYVWebSocket against a local server, whose side of each connection is a script over a
 * Visit, and compares what the handlers hear, what the server hears and what is logged. Make
 * builds the socket and lets its events append to Happened; the tests then run frames of the
 * headless host until the wanted entries or visits have come. The socket is kept in a field, so
 * handlers, helpers and the tear-down reach the same one, and Make has to come before Open. One
 * test goes beneath the socket and works on a WebSocketLine directly.
 */
using System.Net.WebSockets;
using System.Text;
using platform.websocket;
using Services;
using Services.Wires;
using zyv.core.networking;

namespace Tests;

public sealed class ZYVWebSocketTests : ServerTest
{
    private ZYVWebSocket socket = null!;

    /// <summary>
    /// Several tests have disposed the socket by the time this runs, so Dispose has to bear a
    /// second call.
    /// </summary>
    [TearDown]
    public void EndSocket() => socket?.Dispose();

    [Test]
    public void Texts_wait_for_the_connection_and_leave_in_order_after_what_the_open_handler_writes()
    {
        var server = Serve(Listening);
        Make(server.SocketUrl).OnOpen += (_, _) => socket.Write("register");
        // The letter ë takes two bytes in UTF-8, so the last text is 2 + 2 * 49,000 = 98,002 bytes
        // long. Lengths that grow from 1 byte to that would show a short text overtaking a long
        // one, or a count of letters taken for a count of bytes.
        string[] later = [.. Enumerable.Range(0, 50).Select(number => $"{number}{new string('ë', number * 1000)}")];

        socket.Write("first");
        // A null leaves no trace: the list expected below goes from "first" straight to the
        // dictionary, with neither an empty text nor "null" between them.
        socket.Write(null);
        socket.Write(new Dictionary<string, int> { ["second"] = 2 });
        Open();
        foreach (var text in later)
            socket.Write(text);
        // No frame of the host has run since the fifty writes, so disposing must still let the
        // waiting texts out before the connection closes with Normal.
        socket.Dispose();
        RunUntilClosed();

        Assert.That(server.Visits[0].Heard, Is.EqualTo(["register", "first", """{"second":2}""", .. later]));
        Assert.That(TakeHappened(), Is.EqualTo("open, close Normal"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Fragments_are_joined_even_within_a_letter()
    {
        var large = new string('x', 100_000);
        var server = Serve(async visit =>
        {
            var peer = await visit.Upgrade();
            var bytes = "Zoë"u8.ToArray();
            // "Zoë" is four bytes, sent as four fragments, and the last two each carry half of the
            // ë. Decoding fragment by fragment would give replacement characters instead of the
            // letter.
            for (var i = 0; i < bytes.Length; i++)
                await peer.SendAsync(bytes[i..(i + 1)], WebSocketMessageType.Text, endOfMessage: i == bytes.Length - 1, default);
            // The empty message must be heard as a message of its own, which is why five entries
            // are awaited below.
            await peer.Say("", large);
            await peer.SendAsync("binary"u8.ToArray(), WebSocketMessageType.Binary, endOfMessage: true, default);
            await visit.Listen(peer);
        });

        Make(server.SocketUrl).Connect();
        Host.RunUntil(() => Happened.Count == 5);

        Assert.That(Happened, Is.EqualTo(new[] { "open", "Zoë", "", large, "binary" }));
    }

    [Test]
    public void Frames_that_nobody_hears_are_parked_for_whoever_takes_the_socket_over()
    {
        // Without this option the server's script could go on inside SetResult, on the thread of
        // the test.
        var takenOver = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var server = Serve(async visit =>
        {
            var peer = await visit.Upgrade();
            await peer.Say("one", "two");
            await takenOver.Task;
            await peer.Say("three");
            await visit.Listen(peer);
        });
        // Built without Make, so that OnMessage has no handler and the frames land in
        // messageQueue.
        socket = new ZYVWebSocket(server.SocketUrl);
        socket.Connect();
        Host.RunUntil(() => socket.messageQueue.Count == 2);

        // The handler is added before the server may send "three", so that frame is heard and not
        // parked. The queue is emptied before the host runs again, which puts the two parked
        // frames ahead of it.
        socket.OnMessage += Note;
        takenOver.SetResult();
        while (socket.messageQueue.TryDequeue(out var frame))
            Note(socket, frame);
        Host.RunUntil(() => Happened.Count == 3);

        Assert.That(TakeHappened(), Is.EqualTo("one, two, three"));
    }

    [Test]
    public void A_handler_that_throws_costs_no_other_frame()
    {
        var server = Serve(async visit =>
        {
            var peer = await visit.Upgrade();
            await peer.Say("bad", "good");
            // Waits for the client's "go on", so "later" is sent only after the frame whose
            // handler threw has been dealt with.
            await peer.ReceiveAsync(new byte[16], default);
            await peer.Say("later");
            await visit.Listen(peer);
        });
        Make(server.SocketUrl).OnOpen += (_, _) => throw new InvalidOperationException("at the open");
        // Make has already added Note, and handlers run in the order they were added, so "bad" is
        // noted before this one throws.
        socket.OnMessage += (_, frame) => _ = frame is [(byte)'b', ..] ? throw new InvalidOperationException("at a frame") : 0;

        socket.Connect();
        Host.RunUntil(() => Happened.Contains("good"));
        socket.Write("go on");
        Host.RunUntil(() => Happened.Contains("later"));

        Assert.That(TakeHappened(), Is.EqualTo("open, bad, good, later"));
        Assert.That(Logged, Has.Exactly(2).Items.And.One.Contains("at the open").And.One.Contains("at a frame"));
    }

    /// <summary>
    /// When end returns, the goodbye and the close have already been sent, though the handler for
    /// "result" is still running. An open socket must hand out the goodbye first and then the
    /// close; a disposed one drops the goodbye but still tells of the close.
    /// </summary>
    [TestCase(false, "open, result, goodbye, close PolicyViolation")]
    [TestCase(true, "open, result, close PolicyViolation")]
    public void The_last_frames_come_before_the_close_unless_the_socket_is_disposed(bool isDisposed, string expected)
    {
        var server = ServeUntilTold(out var end, "result");
        Make(server.SocketUrl).OnMessage += (_, _) =>
        {
            // While the pump is busy with this frame: so the close is due before its next pass.
            end();
            if (isDisposed)
                socket.Dispose();
        };

        socket.Connect();
        RunUntilClosed();

        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void Texts_whose_sends_fail_leave_in_order_with_the_next_connection()
    {
        var server = ServeUntilTold(out var end);
        Make(server.SocketUrl);
        Open();
        end();

        // The server has ended the connection, but the host has run no frame since. "one" and
        // "two" must be kept for the next connection in their order, while what WriteOnce was
        // given is dropped, both here and after the close.
        socket.Write("one");
        socket.WriteOnce("now or never");
        socket.Write("two");
        RunUntilClosed();
        socket.WriteOnce("now or never");
        // The clock stands until both are known to have failed.
        Host.RunSeconds(1);
        socket.Write("three");
        socket.Reconnect();
        Host.RunUntil(() => server.Visits is [_, { Heard.Count: 3 }]);

        Assert.That(server.Visits[1].Heard, Is.EqualTo(new[] { "one", "two", "three" }));
        Assert.That(Logged.Count(), Is.AtMost(1), "One line tells of the break, however many texts were on their way.");
    }

    [Test]
    public void Reconnect_closes_the_old_connection_unheard()
    {
        var server = Serve(Listening);
        Make(server.SocketUrl);
        Open();

        socket.Reconnect();
        socket.Write("again");
        // The pattern asks for exactly two visits: the first hung up, the second having heard only
        // "again". The ten seconds after it leave time for a late close of the old connection to
        // show up in Happened.
        Host.RunUntil(() => server.Visits is [{ HasHungUp: true }, { Heard: ["again"] }]);
        Host.RunSeconds(10);

        Assert.That(TakeHappened(), Is.EqualTo("open, open"));
    }

    [TestCase("refuses", "error, close Abnormal")]
    [TestCase("is no websocket", "error, close Abnormal")]
    [TestCase("is cut off in a frame", "open, whole, close Abnormal")]
    [TestCase("sends a frame without end", "open, close TooBig")]
    public void A_rude_server_ends_in_a_close_code(string manner, string expected)
    {
        var server = Serve(async visit =>
        {
            if (manner == "is no websocket")
            {
                await visit.Answer(403);
                return;
            }
            var peer = await visit.Upgrade();
            // This loop has no exit of its own: it ends when a send fails because the client has
            // given up on the message.
            while (manner == "sends a frame without end")
                await peer.SendAsync(new byte[65536], WebSocketMessageType.Binary, endOfMessage: false, default);
            await peer.Say("whole");
            // The script returns after an unfinished message and without a closing handshake, so
            // "half" must never reach a handler.
            await peer.SendAsync("half"u8.ToArray(), WebSocketMessageType.Text, endOfMessage: false, default);
        });
        // The server is stopped only after it has been made, so its address is known but nobody
        // answers there.
        if (manner == "refuses")
            server.StopListening();

        Make(server.SocketUrl).Connect();
        RunUntilClosed();

        Assert.That(TakeHappened(), Is.EqualTo(expected));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_flood_of_frames_is_spread_over_the_frames_of_the_game()
    {
        var server = Serve(async visit =>
        {
            var peer = await visit.Upgrade();
            while (true)
                await peer.Say("more");
        });
        // Yielding lets other threads bring in more frames while the handler runs, so a pass that
        // went on until nothing was left might not come to an end.
        Make(server.SocketUrl).OnMessage += (_, _) => Thread.Yield();
        Open();

        var total = 0;
        Host.RunUntil(() =>
        {
            // Happened is emptied at each look, so this bounds what came since the last one; the
            // first look also counts what Open left behind. The total must pass five times the
            // limit, so the bound has to hold over several looks.
            Assert.That(Happened, Has.Count.AtMost(WebSocketLine.MostFramesWaiting + 1));
            total += Happened.Count;
            Happened.Clear();
            return total > 5 * WebSocketLine.MostFramesWaiting;
        });
    }

    [TestCase(false, "error, close Abnormal")]
    [TestCase(true, "close Abnormal")]
    public void A_server_that_never_opens_is_left_when_the_time_is_up_or_the_socket_is_disposed(bool isDisposed, string expected)
    {
        var server = Serve(visit => visit.Stall());
        Make(server.SocketUrl).Connect();
        Host.RunUntil(() => server.Visits.Count == 1);
        // After 100 seconds the socket is still connecting and after 121 it has given up, so the
        // limit lies between the two. Disposing ends the wait at once and reports no error, only
        // the close.
        Host.RunSeconds(100);
        Assert.That(socket.ReadyState, Is.EqualTo(ConnectionState.Connecting));

        if (isDisposed)
            socket.Dispose();
        else
            Host.RunSeconds(21);
        RunUntilClosed();

        Assert.That(TakeHappened(), Is.EqualTo(expected));
        WaitUntil(() => server.Visits[0].HasHungUp);
    }

    [Test]
    public void A_server_that_doesnt_answer_the_goodbye_is_left_after_some_seconds()
    {
        var server = Serve(async visit =>
        {
            await visit.Upgrade();
            await visit.Stall();
        });
        Make(server.SocketUrl);
        Open();

        socket.Close();
        // The wait for the server's goodbye ends between 4 and 6 seconds after Close. Until then
        // the socket counts as connected but not as ready to ping, and since the handshake is
        // never completed the code is Abnormal.
        Host.RunSeconds(4);
        Assert.That((socket.IsConnected, socket.ReadyToPing()), Is.EqualTo((true, false)));
        Host.RunSeconds(2);
        RunUntilClosed();

        Assert.That(TakeHappened(), Is.EqualTo("open, close Abnormal"));
        WaitUntil(() => server.Visits[0].HasHungUp);
    }

    [Test]
    public void A_connection_that_is_open_but_dead_is_noticed()
    {
        var server = Serve(async visit =>
        {
            await visit.Upgrade();
            await visit.Stall();
        });
        // Signs 50 milliseconds apart keep the test short. The server upgrades and then stalls, so
        // Receive can only return because the line itself finds the connection dead.
        var line = new WebSocketLine(new Uri(server.SocketUrl), Host.Time) { TimeBetweenSigns = TimeSpan.FromMilliseconds(50) };

        var end = Task.Run(async () =>
        {
            await line.Open();
            return await line.Receive();
        });
        WaitUntil(() => end.IsCompleted);

        Assert.That(end.Result, Is.EqualTo(WebSocketCloseCode.Abnormal));
    }

    [Test]
    public void A_placeholder_fails_once_a_frame_for_a_handler_that_keeps_trying_and_costs_nothing()
    {
        // The handler reconnects from within the close, so a failure told inside Reconnect would
        // call itself again without end. Two frames must give exactly two rounds of error and
        // close.
        Make("wss://lobby.invalid/Prod").OnClose += (_, _) => socket.Reconnect();

        socket.Connect();
        Host.RunFrames(2);

        Assert.That(TakeHappened(), Is.EqualTo("error, close Abnormal, error, close Abnormal"));
        Assert.That(SharedHttpClient.IsMade, Is.False);
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Other_schemes_and_use_after_disposal_are_refused()
    {
        Assert.That(() => new ZYVWebSocket("https://lobby.invalid"), Throws.ArgumentException);

        Make("wss://lobby.invalid").Dispose();

        Assert.That(socket.Connect, Throws.InvalidOperationException.With.Message.EqualTo("ZYVWebSocket.Connect called after dispose!"));
        Assert.That(socket.Reconnect, Throws.InvalidOperationException.With.Message.EqualTo("ZYVWebSocket.Reconnect called after dispose!"));
        Assert.That(() => socket.Write("x"), Throws.InvalidOperationException.With.Message.EqualTo("ZYVWebSocket.Write called after dispose!"));
    }

    /// <summary>The first connection says a last frame and is closed within the call of <paramref name="end"/>. Later ones only listen.</summary>
    private LocalServer ServeUntilTold(out Action end, params string[] firstFrames)
    {
        var told = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var server = Serve(async visit =>
        {
            // Taken before the upgrade: a connection counts as the first as long as end has not
            // been called.
            var isFirst = !told.Task.IsCompleted;
            var peer = await visit.Upgrade();
            if (isFirst)
            {
                await peer.Say(firstFrames);
                await told.Task;
                await peer.Say("goodbye");
                // This sends only the server's half of the closing handshake; Listen below goes on
                // reading what the client still sends.
                await peer.CloseOutputAsync(WebSocketCloseStatus.PolicyViolation, null, default);
            }
            await visit.Listen(peer);
        });
        end = () =>
        {
            // A handler that calls end for the first frame is called again for the goodbye, so a
            // second call must do no harm: TrySetResult then only returns false, and the wait
            // finds the hang-up already there.
            told.TrySetResult();
            WaitUntil(() => server.Visits[0].HasHungUp);
        };
        return server;
    }

    private ZYVWebSocket Make(string url)
    {
        socket = new ZYVWebSocket(url);
        socket.OnOpen += (_, _) => Happened.Add("open");
        // An empty reason is noted differently, so a test that expects "error" also checks that a
        // text came with it.
        socket.OnError += (_, text) => Happened.Add(text == "" ? "error without a reason" : "error");
        socket.OnClose += (_, code) => Happened.Add($"close {code}");
        socket.OnMessage += Note;
        return socket;
    }

    private void Open()
    {
        socket.Connect();
        Host.RunUntil(socket.ReadyToPing);
    }

    /// <summary>
    /// Looks only at how an entry begins, so a received frame that starts with "close" would end
    /// the wait as well.
    /// </summary>
    private void RunUntilClosed() => Host.RunUntil(() => Happened.Exists(entry => entry.StartsWith("close")));

    private void Note(object? sender, byte[] frame) => Happened.Add(Encoding.UTF8.GetString(frame));

    private static async Task Listening(Visit visit) => await visit.Listen(await visit.Upgrade());
}
