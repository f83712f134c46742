/*
 * Checks what CommandParser makes of the session's messages: some start commands, some go into the
 * match's queue, and some are dropped. The session, the models and the executor sit on managers
 * that survive scene changes, while each load of Table brings a new queue and a new parser. Send
 * dispatches through the session, and the tests then read the queue and the log of started
 * commands.
 */
using marro.network;
using Stage;
using Vesk.json.events;
using Vesk.utils.ids;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.messages;
using zyv.core.match.messages.incoming;
using zyv.core.matchmaking.messages;
using zyv.core.matchmaking.messages.incoming;
using zyv.core.session;

namespace Tests.match.intake;

public sealed class CommandParserTests : ClientTest
{
    private readonly GameID game = new();
    private SessionProvider session = null!;

    /// <summary>
    /// Looked up at each use, since each table has its own queue; a test that needs an earlier one
    /// must keep it.
    /// </summary>
    private static SimpleGameMessageQueue Messages => Finder.FindOrThrow<SimpleGameMessageQueue>();

    /// <summary>
    /// Commands are counted by their log lines, which is why the set-up turns LogExecutions on.
    /// </summary>
    private IEnumerable<string> Started => Logged.Where(entry => entry.Contains("Executing: "));

    [SetUp]
    public void ComeToTheTable()
    {
        session = Managers.Add(new SessionProvider());
        Managers.Add(new MatchModel { EnteringMatch = true });
        Managers.Add(new SceneChangeModel());
        Managers.Get<CommandExecutor>()!.LogExecutions = true;
        Managers.SurviveSceneChanges();
        Scenes.Register("Table", static () =>
            [new SceneObject("Match", Finder.TAG) { new SimpleGameMessageQueue() }, new SceneObject("Messages") { new CommandParser() }]);
        Scenes.Register("Menus", static () => []);
        Enter("Table");
    }

    [Test]
    public void A_match_that_was_found_takes_the_queue_which_then_hears_of_it_alone()
    {
        // The queue begins with another game and a message for it. MatchFound must replace the ID
        // and leave nothing of that game behind.
        Messages.Observe(new GameID());
        Send(new GamePaused { GameID = Messages.GameID });
        Send(new MatchFound { GameID = game });
        Assert.That((Messages.GameID, Messages.Count, Started.Single()), Is.EqualTo((game, 0, "Log: Executing: MatchFoundCommand")));

        // One of the three is kept: PlayerStillInGame has the right ID but is not queued, and
        // GamePaused belongs to another game.
        Send(new PlayerStillInGame { GameID = game }, new GamePaused { GameID = new GameID() }, new GameEnded { GameID = game });
        Assert.That((Messages.Count, Messages.Dequeue() is GameEnded), Is.EqualTo((1, true)));
    }

    [Test]
    public void However_many_tables_there_were_a_notice_comes_once_and_also_where_none_is()
    {
        // With the one from the set-up this makes three tables. If the parsers of the first two
        // still listened, the notice would start more than one command.
        Enter("Table");
        Enter("Table");
        Send(new MatchQueuePlayerEntered());
        Assert.That(Started.Count(), Is.EqualTo(1));

        // Kept in a variable because Menus has no queue to find. It observes the game, so its
        // count would rise if GameEnded still reached it.
        var ofLastTable = Messages;
        ofLastTable.Observe(game);
        Enter("Menus");
        Send(new MatchQueuePlayerEntered(), new GameEnded { GameID = game });
        Assert.That((Started.Count(), ofLastTable.Count), Is.EqualTo((2, 0)));
        Assert.That(Host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }

    private void Enter(string scene)
    {
        Scenes.Load(scene);
        Host.RunFrames(2);
    }

    private void Send(params ZYVEvent[] messages) => Array.ForEach(messages, message => session.DispatchOfflineMessage(message, sanitize: false));
}
