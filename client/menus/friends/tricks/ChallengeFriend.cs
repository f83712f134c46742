using System.Collections;
using marro;
using marro.matchMaking;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.menus.commands;

/// <summary>
/// Has the service begin a match against a friend. If the friend does the same just now, the older match is for both, and the other is
/// given up: else each of them would wait alone.
/// </summary>
/// <param name="points">They end the game, if it is the player's.</param>
/// <param name="since">See <see cref="FindChallenge(AccountID, long)"/>. None for half a minute ago.</param>
public sealed class ChallengeFriend(AccountID friend, string friendName, int points, long? since = null) : FriendsStep, ILeadsElsewhere
{
    private readonly TricksRequestFriendMatch request = new(friend, friendName, points);
    private readonly WaitForAnswer wait = new();

    /// <summary>The friend's own game, if it is older.</summary>
    private GameID? friendsTable;

    /// <summary>None if there is no match, or if the player has had enough of waiting.</summary>
    public FailableCommand? WayToTable { get; private set; }

    /// <summary>What the player reads who has no way to a table. Who has only stopped waiting may have a game with the friend.</summary>
    public string Explanation => (wait.IsGivenUp, request.GameSession) switch
    {
        (false, _) => request.FailureText,
        (true, null) => "friends.game.maybe",
        _ => "friends.game.asked",
    };

    /// <param name="game">Where the friend waits.</param>
    public static FailableCommand WayTo(GameID game)
    {
        // Its notice may be on the way, and would be no news any more.
        Finder.FindOrThrow<PlayQueue>().SetTurnPlayed(game);
        return new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType);
    }

    protected override IEnumerator execute()
    {
        // It goes on without the player too: the friend may have been asked already, and of two games only one must stay.
        var search = FindTable().AsCommand();
        CommandUtil.Execute(search);
        yield return search.WaitFor().WhilePlayerWaits(wait);
        if (!wait.IsGivenUp && request.GameSession is { } session)
            WayToTable = friendsTable is { } table ? WayTo(table) : new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0);
    }

    private IEnumerator FindTable()
    {
        yield return request.InterruptAfter(LongestWait);
        if (request.GameSession is not { GameID: { } own })
            yield break;
        var crossing = since is { } moment ? new FindChallenge(friend, moment) : new FindChallenge(friend, own);
        yield return crossing.InterruptAfter(LongestWait);
        friendsTable = crossing.Game;
        if (friendsTable is not null)
            CommandUtil.Execute(new ResignCasualGame(own, notifyOnFailure: false));
    }
}
