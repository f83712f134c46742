using tricks.vesk;
using Vesk.actions;
using Vesk.events;
using Vesk.messages;
using zyv.core.match;

namespace Tests.Matches;

public class ResumingTests
{
    [Test]
    public void A_resumed_game_is_shown_afresh_and_asks_again([Values("Solo", "Friend")] string matchType)
    {
        var table = new TricksTable(TricksTable.Deal("K2 K4", "K6 B8", matchType: matchType), saves: true).Start().Play("K2");
        var resumed = new TricksTable(table.Resuming(table.Saves[^1]), saves: true);
        var sentBeforeEvent = -1;
        resumed.Match.EventReactor.When(new Event("GameResumed"), new AnonymousAction(_ => sentBeforeEvent = resumed.Sent.Count, resumed.Match));

        resumed.Start();

        Assert.That(resumed.Lines(), Is.EqualTo([nameof(SerializedGameState), "Playmat NonSelectionPromptText = 'OpponentDeciding'", "to Bob: PickFollowCard [K6]"]));
        Assert.That(sentBeforeEvent, Is.EqualTo(1));
        Assert.That(resumed.Request!.Prompt!.TextVars!.Apply("[rank] of [suit]"), Is.EqualTo("2 of Keys"));
    }

    [Test]
    public void A_round_in_which_a_treasure_has_brought_the_last_point_is_still_played_to_its_end()
    {
        var setup = TricksTable.Deal("K7 K8 K10", "K2 K4 K6");
        setup.tricksPlayers![0].startingPoints = 20;

        var resumed = new TricksTable(setup, saves: true).Start().Play("K7 K2").Resume();

        Assert.That(resumed.Results, Is.Null);
        Assert.That(resumed.Play("K8 K4").Results!.results![0].finalScore, Is.EqualTo(27));
    }

    [TestCase(0L, false)]
    [TestCase(1234L, true)]
    public void A_resumed_game_keeps_the_time_of_its_beginning_if_it_is_known(long createdAt, bool isKept)
    {
        var table = new TricksTable(TricksTable.Setup(people: 2), saves: true).Start();
        var setup = table.Resuming(table.Saves[^1]);
        setup.createdAt = createdAt;

        Assert.That(new TricksTable(setup).Start().Match.startTime == createdAt, Is.EqualTo(isKept));
    }

    [Test]
    public void A_save_that_cannot_be_rebuilt_runs_nothing_and_the_host_hears_of_it()
    {
        var table = new TricksTable(TricksTable.Setup(people: 2), saves: true).Start();
        var setup = table.Resuming(table.Saves[^1]);
        setup.gameState!.Entities!.Children![0].OwningPlayerID = null;
        var broken = new TricksTable(setup);
        var cleanedUp = 0;
        broken.Match.SetCleanupGame((people, results) => Task.FromResult(cleanedUp = results is null ? people.Count : -1));

        broken.Start();

        Assert.That((broken.Sent.Count, cleanedUp, broken.Error.Code), Is.EqualTo((0, 2, MatchErrors.SERVER_CRASH)));
        Assert.That(LoggedErrors.Take(), Has.Some.Contains("Caught an error deserializing the match!"));
    }

    [Test]
    public void A_save_without_a_leader_ends_in_one_error_instead_of_a_loop()
    {
        var table = new TricksTable(TricksTable.Setup(people: 2), saves: true).Start();
        table.Match.Playmat.RemoveAttribute(TricksAttributes.Leader);
        var setup = table.Resuming(table.Saves[^1]);
        setup.gameState!.Entities = table.Match.Playmat.Serialize();

        Assert.That(new TricksTable(setup).Start().Error.Code, Is.EqualTo(MatchErrors.SERVER_CRASH));
        Assert.That(LoggedErrors.Take().Count(line => line.Contains("missing a leader")), Is.EqualTo(1));
    }
}
