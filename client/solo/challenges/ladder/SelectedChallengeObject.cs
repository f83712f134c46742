/*
 * Takes the selection of the prompt above it as its model, and on each update compares the
 * challenge that the branch renderer gives for the provider's difficulty with the selected one.
 */
using ravirorade.challenges;
using ravirorade.data;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.Animation;
using Vesk;
using zyv.core.data;

namespace ravirorade.dataRenderers;

/// <summary>Tells the animator beside it whether its control stands for the challenge that is chosen.</summary>
public sealed class SelectedChallengeObject : VersionedView<SelectedData<MatchInitData>>
{
    [Authored] public ChallengeBranchRenderer challengeBranchRenderer = null!;
    [Authored] public SubscriptionProvider challengeProvider = null!;
    [Authored] public string selectedParam = "Selected";

    private Animator animator = null!;

    public override void OnStarted()
    {
        base.OnStarted();
        // Fetched before the model is set, as dirtyUpdate needs both.
        animator = Get<Animator>()!;
        Model = GetAbove<ChallengesSelectPromptBehaviour>()!.Selection;
    }

    protected override void dirtyUpdate()
    {
        var own = challengeProvider.Data?.TryGetOne<ChallengeDifficultyData>();
        // Without difficulty data the renderer isn't asked and the flag is cleared, even if
        // nothing is selected.
        animator.SetBool(selectedParam, own is not null && challengeBranchRenderer.GetChallengeFromDifficulty(own.Difficulty) == Model!.Selected);
    }
}
