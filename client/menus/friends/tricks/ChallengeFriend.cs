using System.Collections;
using marro.matchMaking;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <summary>
/// Has the service begin a match against a friend. If the friend does the same just now, the older match is for both, and the other is
/// given up: else each of them would wait alone.
/// </summary>
/// <param name="points">They end the game, if it is the player's.</param>
/// <param name="since">See <see cref="FindChallenge(AccountID, long)"/>. None for half a minute ago.</param>
public sealed class ChallengeFriend(AccountID friend, string friendName, int points, long? since = null) : FriendsStep
{
    private readonly TricksRequestFriendMatch request = new(friend, friendName, points);

    /// <summary>None if there is no match.</summary>
    public FailableCommand? WayToTable { get; private set; }

    /// <inheritdoc cref="FriendGameRequest.FailureText"/>
    public string FailureText => request.FailureText;

    /// <param name="game">Where the friend waits.</param>
    public static FailableCommand WayTo(GameID game)
    {
        // Its notice may be on the way, and would be no news any more.
        Finder.FindOrThrow<PlayQueue>().SetTurnPlayed(game);
        return new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType);
    }

    protected override IEnumerator execute()
    {
        yield return Await(request);
        if (request.GameSession is not { } session)
            yield break;

        var crossing = since is { } moment ? new FindChallenge(friend, moment) : new FindChallenge(friend, own: session.GameID!);
        yield return Await(crossing);
        if (crossing.Game is { } older)
        {
            CommandUtil.Execute(new ResignCasualGame(session.GameID!, notifyOnFailure: false));
            WayToTable = WayTo(older);
        }
        else
            WayToTable = new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0);
    }
}
