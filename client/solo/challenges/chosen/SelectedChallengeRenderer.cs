/*
 * Splits the selected set-up into small components and publishes them as one composition, so that
 * subscribers below need not know the set-up itself.
 */
using ravirorade.data;
using Stage;
using Vesk;
using Vesk.utils.localization;
using zyv.core.data;

namespace ravirorade.menus.behaviours;

/// <summary>Takes the chosen challenge apart for the usual subscribers: name, description, picture, difficulty and players.</summary>
public sealed class SelectedChallengeRenderer : VersionedSubscriber<SelectedData<MatchInitData>>
{
    [Authored] public SubscriptionProvider selectedChallengeProvider = null!;

    protected override void dirtyUpdate()
    {
        // With nothing selected, the provider keeps the composition of the last challenge.
        if (Model.Selected is not { } challenge)
            return;

        // The set-up needs client options and a difficulty that parses; otherwise this throws
        // before Data is replaced.
        selectedChallengeProvider.Data = new DataComposition(
            new BasicName(L.LT(challenge.category)),
            new BasicDescription(L.LT(challenge.description)),
            new BasicImage(challenge.clientMatchOptions!.ScenarioImage),
            new ChallengeDifficultyData(ChallengeDifficultyData.Of(challenge)),
            new ChallengePlayerData(challenge.players));
    }
}
