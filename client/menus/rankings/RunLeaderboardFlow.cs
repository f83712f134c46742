using System.Collections;
using marro;
using ravirorade.menus.prompts;
using ravirorade.utils;
using Stage;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Shows the rankings to a player who is logged in, or says why they can't be shown.</summary>
public sealed class RunLeaderboardFlow : Command
{
    protected override IEnumerator execute()
    {
        var login = new LoginIfNeeded(onlyAuto: false);
        yield return login;
        if (login.Status().Failed)
            yield break;

        var prompter = RunLoginPromptFlow.FindPrompter();
        var load = new LoadLeaderboards(ZOVConstants.TopLeaderboardCount, ZOVConstants.NearLeaderboardCount);
        var wait = new WaitForAnswer();
        yield return load.WhilePlayerWaits(wait);

        // The scene may have ended meanwhile, and the rankings belong to its menu.
        if (wait.IsGivenUp || !prompter.IsLive())
            yield break;
        yield return load.Status().Failed
            ? new ShowMessage(LoadLeaderboards.Failure)
            : RunLoginPromptFlow.Show(new LeaderboardPrompt(load.Data));
    }
}
