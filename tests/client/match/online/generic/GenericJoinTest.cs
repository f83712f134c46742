/*
 * Sets up a game other than the client's own, to show that joining an online match works through
 * MatchProvider and MatchFound alone. BeginMatch seats two accounts in a match, logs the first one
 * in and registers the managers. A found match then runs through GoToTable, which loads the scene,
 * and the joined connection ends in OtherGame, which notes its first frame and closes it. Both
 * write to the same Happened list, so their order can be checked.
 */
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
using zyv.core.matchmaking.messages.incoming;
using zyv.core.platform.providers;
using zyv.core.session;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Another game than ours, with a scene and a match object of its own, and a match that waits for its player.</summary>
public abstract class GenericJoinTest : ServicesTest
{
    protected ZYVGameSession Session { get; private set; } = null!;

    [SetUp]
    public void BeginMatch()
    {
        var ada = Services.AddAccount("ada@example.org", "abc123", "Adamine");
        Session = Services.BeginGame(ada, Services.AddAccount("bob@example.org", "abc123", "Bobby"), seed: 7);
        PlatformProvider.SetToken(Services.TokenOf(ada));
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        accounts.Initialize(PlatformProvider.Token!.ToSerializableAccount());
        Managers.Add(new MatchModel { socketGameID = "Tricks" });
        Managers.Add(new ModalScopes { Curtain = new ModalScope() });
        Managers.Add(new SessionProvider()).AddListener<MatchFound>(GoToTable);
        Managers.Add(new OtherGame { Happened = Happened });
        // GoToTable loads another scene while the join is still under way, and the join needs
        // these managers afterwards.
        Managers.SurviveSceneChanges();
        Scenes.Register("Other table", static () => []);
    }

    /// <summary>
    /// Hides the base method to return the command's status, which tells success or holds the
    /// exception.
    /// </summary>
    protected ErrorInfo Run(FailableCommand command) => base.Run(command).Status();

    /// <summary>
    /// A named method rather than a lambda, so that a test can take this same listener off again.
    /// </summary>
    protected void GoToTable(MatchFound found)
    {
        Happened.Add($"found {found.GameOptions!["GameType"]}");
        Scenes.Load(found.GameOptions["sceneName"]);
    }

    private sealed class OtherGame : MatchProvider
    {
        public List<string> Happened { get; init; } = [];

        public override string SceneFor(string scenarioID) => "Other table";

        public override string SceneFor(MatchFound matchFound) => SceneFor("");

        public override void CreateOnlineLobbyMatch(ZYVGameSession gameSession, string playerSessionID, AccountID accountID, ZYVWebSocket socket, SequenceMessage? sgs)
        {
            // Only peeks, so the frame stays in the queue. One must have arrived by now: with an
            // empty queue, frame is null and GetString throws.
            socket.messageQueue.TryPeek(out var frame);
            Happened.Add(System.Text.Encoding.UTF8.GetString(frame!).Contains("SerializedGameState") ? "SerializedGameState" : "?");
            // Whoever is handed the socket has to close it; here nobody plays on.
            socket.Dispose();
        }
    }
}
