using System.Collections;
using marro.matchMaking;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.settings;
using ravirorade.vesk.data;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace tricks.menus.commands;

/// <summary>
/// Leads from the results of a game to the next one against the same friend: to the table where that friend waits already, or else to
/// a new one. So two friends who ask each other meet at one table. If it fails, the player stays with the results.
/// </summary>
/// <param name="points">They end the game.</param>
/// <param name="since">See <see cref="FindChallenge"/>.</param>
public sealed class TricksRunRematchFlow(AccountID friend, string friendName, int points, long since) : FriendsStep
{
    protected override IEnumerator execute()
    {
        var challenge = new FindChallenge(friend, since);
        yield return Await(challenge);
        if (challenge.Game is { } waiting)
        {
            Join(waiting);
            yield break;
        }

        var request = new TricksRequestFriendMatch(friend, friendName, points);
        yield return Await(request);
        if (request.GameSession is not { } session)
        {
            if (!HasSceneEnded)
                yield return RunSettingsFlow.Show(new FlavoredDismissablePrompt(request.FailureText, title: null));
            yield break;
        }

        // The friend may have asked in the same moment, and both would wait for each other.
        var crossing = new FindChallenge(friend, since);
        yield return Await(crossing);
        if (crossing.Game is { } older)
        {
            CommandUtil.Execute(new ResignCasualGame(session.GameID!, notifyOnFailure: false));
            Join(older);
        }
        else
            GoOnWith(new ChangeTable(new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0)));
    }

    private void Join(GameID game)
    {
        // Its notice may be on the way, and would be no news any more.
        Finder.FindOrThrow<PlayQueue>().SetTurnPlayed(game);
        GoOnWith(new ChangeTable(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType)));
    }
}
