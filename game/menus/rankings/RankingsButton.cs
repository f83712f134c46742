/*
 * Builds the round button that opens the rankings through a LeaderboardButtonBehaviour, which is
 * attached to the button itself, and keeps it closed unless RunLoginPromptFlow.HasService holds.
 */
using ravirorade.menus;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>The way to the rankings, for any menu.</summary>
internal static class RankingsButton
{
    public static SceneObject Build(NamePlace name)
    {
        var rankings = new LeaderboardButtonBehaviour();
        var button = Buttons.RoundOnTable("leaderboard", new Button().Calls(rankings, static rankings => rankings.Event_Show())).Named("Rankings");
        return ButtonName.On(button.With(rankings), "leaderboard.title", name).ClosedUnless(RunLoginPromptFlow.HasService);
    }
}
