using System.Collections;
using marro;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.settings;
using Stage.UI;
using tricks.match;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace tricks.menus.commands;

/// <summary>
/// Leads from the results to the table where a friend waits for a rematch. The friend may have left it for good, or the player has
/// declined on another device. Then the player reads so, and stays with the results.
/// </summary>
public sealed class AcceptRematch(GameID game, string friendName) : FriendsStep
{
    protected override IEnumerator execute()
    {
        var (check, wait) = (new CheckActiveInGame(game), new WaitForAnswer());
        yield return check.WhilePlayerWaits(wait);
        if (wait.IsGivenUp || HasSceneEnded)
            yield break;

        var isLoginOver = check.EndLoginIfRefused();
        if (check.ActiveInGame)
            GoOnWith(new ChangeTable(ChallengeFriend.WayTo(game)));
        else
            yield return RunSettingsFlow.Show(Explain(check, isLoginOver));
    }

    private FlavoredDismissablePrompt Explain(CheckActiveInGame check, bool isLoginOver) => check switch
    {
        { IsCalledOff: true } => CalledOffGame.NewMessage(L.LT("multiplayer.calledoff", Markup.Escape(friendName))),
        _ when isLoginOver => new("login.over", title: null),
        { IsUndecided: true } => new("network.checkConnection", title: null),
        _ => new("match.endofgame.rematch.answered", title: null),
    };
}
