using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using zyv.core.animation;
using zyv.core.commands;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.prompters;

/// <summary>
/// Takes each prompt through its life: it waits for its turn, gets a copy of its template, opens, is resolved, and closes.
/// Flows don't call it; they run a <see cref="commands.DisplayGenericPrompt"/>.
/// </summary>
public sealed partial class GenericPrompter : ScopedPrompter, IOnDestroyed
{
    /// <summary>A child that is kept right behind the newest prompt.</summary>
    [Authored]
    public Transform? modalBackground;

    /// <summary>How long a template without an animation takes to open, and a prompt to fade while others remain.</summary>
    [Authored]
    public float fallbackFadeTimeSecs = 0.2f;

    /// <summary>Played when its last prompt has closed.</summary>
    [Authored]
    public TriggeredBlockingAnimation? blockingCloseAnim;

    /// <summary>Told whether the current prompt wants the background.</summary>
    [Authored]
    public readonly WiredEvent<bool> onShowModalBG = new();

    [Authored]
    private readonly WiredEvent onNewPromptingStarted = new();

    private readonly List<IPrompt> currentPrompts = [];
    private readonly List<IPrompt> pendingPrompts = [];
    private Animator? animator;

    /// <summary>A prompt begins while none is shown.</summary>
    public WiredEvent OnNewPromptingStarted => onNewPromptingStarted;

    public override IPrompt? CurrentPrompt => currentPrompts is [.., var newest] ? newest : null;

    public override IEnumerator Prompt(IPrompt prompt, ScopedPromptDisplayData? displayData)
    {
        if (IsDestroyed)
            yield break;
        foreach (var wait in Display(prompt, displayData))
        {
            yield return wait;
            if (IsDestroyed)
                yield break;
        }
    }

    void IOnDestroyed.OnDestroyed()
    {
        EndInputBlocks();
        foreach (var prompt in currentPrompts.ToArray())
        {
            if (prompt is IDismissablePrompt { Resolved: false } unanswered)
                unanswered.Dismiss();
        }
    }

    private IEnumerator Display(IPrompt prompt, ScopedPromptDisplayData? displayData)
    {
        var wantsBackground = displayData?.ShowModalBG ?? true;
        var place = pendingPrompts;
        SceneObject? instance = null;
        place.Add(prompt);
        try
        {
            while (!canBeginPrompting(prompt))
                yield return null;

            MoveTo(null);
            onShowModalBG.Raise(wantsBackground);
            if (CurrentPrompt is null)
                onNewPromptingStarted.Raise();
            MoveTo(currentPrompts);

            instance = getPromptInstance(prompt);
            if (instance is null)
            {
                Log.Error($"Prefab lookup failed for prompt {prompt}");
                yield break;
            }
            Introduce(prompt, instance, displayData?.SyncInputLayerToScope ?? true);
            PlaceBackground();

            foreach (var wait in withInstanceScopedInputBlock(Opening(instance)))
                yield return wait;
            (prompt as IFreshRidePrompt)?.TheySeenMe = true;

            foreach (var wait in Showing(prompt, wantsBackground))
                yield return wait;

            var group = instance.GetComponentForced<CanvasGroup>();
            group.Interactable = false;
            if (instance.Get<IOutlastsPrompt>()?.TakeOver() == true)
            {
                instance = null;
                yield break;
            }
            foreach (var wait in withInstanceScopedInputBlock(Closing(instance)))
                yield return wait;

            MoveTo(null);
            if (Leaving(group) is { } leaving)
                yield return withInstanceScopedInputBlock(leaving);
        }
        finally
        {
            // Also after an error or an interruption: a prompt that stayed would hold all later ones back.
            MoveTo(null);
            if (instance.IsLive() && !IsDestroyed)
            {
                instance.DestroyNow();
                PlaceBackground();
            }
        }

        void MoveTo(List<IPrompt>? next)
        {
            place?.Remove(prompt);
            place = next;
            place?.Add(prompt);
        }
    }

    private bool canBeginPrompting(IPrompt waiting)
    {
        if ((animator ??= Get<Animator>()) is { IsInitialised: false })
            return false;
        if (CurrentPrompt is not IYieldablePrompt current)
            return CurrentPrompt is null;

        if (current is { DismissOnYield: true } and IDismissablePrompt leaving)
            leaving.Dismiss();
        return current.YieldsTo(waiting);
    }

    private IEnumerator Showing(IPrompt prompt, bool wantsBackground)
    {
        var wasCovered = false;
        while (!prompt.Resolved)
        {
            var isCovered = CurrentPrompt != prompt;
            if (wasCovered && !isCovered)
                onShowModalBG.Raise(wantsBackground);
            wasCovered = isCovered;
            yield return null;
        }
    }

    private void PlaceBackground() => modalBackground.OrNone()?.Index = Math.Max(0, transform.Children.Count - 2);
}
