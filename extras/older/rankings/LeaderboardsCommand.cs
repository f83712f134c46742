/*
 * Fetches rankings from the lobby, with one request and one answer for each command. The base
 * class checks the session, sends Request, takes this game's board out of the answer through
 * BoardsIn and stores it in Entries after InOrder. The subclasses supply the request and the way
 * to the boards. Failures are told through Outcome, whose code decides whether
 * ShowAndUpdateLeaderboards goes on asking.
 */
using System.Collections;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data.leaderboards;
using zyv.core.platform.providers;
using zyv.core.session;
using zyv.core.session.commands;

namespace vorn.src.leaderboards;

/// <summary>Asks the lobby for a part of the rankings. It waits as long as the lobby takes: give it a time limit.</summary>
public abstract class LeaderboardsCommand<TAnswer> : FailableCommand where TAnswer : ZYVEvent
{
    /// <summary>The game's own, as the lobby calls it.</summary>
    protected const string Board = "marro";

    /// <summary>
    /// Must differ from the codes for interruption and disconnection: ShowAndUpdateLeaderboards
    /// gives up on those two, but carries on after a refusal.
    /// </summary>
    private const int Refused = -1;

    /// <summary>None until it has succeeded.</summary>
    public LeaderBoardEntry[]? Entries { get; private set; }

    protected abstract object Request { get; }

    protected abstract Dictionary<string, LeaderBoardEntry[]>? BoardsIn(TAnswer answer);

    protected virtual LeaderBoardEntry[] InOrder(LeaderBoardEntry[] entries) => entries;

    protected override IEnumerator execute()
    {
        // Without an initialized session nothing is sent, and the caller learns at once that there
        // is no connection.
        if (!SessionProvider.Find().Initialized)
        {
            Outcome = CoreErrors.GENERIC_DISCONNECTED;
            yield break;
        }
        var asking = new WriteToSessionAndAwaitResponse<TAnswer, LeaderBoardQueryFailed>(SessionProvider.Find(), Request);
        // Runs the inner command within this routine by passing on each of its waits. Its response
        // can be read only after the loop.
        foreach (var wait in asking)
            yield return wait;

        // An answer without this game's board still counts as a success and gives an empty array,
        // so null in Entries means that no answer was accepted.
        if (asking.SuccessResponse is { } answer)
            Entries = InOrder(BoardsIn(answer)?.GetValueOrDefault(Board) ?? []);
        else
            Outcome = asking.ResponseResult == SessionResponseResult.Error ? CoreErrors.GENERIC_DISCONNECTED : Refused;
    }
}

/// <summary>The best players.</summary>
public sealed class TopLeaderboardsCommand(int count) : LeaderboardsCommand<LeaderBoardRankings>
{
    protected override object Request => new GetLeaderBoardRankings { BoardNames = [Board], Count = count };

    protected override Dictionary<string, LeaderBoardEntry[]>? BoardsIn(LeaderBoardRankings answer) => answer.Entries;
}

/// <summary>The player's own row, with so many above and below.</summary>
public sealed class UserLeaderboardsCommand(int rowsAbove, int rowsBelow) : LeaderboardsCommand<LeaderBoardUserRankings>
{
    protected override object Request => new GetUserRankingView { BoardNames = [Board], Above = rowsAbove, Below = rowsBelow };

    protected override Dictionary<string, LeaderBoardEntry[]>? BoardsIn(LeaderBoardUserRankings answer) => answer.Entries;
}

/// <summary>The player among friends, the best first.</summary>
public sealed class FriendLeaderboardsCommand(AccountID player) : LeaderboardsCommand<LeaderBoardRankings>
{
    /// <summary>
    /// The player is added to the friends, as the own row is to stand among theirs. The list is
    /// gathered anew whenever the request is read.
    /// </summary>
    protected override object Request => new GetFriendRanks { BoardName = Board, Friends = [.. Finder.FindOrThrow<PlatformProvider>().Friends.AccountIDs, player] };

    protected override Dictionary<string, LeaderBoardEntry[]>? BoardsIn(LeaderBoardRankings answer) => answer.Entries;

    /// <summary>
    /// The sort is stable: ranks 3, 1, 3 become 1, 3, 3, and the two equal ones keep the order of
    /// the answer.
    /// </summary>
    protected override LeaderBoardEntry[] InOrder(LeaderBoardEntry[] entries) => [.. entries.OrderBy(static entry => entry.Rank)];
}
