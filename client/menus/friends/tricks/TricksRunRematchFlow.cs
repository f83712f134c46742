using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.settings;
using Vesk.utils.ids;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace tricks.menus.commands;

/// <summary>
/// Leads from the results of a game to the next one against the same friend: to one that either of them has asked for already, or else
/// to a new one. So two friends who ask each other meet at one table, and nobody asks on two devices. If it fails, the player stays with
/// the results.
/// </summary>
/// <param name="points">They end the game.</param>
/// <param name="since">See <see cref="FindChallenge(AccountID, long)"/>.</param>
public sealed class TricksRunRematchFlow(AccountID friend, string friendName, int points, long since) : FriendsStep
{
    protected override IEnumerator execute()
    {
        var (waiting, wait) = (new FindChallenge(friend, since), new WaitForAnswer());
        yield return Await(waiting, wait);
        if (wait.IsGivenUp)
            yield break;
        if (waiting.Open is { } game)
        {
            GoOnWith(new ChangeTable(ChallengeFriend.WayTo(game)));
            yield break;
        }

        var challenge = new ChallengeFriend(friend, friendName, points, since);
        yield return challenge;
        if (challenge.WayToTable is { } way)
            GoOnWith(new ChangeTable(way));
        else if (!HasSceneEnded)
            yield return RunSettingsFlow.Show(new FlavoredDismissablePrompt(challenge.Explanation, title: null));
    }
}
