/*
 * Init fills the button from a campaign's key and flags and looks up its save, and GotoScenario
 * later acts on what that lookup found. With a save it runs the prompt, which either continues or
 * comes back through StartNewGame. Without one, StartNewGame runs directly and starts an offline
 * solo match. Init has to come first, as the key is empty and the metadata null until then.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk;
using Vesk.data;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace vorn.src.menus;

/// <summary>Leads into one campaign, or on with its saved game.</summary>
public class SinglePlayerCampaignButton : Component
{
    [Authored] internal Label? text;

    /// <summary>Has the flags "Completed", "InProgress" and "Unlocked".</summary>
    [Authored] internal Animator animator = null!;

    /// <summary>Whether a locked one can be pressed all the same, for what it then says.</summary>
    [Authored] internal bool interactableOnLocked;

    private string scenarioKey = "";
    private SaveMetaData? metaData;

    public bool isUnlocked { get; private set; }

    public bool inProgress => metaData is not null;

    public bool SavedProgress => inProgress;

    public void Init(string scenarioKey, string locKey, bool unlocked, bool completed)
    {
        this.scenarioKey = scenarioKey;
        text?.Text = L.LT(locKey);
        // With the option set, only the animator learns of the lock and the button component is
        // left alone; otherwise a locked button takes no presses.
        if (interactableOnLocked)
            animator.SetBool("Unlocked", unlocked);
        else
            Get<Button>()!.Interactable = unlocked;
        animator.SetBool("Completed", completed);
        // Looked up only here, before the flag that rests on it. A save made later shows after
        // another Init.
        metaData = Finder.FindOrThrow<SaveMetaDataProvider>().GetMetaDataForScenarioKey(scenarioKey);
        animator.SetBool("InProgress", inProgress);
        isUnlocked = unlocked;
    }

    public void GotoScenario()
    {
        if (inProgress)
            CommandUtil.Execute(ContinueOrRestart());
        else
            StartNewGame();
    }

    public void Select() { }

    protected virtual void StartNewGame()
    {
        // Without match data for the key, nothing starts.
        if (Finder.FindOrThrow<MatchProvider>().GetMatchData(scenarioKey) is not { } setup)
            return;
        setup.AddOption(JYGameOptions.IsCampaign, "True");
        setup.AddOption(JYGameOptions.MatchType, nameof(MatchType.Solo));
        if (MatchModel.Find().StartOfflineMatch(setup) is { } start)
            CommandUtil.Execute(start);
    }

    private IEnumerator ContinueOrRestart()
    {
        yield return new PromptContinueOrRestart(metaData, StartNewGame);
        // Reached after any answer, even a dismissed question. The button may be gone by then.
        if (this.IsLive())
            GetAbove<DialogRenderer>()?.Goto(Finder.FindOrThrow<DefaultDialogRenderer>());
    }
}
