/*
 * Polls once per frame until the match options and the initialized entities are there, then sets
 * the object's visibility a single time. For a challenge it also builds the rules from the match's
 * setup data and assigns them to the provider.
 */
using System.Collections;
using ravirorade.data;
using Stage;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.data;
using zyv.core.match.data;

namespace tricks.match;

/// <summary>
/// Hands a challenge's rules to the subscribers below its object, through the <see cref="SubscriptionProvider"/> beside it.
/// In any other match it hides that object.
/// </summary>
public sealed class ChallengeInfoRenderer : Component, IOnStarted
{
    public void OnStarted() => StartRoutine(ShowRules());

    private IEnumerator ShowRules()
    {
        GameOptionsData? options;
        // The entities are awaited too, because RulesOf may need the local player.
        while ((options = MatchOptions.TryFind()) is null || Finder.TryFind<EntitiesProvider>() is not { Initialized: true })
            yield return null;

        gameObject.IsActive = options.IsChallenge;
        if (options is { IsChallenge: true, MatchInitData: TricksMatchInitData matchInitData })
            Get<SubscriptionProvider>()!.Data = RulesOf(matchInitData);
    }

    private static DataComposition RulesOf(TricksMatchInitData setup)
    {
        var text = L.LT(string.IsNullOrEmpty(setup.rulesDescriptionInGame) ? setup.rulesDescription : setup.rulesDescriptionInGame) ?? "";
        var rules = new DataComposition(new BasicDescription(text));
        // The text goes along with its {0} still in place, since TreasureChallengeInfoRenderer
        // puts the current count there on each update.
        if (setup.scenarioName is "Challenge11" or "Challenge12")
            rules.Add(new TreasureChallengeData(TricksEntities.Find().GetLocalPlayer(), text));
        return rules;
    }
}
