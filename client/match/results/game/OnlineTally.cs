using marro.src.account;
using offlineChallenges;
using platformCore.scoreboard;
using ravirorade.utils;
using tricks.client.achievements;
using tricks.vesk.networking;
using Vesk;
using Vesk.utils.ids;
using vorn.src.challenges.events;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;

namespace tricks.match;

/// <summary>
/// What an online game brings its player: points for the rankings, and achievements. Each game counts once: at its table, or for whoever
/// was away at its end when they look at the result.
/// </summary>
public static class OnlineTally
{
    private const char Comma = ',';

    /// <summary>A win counts for as many as have played, a defeat for one fewer.</summary>
    public static int PointsForRankings(IReadOnlyCollection<TricksGameResultsEntry> results) =>
        Math.Max(0, HasWon(results) ? results.Count : results.Count - 1);

    /// <summary>The rules have praised the winner already.</summary>
    public static void CountAtTable(GameID game, IReadOnlyCollection<TricksGameResultsEntry> results)
    {
        if (IsFirstTime(game))
            TellTheScoreboard(results);
    }

    /// <summary>Counts all that the player was praised for in the whole game, as if they had been at the table.</summary>
    /// <returns>None if the game has counted already.</returns>
    public static GameGains? CountAfterwards(GameID game, IReadOnlyCollection<TricksGameResultsEntry> results, SaveData? save)
    {
        if (!IsFirstTime(game))
            return null;
        TellTheScoreboard(results);

        // What is left of another game mustn't be committed along with this one.
        new RevertProgressEvent().Fire();
        var gains = new GameGains();
        foreach (var praise in PraiseAt(AccountUtils.GetLocalAccountID(), results, save))
            praise.Fire();
        gains.Commit();
        return gains;
    }

    /// <summary>The results alone tell of the win: not every save holds the praise for it, or knows that the game was played online.</summary>
    private static IEnumerable<GeneralEvent> PraiseAt(AccountID player, IReadOnlyCollection<TricksGameResultsEntry> results, SaveData? save)
    {
        string[] forTheWin = [TricksAchievements.WinAnyGame, TricksAchievements.WinOnlineGame];
        var feats = EarlierPraise.UpTo(save?.playerStates?.GetValueOrDefault(player)).Where(praise => !forTheWin.Contains(praise.generalEvent));
        return HasWon(results) ? feats.Concat(forTheWin.Select(praise => new GeneralEvent(praise, player))) : feats;
    }

    public static bool HasWon(IEnumerable<TricksGameResultsEntry> results) =>
        results.Any(static entry => entry.didWin && entry.accountID == AccountUtils.GetLocalAccountID());

    /// <summary>The service may not hear that a result was seen, and then lists the game again.</summary>
    private static bool IsFirstTime(GameID game)
    {
        if (!AccountProvider.Find().Initialized)
            return true;
        string counted = Prefs.ProcessedGameResults;
        if (counted.Split(Comma).Contains($"{game}"))
            return false;
        Prefs.ProcessedGameResults.Set($"{counted}{Comma}{game}");
        return true;
    }

    /// <summary>Nobody waits for the answer.</summary>
    private static void TellTheScoreboard(IReadOnlyCollection<TricksGameResultsEntry> results) =>
        CommandUtil.Execute(new RecordScoreboardEvent(
            "match",
            PointsForRankings(results),
            ZYVPlayerPrefs.GetString(OfflineChallenges.LastAccountKey),
            Prefs.PlatformScoreboardURL,
            ZOVConstants.PlatformClient,
            flushWhenDone: true));
}
