using System.Collections;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;

namespace vorn.src.leaderboards;

/// <summary>
/// Asks the lobby for the best players, or if the player is none of them for the places round the player's own, and then for
/// friends. What the lobby refuses stays empty. It fails if the lobby says nothing.
/// </summary>
public sealed class ShowAndUpdateLeaderboards : FailableCommand
{
    public const int numberOfUsers = 20;

    private const int RowsAbove = 11;
    private const int RowsBelow = 9;
    private const float LongestWait = 30;

    public LeaderBoardEntry[]? rankings { get; private set; }

    public LeaderBoardEntry[]? friendRankings { get; private set; }

    /// <summary>The player's.</summary>
    public AccountID? accountID { get; private set; }

    /// <summary>Of the player's own row.</summary>
    public int rankingIndex { get; private set; } = -1;

    protected override IEnumerator execute()
    {
        accountID = AccountProvider.Find().Account.AccountID;

        var top = new TopLeaderboardsCommand(numberOfUsers);
        yield return top.InterruptAfter(LongestWait);
        if (HasNoAnswer(top))
            yield break;
        rankings = top.Entries;
        rankingIndex = Array.FindIndex(rankings ?? [], entry => entry.AccountID == accountID);

        if (rankingIndex < 0)
        {
            var near = new UserLeaderboardsCommand(RowsAbove, RowsBelow);
            yield return near.InterruptAfter(LongestWait);
            if (HasNoAnswer(near))
                yield break;
            (rankings, rankingIndex) = near.Entries is { Length: > 0 } entries ? (entries, RowsAbove) : (rankings, 1);
        }

        var friends = new FriendLeaderboardsCommand(accountID);
        yield return friends.InterruptAfter(LongestWait);
        if (!HasNoAnswer(friends))
            friendRankings = friends.Entries;
    }

    /// <summary>Who waited in vain once shouldn't wait for the rest too.</summary>
    private bool HasNoAnswer(IFailable request)
    {
        Outcome = request.Status() is { Code: CoreErrors.GENERIC_INTERRUPTION or CoreErrors.GENERIC_DISCONNECTED } silence ? silence : ErrorInfo.NONE;
        return Outcome.Failed;
    }
}
