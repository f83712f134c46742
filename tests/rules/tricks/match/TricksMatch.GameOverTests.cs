/*
 * Checks who wins a finished game, which achievements follow, and how the results are sent, saved
 * and handed to the host. Most tests set starting points with LastRound, play the round with
 * Finish and read table.Results. The round is fixed, adding 1 point for Ann and 6 for Bob, so the
 * points before it decide the case.
 */
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.networking;
using Vesk;
using Vesk.json;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace Tests.Matches;

public class GameOverTests
{
    /// <summary>A last round in which Ann takes all four tricks, for 1 point, and Bob none, for 6.</summary>
    private static TricksMatchInitData LastRound(int annBefore, int bobBefore)
    {
        // Bob can't follow Ann's suit and holds no trump, so Ann wins each trick and leads again.
        var setup = TricksTable.Deal("K2 K4 K6 K8", "B2 B4 B6 B8");
        (setup.tricksPlayers![0].startingPoints, setup.tricksPlayers[1].startingPoints) = (annBefore, bobBefore);
        return setup;
    }

    /// <summary>
    /// K8 and B8 aren't named, but the fourth trick still counts: the results show four tricks for
    /// Ann.
    /// </summary>
    private static TricksTable Finish(TricksMatchInitData setup) => new TricksTable(setup).Start().Play("K2 B2 K4 B4 K6 B6");
    private static string? WinnerOf(TricksTable table) => table.Results!.results!.Single(entry => entry.didWin).playerName;

    /// <summary>
    /// The totals are 21 to 20, 20 to 21, 21 to 22 and 21 to 21. In the tie Bob wins with 6 points
    /// in the round against 1.
    /// </summary>
    [TestCase(20, 14, "Ann")]
    [TestCase(19, 15, "Bob")]
    [TestCase(20, 16, "Bob")]
    [TestCase(20, 15, "Bob", Description = "Equal points: the last round decides")]
    public void More_points_win_and_then_the_better_last_round(int annBefore, int bobBefore, string winner) =>
        Assert.That(WinnerOf(Finish(LastRound(annBefore, bobBefore))), Is.EqualTo(winner));

    [Test]
    public void A_condition_that_is_met_counts_more_than_points()
    {
        var setup = LastRound(20, 30);
        // Bob ends with 36 points against 21, but takes no trick and so no Treasure, which leaves
        // his condition unmet.
        setup.tricksPlayers![1].winCondition = TricksWinCondition.AlsoRequire5Treasures;

        Assert.That(WinnerOf(Finish(setup)), Is.EqualTo("Ann"));
    }

    [Test]
    public void Equals_with_enough_points_from_the_start_play_no_round_and_the_first_seat_wins()
    {
        var table = new TricksTable(LastRound(22, 22)).Start();

        Assert.That(WinnerOf(table), Is.EqualTo("Ann"));
        Assert.That(table.Results!.results![0].roundsPlayed, Is.Zero);
    }

    /// <summary>
    /// Bob ends with 21, 22 and 21 points. Blackjack needs the victory score exactly, so 21 doesn't
    /// earn it when the goal is 16.
    /// </summary>
    [TestCase(21, 15, "Bob win_any_game, Bob blackjack")]
    [TestCase(21, 16, "Bob win_any_game")]
    [TestCase(16, 15, "Bob win_any_game")]
    public void Only_the_winner_is_praised(int victoryScore, int bobBefore, string praise)
    {
        var setup = LastRound(0, bobBefore);
        setup.victoryScore = victoryScore;

        Assert.That(Finish(setup).Achievements(), Is.EqualTo($"Bob lose_all_tricks, {praise}".Split(", ")));
    }

    [Test]
    public void The_results_come_last_and_travel_under_one_name()
    {
        var table = Finish(LastRound(3, 15));

        var text = JSON.ToJSON(table.Sent[^1].Message);
        var entries = ((TricksGameResults)JSON.Deserialize(text)!).results!;

        // Two pieces after the split mean that the key occurs exactly once in the text.
        Assert.That(text.Split("\"results\""), Has.Length.EqualTo(2));
        Assert.That(
            entries.Select(entry => (entry.accountID, entry.finalScore, entry.roundsPlayed, entry.roundScores![1].tricksWon)),
            Is.EqualTo([(table.First.AccountID, 4, 1, 4), (table.Second.AccountID, 21, 1, 0)]));
        Assert.That(table.Name(entries[1].roundScores![1].cardsPlayed), Is.EqualTo("[B2 B4 B6 B8]"));
    }

    [Test]
    public void The_save_of_a_finished_game_can_be_written_although_its_results_lead_back_to_it()
    {
        var save = new TricksTable(TricksTable.Setup(people: 1), saves: true).Start().PlayOn().Match.SaveData!;

        var read = JSON.Deserialize<SaveData>(JSON.ToJSON(save))!;

        // In memory the save and its results point at each other. The link must be dropped in the
        // text, or writing would go round in a circle.
        Assert.That(ResultsIn(save).saveData, Is.SameAs(save));
        Assert.That(ResultsIn(read).saveData, Is.Null);
        Assert.That(ResultsIn(read).results, Has.Length.EqualTo(2));

        static TricksGameResults ResultsIn(SaveData save) =>
            (TricksGameResults)((SequenceMessage)save.playerStates!.Values.Single().displayActions![^1]).Msg!;
    }

    [Test]
    public void The_host_hears_once_of_the_people_who_played()
    {
        var table = new TricksTable(TricksTable.Setup(people: 1));
        List<(AccountID, TricksGameResults?)> heard = [];
        table.Match.SetCleanupGame((people, results) =>
        {
            heard.Add((people.Single(), results));
            return Task.CompletedTask;
        });

        // The game is already over when Resign is called, so a second report to the host would
        // show up as a second entry in heard.
        table.Start().PlayOn().Match.Resign();

        Assert.That(heard, Is.EqualTo([(table.First.AccountID, table.Results)]));
    }
}
