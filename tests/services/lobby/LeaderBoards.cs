/*
 * Answers lobby questions about ranks, or returns null so that the caller can go on. A question
 * that names any other board, or several, is refused by the first case, so the later ones can rely
 * on the board. The rows are fetched anew from the scoreboard service for each answer, cut down to
 * what was asked and packed under the board's one name.
 */
using Vesk.json.events;
using Vesk.utils.ids;
using vorn.src.leaderboards;
using zyv.core.data.leaderboards;
using Row = Services.ScoreboardService.Row;

namespace Services;

/// <summary>Tells those in the lobby how players rank. There is one board, that of the game.</summary>
internal sealed class LeaderBoards(ScoreboardService scoreboards)
{
    private const string OnlyBoard = "marro";

    /// <returns>None if the message is no question about ranks.</returns>
    public NetworkMessageEvent? AnswerTo(object? message, Account asker) => message switch
    {
        GetLeaderBoardRankings { BoardNames: not [OnlyBoard] } or GetUserRankingView { BoardNames: not [OnlyBoard] } or GetFriendRanks { BoardName: not OnlyBoard } =>
            new LeaderBoardQueryFailed { Error = "There is no such board." },
        GetLeaderBoardRankings query => new LeaderBoardRankings { Entries = Board(Ranking.Take(query.Count)) },
        GetFriendRanks query => new LeaderBoardRankings { Entries = Board(Ranking.Where(row => query.Friends?.Contains(new AccountID(row.Player.ID)) ?? false)) },
        GetUserRankingView query => new LeaderBoardUserRankings { Entries = Board(Around(asker, query.Above, query.Below)) },
        _ => null,
    };

    private List<Row> Ranking => scoreboards.Ranking(StandIn.Game);

    private IEnumerable<Row> Around(Account player, int above, int below)
    {
        var rows = Ranking;
        var place = rows.FindIndex(row => row.Player == player);
        // With place 1, above 3 and below 2 the range is 0..4, so rows 0 to 3. Only the start
        // needs a bound, because Take stops at the end of the list by itself. A player without a
        // row gets an empty board.
        return place < 0 ? [] : rows.Take(Math.Max(0, place - above)..(place + below + 1));
    }

    private static Dictionary<string, LeaderBoardEntry[]> Board(IEnumerable<Row> rows) => new()
    {
        [OnlyBoard] = [.. rows.Select(static row => new LeaderBoardEntry
        {
            AccountID = new AccountID(row.Player.ID), Username = row.Player.ScreenName, Rank = row.Rank, DisplayRank = $"{row.Rank}", Score = row.Score,
        })],
    };
}
