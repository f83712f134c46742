using Stage;
using Stage.Input;
using Stage.UI;

namespace ravirorade.menus;

/// <summary>A key binding as an older dialog states it. It only holds the settings: keys act through input actions.</summary>
public sealed class FireEventOnKeyPress : Component
{
    [Authored] internal Key code = Key.Escape;
    [Authored] internal WiredEvent onKeyPressed = new();
    [Authored] internal RectangleTransform? canvasRect;
    [Authored] internal bool requiresVisibility = true;
}
