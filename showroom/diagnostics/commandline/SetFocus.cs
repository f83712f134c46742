using Stage;
using Stage.Events;

namespace Tricks.Diagnostics;

/// <summary>Selects a control when a button or another moment says so.</summary>
internal sealed class SetFocus : Component
{
    [Authored] public SceneObject Target = null!;

    public void Focus()
    {
        if (EventSystem.Current is { IsSelecting: false } events && events.Selected != Target)
            events.Select(Target);
    }

    public void UnFocus() => EventSystem.Current?.Select(null);
}
