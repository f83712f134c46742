using vorn.src.challenges.commands;
using vorn.src.menus;
using zyv.core.commands;

namespace vorn.src.leaderboards;

/// <summary>What the player has achieved, alone and compared with others.</summary>
public class RankingsMenu : DialogRenderer
{
    public void GoToChallenges() => CommandUtil.Execute(new ShowAndUpdateChallengeDialog(endOfGame: false));

    public void GoToLeaderboards() => Goto<LoginForm>().ThenContinueTo<VantleLeaderboardDialogRenderer>();

    /// <summary>The same as <see cref="GoToLeaderboards"/>.</summary>
    public void GoToVantle() => GoToLeaderboards();
}
