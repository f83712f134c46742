using System.Collections;
using platformCore.scoreboard;
using ravirorade.data;
using ravirorade.utils;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.platform.providers;

namespace ravirorade.menus.commands;

/// <summary>Fetches the top of the rankings, the places round the player, and those of the player's friends, all at the same time.</summary>
/// <param name="relativeRankCount">Rounded up to an even number: as many above the player as below.</param>
public sealed class LoadLeaderboards(int topRankCount, int relativeRankCount) : FailableCommand
{
    /// <summary>The key of what the player is told.</summary>
    public const string Failure = "dialogmessages.leaderboard.failure";

    private const float LongestWaitForFriends = 3;

    private readonly AccountProvider accountProvider = AccountProvider.Find();

    /// <summary>Empty until the command has succeeded.</summary>
    public LeaderboardsData Data { get; } = new();

    protected override IEnumerator execute()
    {
        var (own, ownName) = (accountProvider.Account.AccountID, accountProvider.Account.FullName());

        // Right after the login they are still on their way, and the ranking among friends would lack them all.
        var platform = Finder.FindOrThrow<PlatformProvider>();
        yield return new While(() => platform.AwaitsProfile).InterruptAfter(LongestWaitForFriends);

        var top = Part(topRankCount);
        var near = Part(relativeRankCount + relativeRankCount % 2, relativeTo: own);
        var friends = Part(topRankCount, friends: [.. platform.Friends.AccountIDs, own]);
        yield return new ExecuteParallel(top, friends, near);

        if (Array.Find([top, near, friends], part => part.Status().Failed || part.Scoreboard?.scores is null) is { } failed)
        {
            Outcome = new ErrorInfo { Code = failed.Status().Code, Exception = new Exception(Failure) };
            yield break;
        }
        Data.AllRanks.AddRange(RowsOf(ownName, top, near));
        Data.FriendRanks.AddRange(RowsOf(ownName, friends));
    }

    private static FetchScoreboard Part(int number, AccountID? relativeTo = null, AccountID[]? friends = null) =>
        new(Prefs.PlatformScoreboardURL, global: false, top: 0, number, relativeTo, friends, ZOVConstants.PlatformClient);

    /// <summary>Several players may share a place, and several a name. Only the digits behind the name tell them apart.</summary>
    private static IEnumerable<DataComposition> RowsOf(string ownName, params IEnumerable<FetchScoreboard> parts) =>
        from entry in parts.SelectMany(part => part.Scoreboard!.scores!).Where(entry => entry?.screenname is not null).DistinctBy(entry => entry.screenname)
        select new DataComposition(
            new BasicName(SanitizedTextUtils.SanitizedUsername(entry.screenname)),
            new LeaderboardScoreData(entry.rank, entry.score, isLocalPlayer: entry.screenname == ownName));
}
