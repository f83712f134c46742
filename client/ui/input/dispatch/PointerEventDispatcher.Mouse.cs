using Stage;
using Stage.Events;
using Stage.Input;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.eventDispatch;

// The mouse: a pointer for each button, of which the left one also hovers and scrolls.
public sealed partial class PointerEventDispatcher
{
    private static readonly PointerButton[] MouseButtons = [PointerButton.Left, PointerButton.Right, PointerButton.Middle];

    private static readonly Dictionary<PointerButton, int> MouseButtonPointerDataIds = new(InputButtonCompare.Default)
    {
        [PointerButton.Left] = -1,
        [PointerButton.Right] = -2,
        [PointerButton.Middle] = -3,
    };

    private MouseReading? keptMouse;

    private void Follow(in MouseReading mouse)
    {
        var left = PointerOf(PointerButton.Left, mouse.Position);
        left.MoveTo(mouse.Position);
        foreach (var button in MouseButtons)
        {
            // All three are in one place: one ray is enough.
            var pointer = PointerOf(button, mouse.Position);
            if (pointer != left)
                (pointer.IsUsed, pointer.Delta, pointer.Position, pointer.Hit) = (false, mouse.Position - pointer.Position, mouse.Position, left.Hit);

            var reading = mouse[button];
            PressAndRelease(pointer, reading);

            // After a release, what is hovered hears exit and enter again: the click may have changed what it shows.
            if (reading.WentUp)
                left.Hover(null);
            left.Hover(left.Hit.Target);
            pointer.Drag(dragThreshold);
            if (pointer == left)
                left.Scroll(mouse.Wheel);
        }
    }

    /// <summary>The mouse isn't followed while a finger is down. Its release would be missed, and what it drags would hang in the air.</summary>
    private void AbandonMousePresses()
    {
        foreach (var id in MouseButtonPointerDataIds.Values)
        {
            if (pointerDatas.GetValueOrDefault(id) is { } pointer && (pointer.Pressed ?? pointer.Dragged) is not null)
                pointer.Abandon();
        }
    }

    /// <summary>Between two frames the button may have gone up and down again, or down and up.</summary>
    private static void PressAndRelease(PointerEventData pointer, ButtonReading button)
    {
        if (button.WentUp)
            pointer.Release();
        if (button.WentDown)
            pointer.Press();
        if (button is { WentDown: true, IsHeld: false })
            pointer.Release();
    }

    private PointerEventData PointerOf(PointerButton button, Vector2 position)
    {
        var id = MouseButtonPointerDataIds[button];
        return pointerDatas.TryGetValue(id, out var pointer) ? pointer : pointerDatas[id] = new PointerEventData(id) { Position = position };
    }

    private readonly record struct ButtonReading(bool WentDown, bool WentUp, bool IsHeld);

    private readonly record struct MouseReading(Vector2 Position, Vector2 Wheel, ButtonReading Left, ButtonReading Right, ButtonReading Middle)
    {
        public ButtonReading this[PointerButton button] => button switch
        {
            PointerButton.Left => Left,
            PointerButton.Right => Right,
            _ => Middle,
        };

        public static MouseReading Of(InputDetector detector) => new(
            detector.GetMousePosition(),
            detector.GetMouseScrollDelta(),
            new(detector.GetLeftMouseButtonDown(), detector.GetLeftMouseButtonUp(), detector.IsMouseButtonHeld(PointerButton.Left)),
            new(detector.GetRightMouseButtonDown(), detector.GetRightMouseButtonUp(), detector.IsMouseButtonHeld(PointerButton.Right)),
            new(detector.GetMiddleMouseButtonDown(), detector.GetMiddleMouseButtonUp(), detector.IsMouseButtonHeld(PointerButton.Middle)));
    }
}
