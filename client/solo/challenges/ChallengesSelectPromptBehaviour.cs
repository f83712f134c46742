/*
 * Runs the challenge screen from filling it to leaving it. On start it takes the challenges from
 * the OfflineMatchesManager, picks a suggestion, publishes the shared selection and makes one
 * entry for each category. The entries' controls change that selection, and playing sends a copy
 * of the selected set-up through the configuring flow. The configured match then resolves the
 * prompt and starts.
 */
using ravirorade.challenges;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Vesk;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Fills the challenge screen with an entry for each category, and starts the challenge that is chosen.</summary>
public sealed class ChallengesSelectPromptBehaviour : PromptBehaviour<ChallengesSelectPrompt>
{
    [Authored] public SubscriptionProvider provider = null!;
    [Authored] public SubscriptionProvider challengeEntryPrefab = null!;
    [Authored] public Transform challengeEntryParentTransform = null!;

    private Command? starting;

    /// <summary>The catalogue's own entries, in its order.</summary>
    public IReadOnlyList<MatchInitData> Challenges { get; private set; } = [];

    /// <summary>One of <see cref="Challenges"/> itself, never a clone. It is what the screen's composition holds.</summary>
    public SelectedData<MatchInitData> Selection { get; } = new(null);

    /// <summary>
    /// A resolved prompt, or a start that hasn't completed, blocks both Play and Back, so a second
    /// press can't start another match or leave halfway.
    /// </summary>
    private bool IsBusy => Prompt.Resolved || starting is { Completed: false };

    public SubscriptionProvider GetPromptDataProvider() => provider;

    /// <summary>For a challenge that is locked at first.</summary>
    public MatchInitData WhatOpens(MatchInitData challenge) =>
        Challenges.First(before => challenge.clientMatchOptions!.PrerequisiteScenarios.Contains(before.scenarioName!));

    public void Event_Play()
    {
        if (Selection.Selected is not { } challenge || IsBusy)
            return;

        // The component clones the challenge, so whatever is configured leaves the catalogue's
        // entry and the selection as they were.
        var configuring = new RunConfigureOfflineMatchFlow(new SerializedMatchComponent(challenge));
        // The field is assigned before Execute receives the command, so IsBusy already holds while
        // the first step runs.
        CommandUtil.Execute(starting = configuring.ThenMaybe(() => Play(configuring.ConfiguredResult!)));
    }

    public void Event_Back()
    {
        if (!IsBusy)
            Prompt.GoBack();
    }

    protected override void initialize()
    {
        Challenges = Finder.FindOrThrow<OfflineMatchesManager>().GetOfflineMatchesOfType(ZOVMatchTypes.ChallengeType);
        // The suggestion has to be in place before the entries exist, since a branch picks its own
        // initial challenge when it finds nothing selected.
        Selection.Selected = SuggestedChallenge.Among(Challenges);
        // This also precedes the entries: each branch looks upwards for this composition to get
        // the selection.
        provider.Data = new DataComposition(Selection);

        // Groups come in order of first appearance, so the catalogue's order decides that of the
        // categories.
        foreach (var category in Challenges.GroupBy(challenge => challenge.category))
        {
            var entry = new DataComposition(new BasicName(L.LT(category.Key)), new ChallengeEntryMatchInitData(challengesByDifficulty(category)));
            challengeEntryPrefab.InstantiateWithDataComposition(challengeEntryParentTransform, entry);
        }
    }

    /// <summary>
    /// ToDictionary throws on a repeated key, so DistinctBy first keeps one challenge for each
    /// difficulty: of two Heroic ones, the earlier stays.
    /// </summary>
    private static Dictionary<ChallengeDifficulties, MatchInitData> challengesByDifficulty(IEnumerable<MatchInitData> challenges) =>
        challenges.DistinctBy(ChallengeDifficultyData.Of).ToDictionary(ChallengeDifficultyData.Of);

    private PlayOfflineMatch Play(MatchInitData match)
    {
        SuggestedChallenge.LastPlayed = match.scenarioName;
        Prompt.Resolve(match);
        return new PlayOfflineMatch(match);
    }
}
