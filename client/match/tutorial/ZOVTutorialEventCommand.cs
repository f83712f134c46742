/*
 * Turns each action of a tutorial message into a command or routine that execute yields before it
 * goes on to the next. HandlerOf picks a virtual handler by the action's script type, and the
 * handler reads the attributes it needs and calls TutorialEffects, which keeps what is shown under
 * the step's id. Subclasses change single kinds of step by overriding their handlers.
 */
using System.Collections;
using marro;
using marro.sequences;
using Stage;
using Vesk.attributes;
using Vesk.networking;
using Vesk.tutorialScripts;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match.commands;

namespace ravirorade.match.tutorial;

/// <summary>
/// Hands the steps of a tutorial's message to the <see cref="TutorialEffects"/>, one after another. A dialog holds up all that is
/// still to be shown, but not the rules: they hear nothing of it.
/// </summary>
[method: MessageCommandConstructor]
public class ZOVTutorialEventCommand(TutorialEvent message) : Command, ISequenceAttributeHandler
{
    /// <summary>
    /// Stands in where TutorialEffects needs a number, so hints without an id share one slot: a new
    /// one ends the earlier, and a hide without an id ends the last. Dialogs and focuses get the
    /// null itself and are not found under this number.
    /// </summary>
    private const int NoID = -1;

    /// <summary>
    /// Set when execute starts, so only code that runs from there on, such as the handlers, may use
    /// it.
    /// </summary>
    protected TutorialEffects tutorialEffects { get; private set; } = null!;

    public virtual void HandleAttributes(string sequenceName, IHasAttributes attributes) { }

    protected override IEnumerator execute()
    {
        tutorialEffects = Finder.FindOrThrow<TutorialEffects>();
        // A step's handler is called only after the previous step has ended. That order matters
        // because some handlers act as soon as they are called: ShowHint, for one, starts its
        // effect and returns a Noop.
        foreach (var action in message.tutorialActions)
        {
            if (HandlerOf(action) is { } handler)
                yield return handler;
        }
    }

    protected virtual IEnumerator HandleTutorialDialogEvent(int? tutorialID, MutableAttributes action)
    {
        // Texts may share a dialog: one has all the words, and the others are left empty.
        var text = action.GetAttribute(CoreAttributes.GameText).Value ?? LocalizableText.Empty;
        // Only a text that is found and has no words skips the dialog. If TryLocalize returns
        // false, the dialog is still shown.
        if (L.TryLocalize(text.ID, out var words) && words == "")
            return new Noop();

        var data = new DataComposition(
            new BasicDescription(text),
            new AnimationSignalData(),
            new VFXTagsPrefabLookupData(action.GetAttribute(CoreAttributes.VFXTags)));
        if (SubjectOf(action) is { } subject)
            data.Add(new IDComponent<EntityID>(subject));
        // Without a type the dialog counts as ClickToContinue and holds up the next step;
        // Persistent and Goals do so only until the dialog has opened.
        return tutorialEffects.ShowPrompt(data, action.GetAttribute(CoreAttributes.DialogType).Value ?? TutorialConstants.ClickToContinue, tutorialID);
    }

    protected virtual IEnumerator HandleTutorialCallToActionEvent(int? tutorialID, MutableAttributes action)
    {
        var identifier = IdentifierOf(action) ?? "";
        // The result must equal the registered identifier exactly, which ObserverCallToAction
        // builds by formatting the same pattern with its entity. For a pattern "Read{0}" and an
        // entity written as 12, both give "Read12".
        return tutorialEffects.CallToAction(tutorialID ?? NoID, SubjectOf(action) is { } subject ? identifier.Replace("{0}", $"{subject}") : identifier);
    }

    protected virtual IEnumerator HandleTutorialHideEvent(int? tutorialID, MutableAttributes action) => tutorialEffects.Hide(tutorialID ?? NoID);

    protected virtual IEnumerator HandleTutorialFocusEvent(int? tutorialID, MutableAttributes action) => tutorialEffects.Focus(tutorialID, IdentifierOf(action));

    protected virtual IEnumerator HandleTutorialShowHintEvent(int? tutorialID, MutableAttributes action) => SubjectOf(action) is { } subject
        ? tutorialEffects.ShowHint(tutorialID ?? NoID, subject, action.GetAttribute(CoreAttributes.VFXTags).Value)
        : new Noop();

    /// <summary>
    /// The place is chosen in a fixed order: target entity, then target name, then the step's own
    /// entity. Unlike the other handlers, this one demands an id and has no fallback to NoID.
    /// </summary>
    protected virtual IEnumerator HandleTutorialVisualHighlightEvent(int? tutorialID, MutableAttributes action)
    {
        var (fxName, location) = (IdentifierOf(action), SubjectOf(action));
        var (target, targetName) = (action.GetAttribute(CoreAttributes.TargetEntityID).Value, action.GetAttribute(CoreAttributes.TargetEntityName).Value);
        if (tutorialID is not { } id || string.IsNullOrEmpty(fxName) || (location is null && target is null && string.IsNullOrEmpty(targetName)))
        {
            Log.Error($"Attempted to show a tutorial highlight without sufficient context! ID: {tutorialID}, Location: {location}, Name: {fxName}");
            return new Noop();
        }

        if (target is not null)
            return tutorialEffects.ShowVisualHighlight(id, target, fxName, anchorName: null, fxData: null);
        // The name is resolved only when the returned command runs, whereas the other two branches
        // look for the entity's view at once.
        if (!string.IsNullOrEmpty(targetName))
            return tutorialEffects.ShowVisualHighlight(id, targetName, fxName);
        // The location can't be null here, since the check above lets a step without target and
        // name pass only if it has one. It is used only when the step also carries a description.
        return string.IsNullOrEmpty(action.GetAttribute(JYAttributes.Description).Value?.ID)
            ? new Noop()
            : tutorialEffects.ShowVisualHighlight(id, location!, fxName, fxName, RunVFXDrisk.EmptyData());
    }

    /// <summary>The name of an effect, a focus or a call to action.</summary>
    protected static string? IdentifierOf(MutableAttributes action) => action.GetAttribute(CoreAttributes.TutorialVisualHighlight).Value;

    private static EntityID? SubjectOf(MutableAttributes action) => action.GetAttribute(CoreAttributes.EntityIDAttribute).Value;

    /// <summary>
    /// Null means that execute skips the step and goes on with the rest, as happens for an unknown
    /// script type.
    /// </summary>
    private IEnumerator? HandlerOf(MutableAttributes action)
    {
        var id = action.GetAttribute(CoreAttributes.TutorialID).Value;
        var kind = action.GetAttribute(CoreAttributes.TutorialScriptType).Value;
        // Keep stores no dialog under a null id, so a later hide step could not find this one to
        // dismiss it.
        if (kind == TutorialConstants.Dialog && id is null && action.GetAttribute(CoreAttributes.DialogType).Value == TutorialConstants.Persistent)
        {
            Log.Error($"A Persistent tutorial prompt was requested without a tutorial ID! Text: {action.GetAttribute(CoreAttributes.GameText).Value?.ID}");
            return null;
        }

        return kind switch
        {
            TutorialConstants.Dialog => HandleTutorialDialogEvent(id, action),
            TutorialConstants.CallToAction => HandleTutorialCallToActionEvent(id, action),
            TutorialConstants.HideTutorialAction => HandleTutorialHideEvent(id, action),
            TutorialConstants.TutorialFocus => HandleTutorialFocusEvent(id, action),
            TutorialConstants.ShowHint => HandleTutorialShowHintEvent(id, action),
            TutorialConstants.VisualHighlight => HandleTutorialVisualHighlightEvent(id, action),
            _ => null,
        };
    }
}
