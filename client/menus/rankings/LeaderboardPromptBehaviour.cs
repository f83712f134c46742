/*
 * Hands one of the prompt's two lists to the instantiator as its model, once on initialization and
 * again at each toggle.
 */
using ravirorade.data;
using Stage;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Shows the rankings of all players, or of friends alone.</summary>
public class LeaderboardPromptBehaviour : PromptBehaviour<FlavoredDismissablePrompt>
{
    [Authored] internal ProviderInstantiator providerInstantiator = null!;

    /// <summary>
    /// Starts as false, so everybody's ranks come first, the first toggle shows friends and the
    /// second goes back.
    /// </summary>
    private bool friendsOnly;

    public void Event_ToggleFriends()
    {
        friendsOnly = !friendsOnly;
        Show();
    }

    protected override void initialize() => Show();

    protected virtual void Show(VersionedList<DataComposition> ranks) => providerInstantiator.Model = ranks;

    private void Show()
    {
        var rankings = Prompt.PromptData.GetOne<LeaderboardsData>();
        Show(friendsOnly ? rankings.FriendRanks : rankings.AllRanks);
    }
}
