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
/// What an online game brings its player: points for the rankings, and a win for the achievements. Each game counts once: at its table,
/// or for whoever was away at its end when they look at the result.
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

    public static void CountAfterwards(GameID game, IReadOnlyCollection<TricksGameResultsEntry> results, SaveData? save)
    {
        if (!IsFirstTime(game))
            return;
        TellTheScoreboard(results);

        // What is left of another game mustn't be committed along with this one.
        new RevertProgressEvent().Fire();
        var player = AccountUtils.GetLocalAccountID();
        HashSet<string> feats = [.. GeneralEvent.FeatsOf(player, save?.playerStates?.GetValueOrDefault(player))];
        if (HasWon(results))
            feats.UnionWith([TricksAchievements.WinAnyGame, TricksAchievements.WinOnlineGame]);
        foreach (var feat in feats)
            new GeneralEvent(feat, player).Fire();
        new SaveProgressEvent().Fire();
    }

    private static bool HasWon(IEnumerable<TricksGameResultsEntry> results) =>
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
