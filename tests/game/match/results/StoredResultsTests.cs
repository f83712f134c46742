/*
 * Checks that a finished solo game, viewed again, shows the results that were stored and not those
 * its replay works out. The setup plays a short game to its end and keeps the results handed to
 * the cleanup hook. It then writes 99 into them, as a mark by which the tests tell stored from
 * replayed.
 */
using ravirorade.data;
using Tricks.Matches;
using tricks.match;
using tricks.vesk;
using tricks.vesk.networking;

namespace Tests.Results;

public class StoredResultsTests : ResultsTest
{
    private TricksGameResults stored = null!;

    [SetUp]
    public void FinishGame()
    {
        var setup = Solo();
        setup.victoryScore = 1;
        Game.Start(setup);
        // Set between Start and Play, so the hook is in place when the game ends and hands over
        // its results.
        Game.Rules.SetCleanupGame((_, results) => Task.FromResult(stored = results!));
        Game.Play();
        Game.ConfirmResults();
        stored.results![0].finalScore = 99;
    }

    [Test]
    public void They_are_shown_in_place_of_those_of_the_replay()
    {
        // With no ID of their own, the results must get the game's ID from the save data.
        stored.GameID = null;

        Game.Run(new TricksViewGameResultsCommand(stored));

        Assert.That(PlayUntil<GameSummary>().localPlayerTotalPoints.Text, Is.EqualTo("99"));
        Assert.That(Game.Rules.GameID, Is.EqualTo(stored.saveData!.gameID));
    }

    [Test]
    public void If_the_replay_never_ends_the_next_game_shows_its_own_even_under_the_same_id()
    {
        Game.Run(new TricksViewGameResultsCommand(stored));
        // Even an empty array will do, since SameAs compares references.
        TricksGameResultsEntry[] own = [];

        Assert.That(new EndOfGamePrompt(own, new GameOptionsData(new TricksMatchInitData(stored.GameID!))).Results, Is.SameAs(own));
    }
}
