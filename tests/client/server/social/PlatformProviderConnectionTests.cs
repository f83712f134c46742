/*
 * Follows the provider's connection to the friends service through login, bad messages, cuts,
 * retries and logout. LogIn returns a line on which the client has already said two things,
 * Authenticate and GetProfile, and the tests then speak for the service through Say, Close and
 * Cut. The client's work goes on while Host runs frames or seconds, so a test waits for a state
 * that the provider shows before it checks the rest. Retries normally come ten seconds apart, and
 * sixty apart once the service has been away for a minute.
 */
using Stage;
using vorn.src.preferences;
using zyv.core.platform.providers;
using zyv.core.platform.websocket;
using zyv.core.platform.websocket.incoming;

namespace Tests;

public sealed class PlatformProviderConnectionTests : SocialTest
{
    private const string Bea = """{"accountId":"bea","username":"Bea+0002","online":true}""";

    [Test]
    public void A_login_fills_all_lists()
    {
        var line = LogIn();
        // The token is spliced in as a JSON object and not as a quoted string, so its text must
        // already be valid JSON.
        Assert.That(line.Heard[0], Is.EqualTo(
            """{"c":"Authenticate","v":{"client":"tricks","token":""" + PlatformProvider.TokenString + "}}"));
        Assert.That(line.Heard[1], Is.EqualTo("""{"c":"GetProfile","v":{}}"""));

        line.Say("""
            {"c":"Profile","v":{"maxRosterLimit":50.0,
                "roster":[{"accountId":"bea","username":"Bea+0002","online":true}],
                "invitations":{"from":[{"from":"cleo","fromUsername":"Cleo+0003","to":"ada"}],"to":[{"from":"ada","to":"dora"}]},
                "blocks":[{"accountId":"eve","username":"Eve+0005"}]}}
            """);
        // The limit arrives as 50.0 and must be read as 50. It also serves as the sign that the
        // profile has been taken in.
        Host.RunUntil(() => Provider.MaxRosterLimit == 50);

        Assert.That(Provider.Friends.All.Single().ScreenName, Is.EqualTo("Bea"));
        Assert.That(Provider.Invitations.ReceivedInvitations.Single().From, Is.EqualTo("cleo"));
        Assert.That(Provider.Invitations.SentInvitations.Single().To, Is.EqualTo("dora"));
        Assert.That(Provider.Blocked.All.Single().AccountID, Is.EqualTo("eve"));
        Assert.That(Faults, Is.Empty);
    }

    [TestCase("<html>no envelope</html>")]
    [TestCase("[]")]
    [TestCase("""{"c":"RosterEntry"}""")]
    [TestCase("""{"c":"RosterEntry","v":{"created":"yesterday"}}""")]
    [TestCase("""{"c":"Roster","v":{"entries":5}}""")]
    public void A_bad_frame_is_logged_and_costs_no_other(string frame)
    {
        // The good entry follows the bad frame on the same line, so its arrival in the list shows
        // that the bad one has been dealt with and that reading went on.
        LogIn().Say(frame, Entry(Bea));
        Host.RunUntil(() => Provider.Friends.All.Count == 1);

        Assert.That(Faults.Count(), Is.EqualTo(1));
    }

    [Test]
    public void A_handler_that_throws_costs_no_other_and_no_later_message()
    {
        var line = LogIn();
        Provider.Friends.OnUpdated += () => throw new InvalidOperationException("broken screen");
        line.Say("""{"c":"InvitationEntry","v":{"from":"bea","to":"ada"}}""", Entry(Bea), """{"c":"Novelty","v":{}}""", """{"c":"Pong","v":{}}""");
        Host.RunUntil(() => Provider.Friends.All.Count == 1);

        // The entry for bea both adds a friend, where OnUpdated throws, and settles the invitation
        // from bea. An empty list shows that the second effect came about in spite of the
        // exception.
        Assert.That(Provider.Invitations.All, Is.Empty);
        Assert.That(Faults.Single(), Does.Contain("broken screen"));
    }

    /// <summary>
    /// 1000 is the WebSocket code for a normal closure and ends the retries. 1011, a server error,
    /// and a cut without any code are followed by another try.
    /// </summary>
    [TestCase(1000, false)]
    [TestCase(1011, true)]
    [TestCase(null, true)]
    public void It_comes_back_after_a_cut_but_not_after_a_goodbye(int? code, bool comesBack)
    {
        var line = LogIn();
        if (code is { } given)
            line.Close(given);
        else
            line.Cut();
        Host.RunUntil(() => !Provider.Connected);

        // Nine seconds fall just short of the ten-second wait, and the two that follow go just
        // beyond it.
        Host.RunSeconds(9);
        Assert.That(Provider.platformSocket!.State, Is.EqualTo(PlatformWebSocket.SocketState.Disconnected));
        Host.RunSeconds(2);
        Assert.That(Provider.platformSocket.State != PlatformWebSocket.SocketState.Disconnected, Is.EqualTo(comesBack));
    }

    [Test]
    public void While_the_service_stays_away_it_is_tried_more_rarely()
    {
        LogIn();
        List<float> failures = [];
        Provider.AddHandler<SocketDisconnected>(_ => failures.Add(Clock.Time));
        Service.StopListening();
        Lines[0].Cut();
        Host.RunUntil(() => failures.Count == 8, seconds: 180);

        // Eight failures leave seven gaps. The first six add up to the sixty seconds named in the
        // one logged fault, and the wait after them is sixty seconds long.
        Assert.That(failures.Zip(failures.Skip(1), (one, next) => next - one), Is.EqualTo([10f, 10, 10, 10, 10, 10, 60]).Within(0.2));
        Assert.That(Faults.Single(), Does.Contain("Unable to connect to platform provider after 60 seconds"));
    }

    [Test]
    public void While_somebody_looks_at_the_lists_it_is_tried_every_moment()
    {
        LogIn();
        var failures = 0;
        Provider.AddHandler<SocketDisconnected>(_ => failures++);
        Service.StopListening();
        Lines[0].Cut();
        Host.RunSeconds(80);
        // The cut counts as the first failure and the tries after 10 to 60 seconds as six more.
        // The next is not due until about 120, so second 80 lies inside the long wait.
        Assert.That(failures, Is.EqualTo(7));

        Provider.IsWatched = true;
        Host.RunSeconds(9);
        // Being watched must break into the long wait that is already running: four or five more
        // failures in nine seconds mean a try about every two seconds.
        Assert.That(failures, Is.InRange(11, 12));
    }

    [Test]
    public void A_line_that_has_gone_dead_is_replaced()
    {
        LogIn();
        // After accepting the login the service says nothing more. At 59 seconds the silent line
        // still passes for connected, and by 71 the client has given it up and opened a second
        // one.
        Host.RunSeconds(59);
        Assert.That(Provider.Connected);

        Host.RunSeconds(12);
        Assert.That(Lines, Has.Count.EqualTo(2));
    }

    [Test]
    public void Without_a_network_it_waits_for_one()
    {
        LogIn().Cut();
        Host.Network.Pretended = Reachability.None;
        Host.RunUntil(() => !Provider.Connected);
        Host.RunSeconds(60);
        Assert.That(Provider.platformSocket!.State, Is.EqualTo(PlatformWebSocket.SocketState.Disconnected));

        Host.Network.Pretended = Reachability.LocalNetwork;
        // Eleven seconds leave room for one ordinary wait after the network is back. The
        // connection itself is then awaited, because opening it takes time of its own.
        Host.RunSeconds(11);
        Host.RunUntil(() => Provider.Connected);
    }

    [Test]
    public void The_network_log_names_messages_but_repeats_nothing_of_them()
    {
        Prefs.NetworkLogging.SetWithoutSave(true);
        var line = LogIn();
        Provider.SendChatMessage("bea", "secret");
        // The word travels in a chat that can be read, in a ts value and in broken JSON, so errors
        // about bad frames are covered as well as the ordinary log lines. Stack traces are
        // searched too.
        line.Say("""{"c":"ChatReceived","v":{"msg":"secret"}}""", """{"c":"ChatReceived","v":{"ts":"secret"}}""", """{"c":secret}""", Entry(Bea));
        Host.RunUntil(() => Provider.Friends.All.Count == 1);

        var log = Host.Logged.Select(entry => entry.Text + entry.StackTrace).ToList();
        Assert.That(log, Has.Some.Contains("sent Chat").And.Some.Contains("received ChatReceived"));
        Assert.That(log, Has.None.Contains("secret").And.None.Contains("signed"));
    }

    [Test]
    public void A_logout_holds_even_if_the_service_never_answers_the_goodbye()
    {
        var isOver = false;
        // Completes the upgrade and then stalls, so the client's goodbye gets no reply.
        var deaf = Serve(async visit =>
        {
            await visit.Upgrade();
            await visit.Stall();
        });
        Provider.Connect(deaf.SocketUrl, "tricks");
        Provider.AddHandler<SocketDisconnected>(_ => isOver = true);
        Host.RunUntil(() => Provider.Connected);

        Provider.Disconnect(clearToken: true);
        // All three must hold at once, before another frame has run.
        Assert.That((Provider.Connected, PlatformProvider.Token, Profile.Self), Is.EqualTo((false, (object?)null, (object?)null)));
        Host.RunSeconds(6);
        Host.RunUntil(() => isOver);
        // Eleven seconds would be enough for a retry after a cut, so a socket that is still
        // disconnected shows that the logout ended the retries.
        Host.RunSeconds(11);
        Assert.That(Provider.platformSocket!.State, Is.EqualTo(PlatformWebSocket.SocketState.Disconnected));
    }

    [Test]
    public void After_errors_instead_of_a_welcome_it_is_tried_more_rarely_with_the_same_login()
    {
        Connect();
        // Each try is answered with an error, after which the client disconnects. After tries 1 to
        // 6 the next comes in ten seconds, so nine bring none; after 7 and 8 it comes in sixty, so
        // 59 bring none. The limit of 61 seconds above the answer covers the longer wait.
        for (var tries = 1; tries < 9; tries++)
        {
            Host.RunUntil(() => Lines.Count == tries && Lines[^1].Heard.Count == 1, seconds: 61);
            Lines[^1].Say("""{"c":"ServerError","v":{"msg":"The database is busy."}}""");
            Host.RunUntil(() => !Provider.Connected);
            Host.RunSeconds(tries < 7 ? 9 : 59);
            Assert.That(Lines, Has.Count.EqualTo(tries));
        }

        Host.RunUntil(() => Lines is [.., { Heard.Count: 1 }] and { Count: 9 });
        Lines[^1].Say(Accepted);
        Host.RunUntil(() => Lines[^1].Heard.Count == 2);
        Assert.That(PlatformProvider.Token, Is.Not.Null);
    }

    [Test]
    public void A_goodbye_instead_of_a_welcome_holds_also_after_a_cut()
    {
        LogIn().Cut();
        Host.RunUntil(() => Lines is [_, { Heard.Count: 1 }], seconds: 11);
        // The second line has heard no more than Authenticate when it is closed normally. Seventy
        // seconds outlast both the short and the long wait, so a third line would have shown
        // itself.
        Lines[1].Close(1000);
        Host.RunSeconds(70);

        Assert.That(Lines, Has.Count.EqualTo(2));
    }

    [Test]
    public void An_error_after_the_login_keeps_the_token_even_as_the_last_word()
    {
        var line = LogIn();
        line.Say("""{"c":"ServerError","v":{"msg":"going down"}}""");
        line.Close(1001);
        WaitUntil(() => line.HasEnded);
        Host.RunUntil(() => !Provider.Connected);

        // An error from the service is not a refusal of the login, so the token must remain for
        // the next try.
        Assert.That(PlatformProvider.Token, Is.Not.Null);
    }

    [Test]
    public void Another_login_starts_over_with_empty_lists()
    {
        var line = LogIn();
        line.Say(Entry(Bea));
        Host.RunUntil(() => Provider.Friends.All.Count == 1);

        // Connects again without a disconnect. The client has to hang up the old line itself, and
        // the friend learned on it must be gone.
        LogIn();
        WaitUntil(() => line.HasEnded);
        Assert.That(Provider.Friends.All, Is.Empty);
        Assert.That(Faults, Is.Empty);
    }

    private static string Entry(string friend) => $$"""{"c":"RosterEntry","v":{{friend}}}""";
}
