using Stage;
using Stage.UI;
using zyv.core.input.context;

namespace zyv.core.input.compositeModule;

// From the buttons and axes that nothing else had a use for, to the named actions of the active context and the global ones.
public sealed partial class CompositeInputModule
{
    private readonly Dictionary<string, List<InputAction>> sortedInputActions = new(3);
    private GlobalInputDispatcher? globalDispatcher;
    private CurrentInputModuleType? currentModuleType;
    private bool areActionsCollected;

    /// <summary>Runs the first action for that id which serves the current input type, and no other.</summary>
    public void ExecuteInput(Dictionary<string, List<InputAction>> inputActions, string inputId, float value)
    {
        if (!inputActions.TryGetValue(inputId, out var actions))
            return;
        if (actions is null)
            throw new InvalidOperationException($"InputContext.ExecuteInput: Input action for input {inputId} has a null action.");
        if (actions.Count == 0)
            Log.Warning($"InputContext actions for input {inputId} has no actions, are you sure this is intended?", this);

        foreach (var action in actions)
        {
            if (action.inputModuleType != currentModuleType?.CurrentType)
                continue;
            action.Action.Raise(value);
            return;
        }
    }

    private void RunInputActions()
    {
        areActionsCollected = false;
        var (detector, isTyping) = (InputDetector, EventSystem.Selected?.Get<TextField>() is { IsEditing: true });
        for (var i = 0; i < detector.Buttons.Count; i++)
        {
            var id = detector.Buttons[i];
            if (!(isTyping && detector.IsHotkey(id)) && ((detector.IsHoldable(id) && detector.ButtonIsDown(id)) || detector.ButtonWasPressed(id)))
                Fire(id, 0);
        }
        for (var i = 0; i < detector.Axes.Count; i++)
        {
            var id = detector.Axes[i];
            if (!(isTyping && detector.IsHotkey(id)) && detector.GetAxisValue(id) is (< 0 or > 0) and var value)
                Fire(id, value);
        }

        // They belong to a scene that may be left before the next key, and would keep it in memory.
        if (areActionsCollected)
            ForgetActions();
    }

    private void Fire(string inputId, float value)
    {
        // Most frames have no input at all, and collect nothing.
        if (!areActionsCollected)
            CollectActions();

        // An empty list is only kept for its next use.
        if (sortedInputActions.GetValueOrDefault(inputId) is not { Count: 0 })
            ExecuteInput(sortedInputActions, inputId, value);
    }

    private void CollectActions()
    {
        areActionsCollected = true;
        ForgetActions();

        var context = ActiveContext;
        if (context is not { SuppressGlobalInput: true })
            globalDispatcher.OrNone()?.ExportInputActions(sortedInputActions);
        context?.ExportInputActions(sortedInputActions);
    }

    private void ForgetActions()
    {
        foreach (var (_, actions) in sortedInputActions)
            actions.Clear();
    }
}
