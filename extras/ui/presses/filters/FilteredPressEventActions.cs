using Stage;
using zyv.core.conditions;
using zyv.core.events;

namespace zyv.core.input;

/// <summary>Lets a scene react to presses anywhere on the screen without code: one outside a menu closes it, for instance.</summary>
public sealed class FilteredPressEventActions : TamsaEventConditions<Press, PressFilter, WiredEvent<Press>>, IOnActivated, IOnDeactivated
{
    [Authored] internal bool handlePressStart = true;
    [Authored] internal bool handlePressEnd = true;

    /// <summary>The scene's, if none.</summary>
    [Authored] internal InputManager? inputManager;

    public void OnActivated()
    {
        inputManager = inputManager.OrNone() ?? InputManager.Find();
        inputManager.AddListener<PressEvent>(CheckPress);
    }

    public void OnDeactivated() => inputManager.RemoveListener<PressEvent>(CheckPress);

    public void CheckPress(PressEvent pressEvent)
    {
        if (IsActiveAndEnabled && (pressEvent is PressStartedEvent ? handlePressStart : handlePressEnd))
            CheckConditions(pressEvent.Press);
    }
}
