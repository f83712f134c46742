using System.Collections;
using marro.matchMaking;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.settings;
using ravirorade.vesk.data;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace tricks.menus.commands;

/// <summary>
/// Leads from the results of a game to the next one against the same friend: to the table where that friend waits already, or else to
/// a new one. So two friends who ask each other meet at one table. If it fails, the player stays with the results.
/// </summary>
/// <param name="challenge">Not yet begun.</param>
/// <param name="points">They end the game.</param>
public sealed class TricksRunRematchFlow(FindChallenge challenge, string friendName, int points) : FriendsStep
{
    protected override IEnumerator execute()
    {
        yield return Await(challenge);
        if (challenge.Game is { } game)
        {
            // Its notice may be on the way, and would be no news any more.
            Finder.FindOrThrow<PlayQueue>().SetTurnPlayed(game);
            GoOnWith(new ChangeTable(game, new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType)));
            yield break;
        }

        var request = new TricksRequestFriendMatch(challenge.Friend, friendName, points);
        yield return Await(request);
        if (request.GameSession is { } session)
            GoOnWith(new ChangeTable(session.GameID!, new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0)));
        else if (!HasSceneEnded)
            yield return RunSettingsFlow.Show(new FlavoredDismissablePrompt(Refusal.ReasonIn(request.Status(), otherwise: "dialogmessages.invitefriend.failure"), title: null));
    }
}
