/*
 * Fills up to four lists from six scoreboard queries: the best, the friends and the places near
 * the player, each for this game and for all games. Show starts the queries together, waits for
 * them, and displays the dialog only when the lists are filled. Answers become rows in RowsOf; for
 * the two main lists, RowsBelowTop and WithSharedRanks then join the near places to the best ones
 * before Fill copies the template for each row.
 */
using System.Collections;
using platformCore.scoreboard;
using Stage;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform;
using zyv.core.platform.providers;

namespace vorn.src.leaderboards;

/// <summary>The rankings as the scoreboard service knows them: of this game, and of all games together.</summary>
public class VantleLeaderboardDialogRenderer : DialogRenderer
{
    /// <summary>The template of a row.</summary>
    [Authored] protected internal LeaderboardEntry entryPrefab = null!;

    [Authored] protected internal Transform friendsList = null!;
    [Authored] protected internal Transform rankingsList = null!;
    [Authored] protected internal Transform? overallfriendsList;
    [Authored] protected internal Transform? overallrankingsList;

    /// <summary>What this game is called by the service.</summary>
    [Authored] protected internal string client = "";

    /// <summary>
    /// Serves twice: as the number of rows asked for, and as the rank above which RowsBelowTop lets
    /// a near row through.
    /// </summary>
    [Authored] protected internal int topRankCount = 20;

    /// <summary>Made even: as many above the player as below.</summary>
    [Authored] protected internal int relativeRankCount = 10;

    public override IEnumerator Show()
    {
        // An odd count goes up by one, so 7 becomes 8 while 10 stays. The field itself is changed,
        // and later openings find it even already.
        relativeRankCount += relativeRankCount % 2;
        var own = AccountProvider.Find().Account.AccountID;
        AccountID[] friends = [.. Finder.FindOrThrow<PlatformProvider>().Friends.AccountIDs, own];
        var (overall, overallFriends, overallNear) = (Best(null), Best(null, friends), Near(null, own));
        var (game, gameFriends, gameNear) = (Best(client), Best(client, friends), Near(client, own));
        yield return new ExecuteParallel(overall, overallFriends, game, gameFriends, overallNear, gameNear).WithSpinner();
        if (!this.IsLive())
            yield break;

        // Without the places round the player, the lists are merely shorter.
        if (Array.Exists([overall, overallFriends, game, gameFriends], part => part.Status().Failed))
        {
            // The base hasn't shown this dialog yet, so the error takes its place instead of lying
            // over it.
            Goto<ErrorDialog>().WithMessage(L.LT("dialogmessages.leaderboard.failure")).ThenContinueTo<DefaultDialogRenderer>();
            yield break;
        }
        // The near rows must follow the best ones, since WithSharedRanks compares each row only
        // with the one before it.
        Fill(rankingsList, WithSharedRanks([.. RowsOf(game), .. RowsBelowTop(gameNear)]));
        Fill(friendsList, RowsOf(gameFriends));
        Fill(overallrankingsList, WithSharedRanks([.. RowsOf(overall), .. RowsBelowTop(overallNear)])
            .Select(static row => row with { Name = PlatformUtil.StripFriendCode(row.Name) }));
        Fill(overallfriendsList, RowsOf(overallFriends));
        yield return base.Show();
    }

    /// <param name="product">None for all games together.</param>
    private FetchScoreboard Best(string? product, AccountID[]? among = null) => Part(product, topRankCount, null, among);

    private FetchScoreboard Near(string? product, AccountID player) => Part(product, relativeRankCount, player, null);

    /// <summary>
    /// A missing product makes the query global and is passed on as an empty name.
    /// </summary>
    private static FetchScoreboard Part(string? product, int number, AccountID? relativeTo, AccountID[]? among) =>
        new(Prefs.PlatformScoreboardURL, global: product is null, top: 0, number, relativeTo, among, product ?? "");

    /// <summary>
    /// A part without a scoreboard gives no rows, and entries without a name are left out. That is
    /// how a near query that failed merely shortens its list.
    /// </summary>
    private static IEnumerable<Row> RowsOf(FetchScoreboard part) =>
        from entry in part.Scoreboard?.scores ?? []
        where entry?.screenname is not null
        select new Row(entry.rank, entry.screenname!, entry.score);

    /// <summary>
    /// Keeps out rows that the best ones already cover: with a limit of 20, near ranks 18 to 28
    /// leave 21 to 28. It goes by the service's ranks, before any are shared.
    /// </summary>
    private IEnumerable<Row> RowsBelowTop(FetchScoreboard part) => RowsOf(part).Where(row => row.Rank > topRankCount);

    /// <summary>Whoever has as many points as the one above stands on the same place.</summary>
    private static IEnumerable<Row> WithSharedRanks(IReadOnlyList<Row> rows)
    {
        Row? above = null;
        foreach (var row in rows)
        {
            // Ranks 1, 2, 3, 4 with scores 90, 80, 80, 70 become 1, 2, 2, 4. The rank is taken
            // from the row as already adjusted, so a longer run of equal scores shares the first
            // one's place. The first row has none above it and keeps its own.
            above = row.Score == above?.Score ? row with { Rank = above.Value.Rank } : row;
            yield return above.Value;
        }
    }

    private void Fill(Transform? list, IEnumerable<Row> rows)
    {
        // The two overall lists are optional, and a missing one is passed over.
        if (!list.IsLive())
            return;
        // The rows of an earlier opening go first, or the new ones would be added below them.
        list.DestroyAllChildren();
        foreach (var (rank, name, score) in rows)
            entryPrefab.Copy(list).SetUpLeaderBoardEntry(rank, name, score, highlight: false);
    }

    private readonly record struct Row(int Rank, string Name, int Score);
}
