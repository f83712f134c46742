using zyv.core.util;

namespace zyv.core.input;

/// <summary>Appends the starts and ends of one button in this frame, and leaves in <paramref name="activePress"/> the press that lasts.</summary>
public delegate void GetMouseActionsDelegate(
    List<PressAction> actions, MouseButton button, InputSample sample, Action updatePressesCallback, ref MutableMousePress? activePress);

/// <summary>Beside the <see cref="InputManager"/>: says in place of the mouse when its buttons go down and up.</summary>
public interface IMousePressProvider
{
    /// <inheritdoc cref="GetMouseActionsDelegate"/>
    void GetMouseActions(List<PressAction> actions, MouseButton button, InputSample sample, Action updatePressesCallback, ref MutableMousePress? activePress);
}
