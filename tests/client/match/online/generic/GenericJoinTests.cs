using marro.src.account;
using Networking.game;
using platform.websocket;
using Stage;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.matchmaking.messages.incoming;
using zyv.core.platform.providers;
using zyv.core.session;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Another game than ours, with a scene and a match object of its own, joins a match.</summary>
public sealed class GenericJoinTests : ServicesTest
{
    private ZYVGameSession session = null!;

    [SetUp]
    public void BeginMatch()
    {
        var ada = Services.AddAccount("ada@example.org", "abc123", "Adamine");
        session = Services.BeginGame(ada, Services.AddAccount("bob@example.org", "abc123", "Bobby"), seed: 7);
        PlatformProvider.SetToken(Services.TokenOf(ada));
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        accounts.Initialize(PlatformProvider.Token!.ToSerializableAccount());
        Managers.Add(new MatchModel { socketGameID = "Tricks" });
        Managers.Add(new ModalScopes { Curtain = new ModalScope() });
        Managers.Add(new SessionProvider()).AddListener<MatchFound>(GoToTable);
        Managers.Add(new OtherGame { Happened = Happened });
        Managers.SurviveSceneChanges();
        Scenes.Register("Other table", static () => []);
    }

    [Test]
    public void The_connection_is_handed_to_the_matchs_scene([Values] bool isRejoin)
    {
        Assert.That(Run(new JoinOnlineMatchCommand(session, isRejoin, "Duel", retries: 0)).Succeeded);
        Host.RunUntil(() => Happened.Count == 2);
        Assert.That(TakeHappened(), Is.EqualTo("found Lobby, SerializedGameState"));
    }

    [Test]
    public void A_connection_that_no_game_takes_is_closed()
    {
        Finder.FindOrThrow<MatchProvider>().Destroy();
        var socket = new ZYVWebSocket("ws://127.0.0.1:1/Tricks");
        CommandUtil.Execute(new StartOnlineLobbyMatch(session, "seat", socket, sm: null, "Duel"));
        Host.RunFrames(2);
        Assert.That(() => socket.Write("anybody there?"), Throws.InvalidOperationException);
    }

    [TestCase(400, 0, 5)]
    [TestCase(404, 0, 0)]
    [TestCase(400, 4, 0)]
    public void Without_a_seat_the_match_is_asked_for_again_a_few_times(int status, int retries, int seconds)
    {
        Services.Refuse("createplayersession", status);
        Services.Refuse("playturn", 501);
        var begin = Clock.Time;
        var outcome = Run(new JoinOnlineMatchCommand(session, false, "Duel", retries));

        Assert.That(Clock.Time - begin, Is.EqualTo(seconds).Within(0.3));
        Assert.That(outcome.Exception!.Message, Does.Contain(retries == 4 ? $"{status}" : "501"));
    }

    private void GoToTable(MatchFound found)
    {
        Happened.Add($"found {found.GameOptions!["GameType"]}");
        Scenes.Load(found.GameOptions["sceneName"]);
    }

    private ErrorInfo Run(FailableCommand command) => base.Run(command).Status();

    private sealed class OtherGame : MatchProvider
    {
        public List<string> Happened { get; init; } = [];

        public override string SceneFor(string scenarioID) => "Other table";

        public override string SceneFor(MatchFound matchFound) => SceneFor("");

        public override void CreateOnlineLobbyMatch(ZYVGameSession gameSession, string playerSessionID, AccountID accountID, ZYVWebSocket socket, SequenceMessage? sgs)
        {
            socket.messageQueue.TryPeek(out var frame);
            Happened.Add(System.Text.Encoding.UTF8.GetString(frame!).Contains("SerializedGameState") ? "SerializedGameState" : "?");
            socket.Dispose();
        }
    }
}
