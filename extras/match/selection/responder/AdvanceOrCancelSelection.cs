/*
 * Polls the selection responder every frame, but touches the buttons only when its version has
 * changed; presses go straight back to that responder.
 */
using Stage;
using Vesk.attributes;
using zyv.core;

namespace ravirorade.match.selection;

/// <summary>Shows those of the buttons "confirm", "skip" and "cancel" that the open offer asks for, and passes their presses on.</summary>
public class AdvanceOrCancelSelection : Component, IOnCreated, IEveryFrame
{
    [Authored] public SceneObject? cancelButton;
    [Authored] public SceneObject? skipButton;
    [Authored] public SceneObject? confirmButton;

    private ZOVSelectionResponder selectionResponder = null!;
    /// <summary>
    /// Starts at 0, so while the responder's version is 0 too, the buttons stay as authored.
    /// </summary>
    private ulong version;

    /// <summary>
    /// The offer's integer is cast straight to these bits, so renumbering them changes which
    /// buttons appear.
    /// </summary>
    [Flags]
    private enum Options
    {
        Confirm = 1,
        Skip = 2,
        Cancel = 4,
    }

    public void OnCreated() => Finder.FindOrThrow(out selectionResponder);

    public void EveryFrame()
    {
        if (version == selectionResponder.Version)
            return;
        version = selectionResponder.Version;
        HandleSelectionPromptOptions(selectionResponder.GetOfferAttribute(JYAttributes.SelectionPromptOptions)?.Value);
    }

    public virtual void Event_CancelSelection() => selectionResponder.AttemptCancel();

    /// <summary>
    /// Makes the same call as confirm, so the responder isn't told which was pressed.
    /// </summary>
    public virtual void Event_SkipSelection() => selectionResponder.AttemptAdvance();

    public virtual void Event_ConfirmSelection() => selectionResponder.AttemptAdvance();

    protected virtual void HandleSelectionPromptOptions(int? promptOptionsAttr)
    {
        // No attribute counts as 0 and hides all three; 5 (1 + 4) shows confirm and cancel, and
        // hides skip.
        var wanted = (Options)(promptOptionsAttr ?? 0);
        confirmButton.OrNone()?.IsActive = wanted.HasFlag(Options.Confirm);
        skipButton.OrNone()?.IsActive = wanted.HasFlag(Options.Skip);
        cancelButton.OrNone()?.IsActive = wanted.HasFlag(Options.Cancel);
    }
}
