using System.Collections;
using marro;
using Stage;
using Vesk.tutorialScripts;
using Vesk.utils;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.tutorial;

/// <summary>Keeps what the tutorial has put on the table under the id of the step that showed it, so that a later step can take it back.</summary>
public sealed partial class TutorialEffects : Component, IVersionedModel
{
    private readonly Dictionary<int, DisplayGenericPrompt> persistentPrompts = [];
    private readonly Dictionary<int, IPersistentEffectCommand> persistentHints = [];

    /// <summary>Of the step that set the focus.</summary>
    private int? focusedBy;

    /// <summary>Rises whenever something is shown or hidden, hints aside.</summary>
    public ulong Version { get; private set; }

    /// <summary>The command ends when the player has dismissed the dialog, or, for one that stays or doesn't hold the match, when it has opened.</summary>
    /// <param name="tutorialID">If that holds a dialog already, none is shown.</param>
    /// <param name="dialogScope">Not used: all dialogs are modal.</param>
    public Command ShowPrompt(DataComposition promptData, string dialogType, int? tutorialID, string? dialogScope = null)
    {
        Version++;
        if (tutorialID is { } id && persistentPrompts.ContainsKey(id))
            return new Noop();

        var prompt = new TutorialPrompt(promptData, dialogType, promptData.TryGetOne<PrefabLookupData>()?.Flavors.AsEnumerable() ?? []);
        var display = new DisplayGenericPrompt(ModalScopes.Find().Modal, prompt);
        if (dialogType is not (TutorialConstants.Persistent or TutorialConstants.Goals))
            return ShowUntilResolved(tutorialID, display, prompt).AsCommand();

        Keep(tutorialID, display);
        return Open(display, prompt).AsCommand();
    }

    /// <summary>It lasts until another one is set, or its id is hidden.</summary>
    public Command Focus(int? tutorialID, string? focusId)
    {
        Version++;
        return Focusing().AsCommand();

        IEnumerator Focusing()
        {
            focusedBy = tutorialID;
            Finder.TryFind<TutorialFocusManager>()?.Focus(focusId);
            yield break;
        }
    }

    /// <summary>The command ends when what the id held is gone, its outro included. Of a dialog and an effect, only the dialog goes.</summary>
    public Command Hide(int tutorialID, SelectionStageData? selectionStageData = null)
    {
        Version++;
        var hiding = HideWhatIsKept(tutorialID).AsCommand();
        return TryDefer(selectionStageData, tutorialID, hiding) ? new Noop() : hiding;
    }

    private static IEnumerator Open(DisplayGenericPrompt display, TutorialPrompt prompt)
    {
        CommandUtil.Execute(display);

        // One without a template is never seen.
        while (!prompt.TheySeenMe && !display.Completed)
            yield return null;
    }

    private IEnumerator ShowUntilResolved(int? tutorialID, DisplayGenericPrompt display, TutorialPrompt prompt)
    {
        Keep(tutorialID, display);
        yield return Open(display, prompt);
        while (prompt.HoldsMatch && !display.Completed)
            yield return null;
        if (tutorialID is { } id && persistentPrompts.GetValueOrDefault(id) == display)
            persistentPrompts.Remove(id);
    }

    private IEnumerator HideWhatIsKept(int tutorialID)
    {
        if (focusedBy == tutorialID)
        {
            focusedBy = null;
            Finder.TryFind<TutorialFocusManager>()?.Unfocus();
        }

        if (persistentPrompts.Remove(tutorialID, out var display))
        {
            if (display.Prompt is IDismissablePrompt { Resolved: false } dialog)
                dialog.Dismiss();
            while (!display.Completed)
                yield return null;
        }
        else if (persistentHints.Remove(tutorialID, out var effect))
        {
            effect.TriggerOutro();
            while (!effect.Completed)
                yield return null;
        }
    }

    private void Keep(int? tutorialID, DisplayGenericPrompt display)
    {
        if (tutorialID is { } id)
            persistentPrompts[id] = display;
    }

    /// <summary>An effect that the id still holds goes, for nobody could hide it any more.</summary>
    private void Keep(int tutorialID, IPersistentEffectCommand effect)
    {
        if (persistentHints.TryGetValue(tutorialID, out var earlier) && earlier != effect)
            earlier.TriggerOutro();
        persistentHints[tutorialID] = effect;
    }
}
