/*
 * Checks the life of the lobby's connection against a local server: connecting, registering,
 * coming back after a cut and ending. Each test gives the server a script for its visits, runs the
 * host's frames, and compares what the session told its listeners, which NoteMessage and NoteEnd
 * write into one list. The account and its token have to be set before Initialize, since the first
 * words to the server carry the token. Several tests also look at whether the account outlives the
 * session.
 */
using System.Net.WebSockets;
using marro.src.account;
using Networking.lobby.responses;
using ravirorade.menus;
using Services;
using Services.Wires;
using Stage;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class LobbySessionProviderTests : ServerTest
{
    /// <summary>
    /// NUnit by default uses one instance for all tests of a class, so LogIn has to empty this list
    /// before each of them.
    /// </summary>
    private readonly List<string> happened = [];
    private LobbySessionProvider session = null!;
    private AccountProvider accounts = null!;

    [SetUp]
    public void LogIn()
    {
        happened.Clear();
        session = Managers.Add(new LobbySessionProvider());
        accounts = Managers.Add(new AccountProvider());
        accounts.SetFactory(new MarroAccountProvider());
        accounts.SetSource(new TrellAccountSource(accounts, session));
        accounts.Initialize(new SerializableAccount { AccountID = new AccountID() });
        PlatformProvider.SetToken(new PlatformToken { AccountID = "first" });
        session.AddListener<NetworkMessageEvent>(NoteMessage);
        session.AddListener<SessionProvider.Disconnected>(NoteEnd);
    }

    [Test]
    public void The_first_connection_is_the_only_one_and_begins_with_the_players_token()
    {
        var server = Serve(Greet);
        Assert.That(() => session.Write("early"), Throws.InvalidOperationException.With.Message.EqualTo("Session not initialized."));
        session.Initialize(server.SocketUrl);
        // A call during connecting is ignored. Were it obeyed, the session would turn to an
        // address where this server isn't, and the registration awaited below wouldn't come.
        session.Initialize("ws://127.0.0.1:1/");
        Assert.That((session.IsConnecting, session.Initialized), Is.EqualTo((true, false)));

        Host.RunUntil(() => happened.Count == 1);
        session.Write("hello");
        // The registration is the first message heard and "hello" the second.
        Host.RunUntil(() => server.Visits[0].Heard.Count == 2);
        session.Terminate(DisconnectReasons.Logout);

        Assert.That(server.Visits, Has.Count.EqualTo(1));
        Assert.That(server.Visits[0].Heard[0], Does.StartWith("""{"name":"RegisterLobbyUser","value":{"token":{""").And.Contain("\"first\"").And.Contain("clientVersion"));
        Assert.That(happened, Is.EqualTo(["LobbyUserRegistered", "Logout Interrupted"]));
        // A logout ends more than the connection: the account is logged out with it.
        Assert.That((session.IsConnecting, session.Initialized, accounts.Initialized), Is.EqualTo((false, false, false)));
        Assert.That(() => session.Write("late"), Throws.InvalidOperationException);
    }

    [Test]
    public void What_came_before_a_cut_is_heard_and_rubbish_is_not()
    {
        var visits = 0;
        var server = Serve(async visit =>
        {
            // Just the first visit is let in. Later ones are cut at once, so each attempt to
            // reconnect fails and the time runs out.
            if (visits++ > 0)
            {
                visit.Cut();
                return;
            }
            var peer = await visit.Upgrade();
            // The first three are no JSON, no object and an unknown name. They must be dropped
            // without stopping the two good messages behind them, which count even though the cut
            // follows at once.
            await peer.Say("<html>", "[]", "{\"name\":\"Unknown\"}", Message<LobbyUserRegistered>(), Message<LobbyGameList>());
            visit.Cut();
        });
        session.Initialize(server.SocketUrl);
        Host.RunUntil(() => happened.Count == 2);
        // After 14 seconds the session still counts as initialized, though out of touch; 3 more,
        // 17 in all, bring the timeout. The limit lies between the two.
        Host.RunSeconds(14);
        Assert.That((session.Initialized, session.IsOutOfTouch), Is.EqualTo((true, true)));
        Host.RunSeconds(3);

        Assert.That(happened, Is.EqualTo(["LobbyUserRegistered", "LobbyGameList", "Timeout Interrupted"]));
    }

    [Test]
    public void What_nobody_has_heard_yet_ends_with_its_session()
    {
        var server = Serve(Greet);
        // With the queue held, the registration arrives and makes the session initialized, but no
        // listener hears of it.
        session.SuspendQueue();
        session.Initialize(server.SocketUrl);
        Host.RunUntil(() => session.Initialized);
        Host.RunSeconds(1);
        // The end is told although the queue is held, and the waiting registration must go with
        // its session. The one in the list at the end is that of the second connection; a leftover
        // would have made two.
        session.Terminate(DisconnectReasons.Logout);
        session.ResumeQueue();
        session.Initialize(server.SocketUrl);
        Host.RunUntil(() => happened.Count == 2);
        Host.RunSeconds(1);

        Assert.That(happened, Is.EqualTo(["Logout Interrupted", "LobbyUserRegistered"]));
    }

    [Test]
    public void After_a_goodbye_it_registers_once_more_and_asks_what_it_has_missed()
    {
        // With this provider present, the second registration is followed by a request for the
        // lobby's games.
        Managers.Add(new ZOVLobbyGameProvider());
        List<WebSocket> peers = [];
        var server = Serve(async visit =>
        {
            peers.Add(await visit.Upgrade());
            // The visitor is counted before the test, so the first two connections are registered
            // and the third gets a goodbye instead.
            if (peers.Count < 3)
                await peers[^1].Say(Message<LobbyUserRegistered>());
            else
                await SayGoodbye(peers[^1]);
            await visit.Listen(peers[^1]);
        });
        session.Initialize(server.SocketUrl);
        Host.RunUntil(() => happened.Count == 1);
        session.DispatchOfflineMessage(new LobbyGameList(), sanitize: false);
        // The token changes between the connections, so the second registration shows whether it
        // is read anew each time.
        PlatformProvider.SetToken(new PlatformToken { AccountID = "second" });
        SayGoodbye(peers[0]).Wait();
        Host.RunUntil(() => server.Visits.Count == 2 && server.Visits[1].Heard.Count == 2);
        Assert.That(server.Visits[1].Heard[0], Does.Contain("\"second\""));
        Assert.That(server.Visits[1].Heard[1], Does.Contain("GetLobbyGames"));

        // The third connection ends before a word is said: that lobby doesn't want us.
        SayGoodbye(peers[1]).Wait();
        Host.RunUntil(() => !session.Initialized);
        Assert.That(happened, Is.EqualTo(["LobbyUserRegistered", "LobbyGameList", "LobbyUserRegistered", "Error Interrupted"]));
        // A goodbye before any registration is final: there is no fourth attempt.
        Assert.That(server.Visits, Has.Count.EqualTo(3));
    }

    [Test]
    public void A_lobby_that_refuses_or_never_answers_leaves_nobody_waiting_and_nobody_logged_out()
    {
        // A refusal ends the attempt within a second. Nothing was registered, so no end is told
        // either, as the empty list below shows.
        session.Initialize(Serve(visit => visit.Answer(503)).SocketUrl);
        Host.RunUntil(() => !session.IsConnecting, seconds: 1);

        session.Initialize(Serve(visit => visit.Stall()).SocketUrl);
        // A server that stays silent is given up between 89 and 91 seconds.
        Host.RunSeconds(89);
        Assert.That(session.IsConnecting);
        Host.RunSeconds(2);
        Assert.That(session.IsConnecting, Is.False);

        Assert.That(happened, Is.Empty);
        Assert.That(accounts.Initialized);
    }

    [Test]
    public void It_outlasts_a_short_time_without_a_network_and_ends_after_a_long_one()
    {
        session.Initialize(Serve(Greet).SocketUrl);
        Host.RunUntil(() => happened.Count == 1);
        Host.Network.Pretended = Reachability.None;
        // Ten seconds are under the limit for being out of touch, so the session comes back and
        // registers a second time. The 17 seconds further down are over it.
        Host.RunSeconds(10);
        Host.Network.Pretended = null;
        Host.RunUntil(() => happened.Count == 2);
        Assert.That(session.IsOutOfTouch, Is.False);

        Host.Network.Pretended = Reachability.None;
        Host.RunSeconds(17);
        Assert.That(happened, Is.EqualTo(["LobbyUserRegistered", "LobbyUserRegistered", "Timeout Interrupted"]));
    }

    [Test]
    public void A_lobby_that_is_lost_during_a_match_leaves_the_account_alone()
    {
        var server = Serve(Greet);
        // The session is lost while the match scene is current, and then neither the listeners nor
        // the account are told of the end.
        Managers.Add(new SceneChangeModel { CurrentScene = SceneNames.Playmat });
        session.Initialize(server.SocketUrl);
        Host.RunUntil(() => happened.Count == 1);
        session.Terminate(DisconnectReasons.Error);
        Host.RunSeconds(1);

        Assert.That(happened, Has.Count.EqualTo(1));
        Assert.That(accounts.Initialized);
    }

    private static async Task Greet(Visit visit)
    {
        var peer = await visit.Upgrade();
        await peer.Say(Message<LobbyUserRegistered>());
        await visit.Listen(peer);
    }

    private static string Message<T>() where T : NetworkMessageEvent, new() => JSON.ToJSON(new T());

    /// <summary>
    /// This sends the close without waiting for the other side's. Task.Run keeps its continuations
    /// off the calling thread, which the tests block with Wait.
    /// </summary>
    private static Task SayGoodbye(WebSocket peer) => Task.Run(() => peer.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default));

    private void NoteMessage(NetworkMessageEvent message) => happened.Add(message.GetType().Name);

    private void NoteEnd(SessionProvider.Disconnected end) => happened.Add($"{end.Reason} {end.SocketError}");
}
