using Stage.Input;
using zyv.core.util;

namespace zyv.core.input;

public enum ClickActions { Up, Down }

// What the buttons do in this frame. It needs no manager in the scene.
public sealed partial class MouseManager
{
    internal static readonly MouseButton[] buttons = Enum.GetValues<MouseButton>();

    private enum ButtonRequestType { Current, Up, Down }

    public static bool GetMouseButton(MouseButton button) => getMouseButton(button, ButtonRequestType.Current);

    public static bool GetMouseButtonDown(MouseButton button) => getMouseButton(button, ButtonRequestType.Down);

    public static bool GetMouseButtonUp(MouseButton button) => getMouseButton(button, ButtonRequestType.Up);

    /// <summary>While it is, the left button counts as the right one.</summary>
    public static bool IsMacControlHeld() => ZYVApplication.platform == RuntimePlatform.MacOS && Keyboard.IsHeld(Key.Control);

    /// <summary>The shortest story that leads from the last frame to this one: a button can go down and up between two frames.</summary>
    internal static ReadOnlySpan<ClickActions> ActionsOf(MouseButton button, bool wasHeld) =>
        (wasHeld, isHeld: GetMouseButton(button), pressed: GetMouseButtonDown(button), released: GetMouseButtonUp(button)) switch
        {
            (false, false, false, false) or (true, true, false, false) => [],
            (false, false, _, _) => [ClickActions.Down, ClickActions.Up],
            (true, true, _, _) => [ClickActions.Up, ClickActions.Down],
            (true, false, pressed: true, _) => [ClickActions.Up, ClickActions.Down, ClickActions.Up],
            (true, false, pressed: false, _) => [ClickActions.Up],
            (false, true, _, released: true) => [ClickActions.Down, ClickActions.Up, ClickActions.Down],
            (false, true, _, released: false) => [ClickActions.Down],
        };

    private static bool getMouseButton(MouseButton button, ButtonRequestType query) => (button, IsMacControlHeld()) switch
    {
        (MouseButton.LEFT, true) => false,
        (MouseButton.RIGHT, true) => Ask(PointerButton.Right, query) || Ask(PointerButton.Left, query),
        _ => Ask((PointerButton)button, query),
    };

    private static bool Ask(PointerButton button, ButtonRequestType query) => query switch
    {
        ButtonRequestType.Up => Mouse.WasReleased(button),
        ButtonRequestType.Down => Mouse.WasPressed(button),
        _ => Mouse.IsHeld(button),
    };
}
