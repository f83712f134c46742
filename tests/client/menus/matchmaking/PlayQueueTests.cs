using marro.matchMaking;
using marro.matchMaking.enums;
using Services;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace Tests;

public sealed class PlayQueueTests : ServicesTest
{
    private PlayQueue queue = null!;
    private int updates;

    [SetUp]
    public void LogIn()
    {
        (queue, updates) = (Managers.Add(new PlayQueue()), 0);
        queue.OnQueueUpdated += () => updates++;
        PlatformProvider.SetToken(Services.TokenOf(Services.AddAccount("ada@example.org", "abc123", "Adamine")));
    }

    [Test]
    public void The_player_waits_until_an_opponent_comes_or_patience_ends()
    {
        // The queue is listed at once, before the service has answered, and this is told with one
        // update.
        queue.RequestQueueMatch(QueueName.PBMTwoPlayer);
        Assert.That((queue.ContainsQueue("PBMTwoPlayer"), updates), Is.EqualTo((true, 1)));
        Host.RunSeconds(1);
        Refresh();
        Assert.That((queue.ContainsQueue("PBMTwoPlayer"), queue.Initialized), Is.EqualTo((true, true)));

        queue.RequestLeaveQueue("PBMTwoPlayer");
        // Leaving is different: the name stays until the service has agreed, so the test has to
        // wait for it.
        Host.RunUntil(() => !queue.ContainsQueue("PBMTwoPlayer"));

        queue.RequestQueueMatch(QueueName.PBMTwoPlayer);
        Host.RunSeconds(1);
        // Bob is a second player for the same queue, so the service can pair him with Adamine. The
        // refresh then finds nobody waiting.
        PlatformProvider.SetToken(Services.TokenOf(Services.AddAccount("bob@example.org", "abc123", "Bobby")));
        queue.RequestQueueMatch(QueueName.PBMTwoPlayer);
        Host.RunSeconds(1);
        Refresh();
        Assert.That(queue.Queues, Is.Empty);
    }

    [TestCase(Fault.Slow)]
    [TestCase(Fault.Refusing)]
    [TestCase(Fault.Cut)]
    public void Whoever_could_not_join_does_not_wait_and_who_could_not_leave_still_does(Fault fault)
    {
        // The three requests are broken before anything is asked, so joining, leaving and
        // refreshing all fail.
        Services.Break(fault, "addparticipant", "removeparticipant", "isinqueue");
        queue.SetupQueueList(["MarroOneVsOne"]);
        queue.RequestQueueMatch(QueueName.PBMTwoPlayer);
        queue.RequestLeaveQueue("MarroOneVsOne");
        Refresh();
        // Slow answers need this long to be given up; the other two faults show sooner.
        Host.RunSeconds(31);

        // The failed join is taken back, while the failed leave keeps its queue: the list shows
        // what the service last knew.
        Assert.That(queue.Queues, Is.EquivalentTo(["MarroOneVsOne"]));
    }

    [Test]
    public void Without_a_service_nobody_queues()
    {
        // With no address a request must change nothing: no name is listed, no update is told, and
        // a refresh doesn't make the queue initialized.
        Prefs.MatchmakingURL.SetWithoutSave("");
        queue.RequestQueueMatch(QueueName.PBMTwoPlayer);
        Refresh();

        Assert.That((queue.Queues.Count, updates, queue.Initialized), Is.EqualTo((0, 0, false)));
    }

    /// <summary>"found" and "seen" are about the game itself, numbers are turns; a minus marks notices that must not be shown.</summary>
    [TestCase("found", "-found", "-1", "2", "-2")]
    [TestCase("1", "-found", "-1")]
    [TestCase("seen", "-found", "-1", "2")]
    [TestCase("found", "reset", "found")]
    [TestCase("1", "reset", "-found")]
    public void Each_notice_is_new_once(params string[] notices)
    {
        var game = new GameID();
        foreach (var notice in notices)
        {
            // The minus is cut off to find the kind of notice, and the check of the first
            // character then says which answer is expected.
            switch (notice.TrimStart('-'))
            {
                case "seen":
                    // This counts like a notice of turn 1: the find and turn 1 are old afterwards,
                    // and turn 2 is still new.
                    queue.SetTurnPlayed(game);
                    break;
                case "reset":
                    // A reset goes back one step, not to nothing. After a find the find is new
                    // again, but after turn 1 the find stays old.
                    queue.ResetTurnPlayed(game);
                    break;
                case "found":
                    Assert.That(queue.ReceivedPBMMatchFound(new PBMMatchFound { GameID = game }), Is.EqualTo(notice[0] != '-'), notice);
                    break;
                case var turn:
                    Assert.That(queue.ReceivedPBMTurnReady(new PBMTurnReady { GameID = game, TurnNumber = int.Parse(turn) }), Is.EqualTo(notice[0] != '-'), notice);
                    break;
            }
        }
        // Another game is new whatever became of the first, so notices are remembered by game.
        Assert.That(queue.ReceivedPBMMatchFound(new PBMMatchFound { GameID = new GameID() }));
    }

    [Test]
    public void Two_players_of_one_device_each_hear_of_the_game_between_them()
    {
        var notice = new PBMMatchFound { GameID = new GameID() };
        Assert.That(queue.ReceivedPBMMatchFound(notice));

        var ada = PlatformProvider.Token;
        PlatformProvider.SetToken(Services.TokenOf(Services.AddAccount("bob@example.org", "abc123", "Bobby")));
        Assert.That(queue.ReceivedPBMMatchFound(notice));

        PlatformProvider.SetToken(ada);
        // Bob's notice neither used up Adamine's nor wiped it: what was seen is kept for each
        // account and game together.
        Assert.That(queue.ReceivedPBMMatchFound(notice), Is.False);
    }

    private void Refresh() => Run(queue.RefreshQueueList().AsCommand());
}
