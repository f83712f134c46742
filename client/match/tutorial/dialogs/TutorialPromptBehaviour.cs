/*
 * Puts the text for the prompt's description key into the label, sets the show flag on its own
 * animator if it has one, and flags the selection prompts' animators as hidden until this object
 * is destroyed.
 */
using localization;
using ravirorade.match.selection;
using Stage;
using Stage.Animation;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.match.tutorial;

/// <summary>Shows the narrator's words, and keeps the table's own prompt quiet for as long.</summary>
public class TutorialPromptBehaviour : PromptBehaviour<TutorialPrompt>, IOnDestroyed
{
    /// <summary>The flag in the animator of each <see cref="SelectionPromptRenderer"/>.</summary>
    public const string HideForTutorial = "HideForTutorial";

    private static readonly int showHash = Animator.Hash("Show");
    private static readonly int hideForTutorialHash = Animator.Hash(HideForTutorial);

    [Authored]
    public GlxLocalizer description = null!;

    /// <summary>
    /// Empty until initialize fills it, so being destroyed before that changes no animator.
    /// </summary>
    private List<Animator?> hiddenPrompts = [];

    void IOnDestroyed.OnDestroyed() => HidePrompts(false);

    protected override void initialize()
    {
        description.LocKey = Prompt.PromptData.GetOne<BasicDescription>().DescriptionKey;
        Get<Animator>()?.SetBool(showHash, true);
        // Taken once, and before HidePrompts, which only walks this list: a selection prompt that
        // appears later is not hidden.
        hiddenPrompts = [.. Scenes.FindAll<SelectionPromptRenderer>().Select(static renderer => renderer.animator)];
        HidePrompts(true);
    }

    /// <summary>
    /// An animator that OrNone gives as null is skipped, so the others still get their flag.
    /// </summary>
    private void HidePrompts(bool hidden) => hiddenPrompts.ForEach(animator => animator.OrNone()?.SetBool(hideForTutorialHash, hidden));
}
