/*
 * Builds the list of tutorials when the screen opens and turns a click on an entry into a match.
 * Each entry carries its set-up in its DataComposition, which comes back to Event_Play as the
 * argument. From there RunConfigureOfflineMatchFlow deals with any saved game, and if it succeeds,
 * Play resolves the prompt with the entry and supplies the command that starts the match. The
 * prompt's state and the started command together block further clicks. RunTutorialFlow waits for
 * the prompt's result and decides by it whether a table is to be expected.
 */
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.match.tutorial;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Vesk;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Fills the tutorial screen with an entry for each tutorial, starts the one that is chosen, and offers what comes after them.</summary>
public sealed class TutorialSelectPromptBehaviour : PromptBehaviour<TutorialSelectPrompt>
{
    /// <summary>Inactive. Its copies are placed beside it.</summary>
    [Authored] public SubscriptionProvider matchPrefab = null!;

    /// <summary>Inactive. A copy stands before the advanced tutorials, if there are any.</summary>
    [Authored] public SceneObject matchSeparator = null!;

    [Authored] public string practiceScenarioKey = ContinueTutorialPracticeGameFlow.ScenarioKey;

    /// <summary>Once this one is complete, the challenges are offered.</summary>
    [Authored] public string lastTutorialScenarioKey = "";

    /// <summary>Once this one is complete, a practice game is offered.</summary>
    [Authored] public string practicePromptScenarioKey = "";

    private readonly List<SubscriptionProvider> matchInstances = [];
    private OfflineMatchesManager offlineMatchesManager = null!;
    /// <summary>
    /// Set by Event_Play and Event_Back. The practice game and the offers run without being
    /// recorded here.
    /// </summary>
    private Command? started;

    /// <summary>
    /// Once a recorded flow has completed and the prompt is still open, as after backing out of the
    /// set-up, the controls work again.
    /// </summary>
    private bool IsBusy => Prompt.Resolved || started is { Completed: false };

    private Transform List => matchPrefab.transform.Parent!;

    public void SetupTutorials(IEnumerable<MatchInitData> tutorials)
    {
        foreach (var tutorial in tutorials)
        {
            var progression = new ProgressionData(TutorialUtil.HasCompletedTutorial(tutorial.scenarioName), locked: false);
            var entry = matchPrefab.InstantiateWithDataComposition(List, new([.. LooksOf(tutorial), progression, new SerializedMatchComponent(tutorial)]));
            // A copy of the inactive template is inactive too, and would stay hidden without this.
            entry.gameObject.IsActive = true;
            matchInstances.Add(entry);
        }
    }

    public void Event_Play(DataComposition entry)
    {
        if (IsBusy || entry.GetOne<ProgressionData>().Locked)
            return;

        var configuring = new RunConfigureOfflineMatchFlow(new SerializedMatchComponent(entry.GetOne<SerializedMatchComponent>().Match));
        // The lambda runs after the flow has succeeded, and ConfiguredResult is set by then; read
        // any earlier, it would be null. If the player backs out, Play isn't called and the screen
        // stays.
        CommandUtil.Execute(started = configuring.ThenMaybe(() => Play(entry, configuring.ConfiguredResult!)));
    }

    public void Event_PlayPractice(MatchInitData practice)
    {
        if (IsBusy)
            return;

        var setup = new SerializedMatchComponent(practice);
        // Play is evaluated before Execute runs, so the prompt is already resolved when the match
        // starts. That alone makes IsBusy true, with no need to set started.
        CommandUtil.Execute(Play(new([.. LooksOf(practice), setup]), setup.Match));
    }

    public void Event_Back()
    {
        if (!IsBusy)
            CommandUtil.Execute(started = new RunLandingFlow());
    }

    protected override void initialize()
    {
        offlineMatchesManager = Finder.FindOrThrow<OfflineMatchesManager>();
        SetupTutorials(offlineMatchesManager.GetOfflineMatchesOfType(ZOVMatchTypes.TutorialType));
        if (offlineMatchesManager.GetOfflineMatchesOfType(ZOVMatchTypes.AdvancedTutorialType) is { Count: > 0 } advanced)
        {
            // Has to stay between the two calls of SetupTutorials, so that it parts the ordinary
            // tutorials from the advanced ones.
            GameObjectUtil.InstantiateAndZero(matchSeparator, List, autoMatchRectSizeDeltas: false).IsActive = true;
            SetupTutorials(advanced);
        }
        OfferWhatFollows();
    }

    /// <summary>
    /// The three checks are independent, and none waits for another's command, so one opening of
    /// the screen can start several.
    /// </summary>
    private void OfferWhatFollows()
    {
        if (!Prefs.SeenTutorialPracticeGamePrompt && TutorialUtil.HasCompletedTutorial(practicePromptScenarioKey))
            CommandUtil.Execute(new RunTutorialPracticeGameFlow());
        if (Finder.FindOrThrow<SaveMetaDataProvider>().HasGameContainingScenarioKey(practiceScenarioKey))
            CommandUtil.Execute(new ContinueTutorialPracticeGameFlow());
        // The flow needs this screen to resolve its prompt on a yes. It also marks the question as
        // seen, which keeps this condition false from then on.
        if (!Prefs.SeenPostTutorialChallengePrompt && TutorialUtil.HasCompletedTutorial(lastTutorialScenarioKey))
            CommandUtil.Execute(new RunTutorialChallengeGameFlow { previousPrompt = this });
    }

    private PlayOfflineMatch Play(DataComposition entry, MatchInitData match)
    {
        // The entry as result tells RunTutorialFlow that a match was chosen; it then goes on to
        // ExpectTable, whose fallback is a new tutorial flow.
        Prompt.Resolve(entry);
        return new PlayOfflineMatch(match);
    }

    /// <summary>
    /// Texts and picture hang on the scenario's name: one called "Basics" needs
    /// tutorial.title.Basics, tutorial.description.Basics and an image "Basics".
    /// </summary>
    private static DataComponent[] LooksOf(MatchInitData setup) =>
    [
        new BasicName(L.LT(string.Format("tutorial.title.{0}", setup.scenarioName))),
        new BasicDescription(L.LT(string.Format("tutorial.description.{0}", setup.scenarioName))),
        new BasicImage(setup.scenarioName),
    ];
}
