using Stage;

namespace zyv.core.input;

/// <summary>Lets a button fold away a screen that its template doesn't know: the screen registers how.</summary>
public sealed class MinimizeAndDisableInputOnButtonPress : Component
{
    public Action? MinimizingFunction { get; private set; }

    public void registerFunction(Action? function) => MinimizingFunction = function;

    public void Event_ToggleMinimizeAndDisable() => MinimizingFunction?.Invoke();
}
