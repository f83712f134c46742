/*
 * Binds one category's challenges to three fixed controls and links them to the screen's shared
 * selection. At start it finds that selection in a provider further up; when its model changes, it
 * fills or hides each control. Buttons beside the controls call back with a difficulty, which is
 * turned into the catalogue's own entry and selected.
 */
using ravirorade.data;
using Stage;
using Vesk;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.challenges;

/// <summary>One category of the ladder: hands each of its challenges to the control for that difficulty, and hides the others.</summary>
public sealed class ChallengeBranchRenderer : Subscriber<ChallengeEntryMatchInitData>
{
    [Authored] public SubscriptionProvider? challengeEasy;
    [Authored] public SubscriptionProvider? challengeMedium;
    [Authored] public SubscriptionProvider? challengeHard;

    /// <summary>Of the Normal challenge that is chosen when the screen has no better one to suggest.</summary>
    [Authored] public string initialChallengeGameID = "";

    private SelectedData<MatchInitData>? selection;

    /// <summary>
    /// Gives null both before a model arrives and for a difficulty that the category lacks.
    /// </summary>
    public MatchInitData? GetChallengeFromDifficulty(ChallengeDifficulties difficulty) => Model?.Challenges.GetValueOrDefault(difficulty);

    /// <summary>
    /// Choosing a difficulty that the category lacks clears the selection, and without a selection
    /// the call does nothing.
    /// </summary>
    public void SelectChallenge(ChallengeDifficulties difficulty) => selection?.Selected = GetChallengeFromDifficulty(difficulty);

    public SubscriptionProvider? ControlFor(ChallengeDifficulties difficulty) => difficulty switch
    {
        ChallengeDifficulties.Normal => challengeEasy,
        ChallengeDifficulties.Heroic => challengeMedium,
        _ => challengeHard,
    };

    /// <summary>
    /// The nearest provider above is this entry's own, so the search for the screen's provider goes
    /// on from that one's parent. The selection has to be found before modelChanged can choose the
    /// initial challenge.
    /// </summary>
    protected override void start()
    {
        var entry = GetAbove<SubscriptionProvider>()!;
        selection = entry.transform.Parent?.GetAbove<SubscriptionProvider>()?.Data?.TryGetOne<SelectedData<MatchInitData>>();
    }

    protected override void modelChanged()
    {
        foreach (var difficulty in Enum.GetValues<ChallengeDifficulties>())
        {
            if (ControlFor(difficulty) is not { } control)
                continue;

            var challenge = GetChallengeFromDifficulty(difficulty);
            // A control may have been hidden for an earlier model, so it is switched on again as
            // well as off.
            control.gameObject.IsActive = challenge is not null;
            if (challenge is null)
                continue;

            control.Data = new DataComposition(
                ProgressionData.Of(challenge), new BasicImage(challenge.clientMatchOptions!.ScenarioImage), new ChallengeDifficultyData(difficulty));
            // Only an empty selection is filled, so a suggestion made by the screen, or a choice
            // already made, stays.
            if (difficulty == ChallengeDifficulties.Normal && selection is { Selected: null } && $"{challenge.gameID}" == initialChallengeGameID)
                SelectChallenge(difficulty);
        }
    }
}
