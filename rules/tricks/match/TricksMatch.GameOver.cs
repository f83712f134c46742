/*
 * Decides when a game is over and who has won, then announces the results. GetGameResults wraps
 * AnnounceResults, which ranks the players through FindWinner, builds one entry for each, yields
 * achievement events, starts the host's cleanup and sends the results last. The flag resultsAreOut
 * is shared with the resigning code, which does nothing more once it is set.
 */
using lib.Vesk.actions;
using tricks.vesk.networking;
using Vesk.actions;
using Vesk.utils.ids;

namespace tricks.vesk;

// Who wins, and what happens at the end.
public partial class TricksMatch
{
    private Func<List<AccountID>, TricksGameResults?, Task>? CleanupGame;
    private bool resultsAreOut;

    /// <summary>The greatest player wins.</summary>
    public IComparer<TricksPlayer> WinnerOrdering { get; } = Comparer<TricksPlayer>.Create((first, second) =>
        (!first.HasGivenTheGameUp, first.DidWin(), first.Points(), first.PointsEarnedLastRound())
            .CompareTo((!second.HasGivenTheGameUp, second.DidWin(), second.Points(), second.PointsEarnedLastRound())));

    /// <summary>Called with the people of a game that is over, and with its results; none when it couldn't be loaded.</summary>
    public void SetCleanupGame(Func<List<AccountID>, TricksGameResults?, Task> cleanup) => CleanupGame = cleanup;

    /// <summary>
    /// A forced end counts even when nobody has reached a win, as after a resignation.
    /// </summary>
    public bool IsGameOver() => forceGameOver || Players.Exists(player => player.DidWin());

    /// <summary>Announces the results, once in a game.</summary>
    public override Action GetGameResults() => new ChainedAction(this, AnnounceResults()).WithContext(Playmat);

    private IEnumerable<Action> AnnounceResults()
    {
        if (resultsAreOut)
            yield break;
        // Set before the first yield, so a second run stops above even while this one is still
        // being played out.
        resultsAreOut = true;

        var winner = FindWinner();
        var entries = Players.Select(player => player.CreateGameResultsEntry(winner)).ToArray();
        var results = new TricksGameResults { GameID = GameID, results = entries, saveData = SaveData };
        foreach (var entry in entries)
        {
            if (GameOverAchievementEventsForPlayer(entry) is { Count: > 0 } events)
                yield return new GeneralAchievementEvent(this, entry.accountID!, events);
        }
        logGameOverAnalytics(entries);
        // People only, without seats the computer holds. The task is started here but not awaited.
        GameOverCleanup([.. Players.Where(player => !player.IsAI).Select(player => player.AccountID)], results);
        yield return results.Send(this);
    }

    /// <summary>Of equals the one who sits first.</summary>
    private TricksPlayer FindWinner()
    {
        var winner = Players[0];
        foreach (var player in Players)
        {
            // The first field that differs decides: a player still in with 5 points beats one who
            // gave up with 20.
            if (WinnerOrdering.Compare(player, winner) > 0)
                winner = player;
        }
        return winner;
    }

    public List<string> GameOverAchievementEventsForPlayer(TricksGameResultsEntry entry)
    {
        if (!entry.didWin)
            return [];
        // With a victory score of 21, ending on 21 earns both events, ending on 22 only the win.
        return TricksMatchInitData.victoryScore == 21 && entry.finalScore == 21 ? ["win_any_game", "blackjack"] : ["win_any_game"];
    }

    public void GameOverCleanup(List<AccountID> accountIDs, TricksGameResults? results)
    {
        if (CleanupGame is { } cleanup)
            Utils.commands.CommandUtil.Execute(cleanup(accountIDs, results));
    }
}
