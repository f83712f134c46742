using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.context;

namespace zyv.core.input.compositeModule.selectOnActivation;

/// <summary>Takes the player back to where they were, as long as that belongs to the active context; else to where the context begins.</summary>
public sealed class ContextualOnActivationSelector : OnActivationSelector
{
    public override SceneObject? GetSelection(SceneObject? lastSelectionOnDeactivation)
    {
        var events = EventSystem.Current!;
        var context = events.GetComponentOrThrow<InputContextManager>().ActiveContext;
        return IfAvailable(events.Selected)
            ?? IfAvailable(lastSelectionOnDeactivation)
            ?? context.GetInitialSelection()?.gameObject
            ?? IfAvailable(events.FirstSelected);

        SceneObject? IfAvailable(SceneObject? choice) =>
            choice.OrNone()?.Get<Selectable>() is { } control && context.AvailableSelectables.Contains(control) ? choice : null;
    }
}
