/*
 * Answers the questions of the base class straight from the engine's static device state, and
 * keeps nothing from one frame to the next. Callers ask for an id through the base class, which
 * drops muted hotkeys before it calls the Internal methods here, and these pass the id on
 * unchanged as an engine input name. The gamepad checks ask the engine directly, so muting hotkeys
 * doesn't affect them.
 */
using Stage;
using Stage.Input;

namespace zyv.core.input.compositeModule.inputDetection;

/// <summary>Reads the engine's devices. Its ids are the names of <see cref="NamedInput"/>.</summary>
public class TamsaInputDetector : InputDetector
{
    public const int NumJoystickButtons = 20;

    [Authored] public List<string> buttons = [];
    [Authored] public List<string> axes = [];
    /// <summary>
    /// Ids are matched by exact, case-sensitive text, so an entry has to be spelled just as callers
    /// pass it.
    /// </summary>
    [Authored] public List<string> hotkeys = [];
    [Authored] public List<string> holdableButtons = [];

    /// <summary>The axes that no key moves: by them a gamepad is known to be in use.</summary>
    [Authored]
    public List<string> gamepadOnlyAxes = [];

    /// <summary>
    /// Built once, so that polling makes no new strings: "joystick button 0" up to "joystick button
    /// 19".
    /// </summary>
    private readonly string[] joystickButtonNames = new string[NumJoystickButtons];

    public TamsaInputDetector()
    {
        for (var button = 0; button < NumJoystickButtons; button++)
            joystickButtonNames[button] = $"joystick button {button}";
    }

    public override IReadOnlyList<string> Buttons => buttons;

    public override IReadOnlyList<string> Axes => axes;

    public override ICollection<string> Hotkeys => hotkeys;

    public override ICollection<string> HoldableButtons => holdableButtons;

    /// <summary>
    /// Counts fingers on a touch pad too; callers filter by IsIndirect.
    /// </summary>
    public override int TouchCount => Touches.All.Count;

    /// <summary>Held, or tapped between two frames.</summary>
    public override bool GetAnyKeyboardButtonPressed() => Keyboard.IsAnyHeld || Keyboard.WasAnyPressed;

    /// <summary>
    /// The general check comes first and spares up to 20 lookups by name in frames without a press.
    /// </summary>
    public override bool GetAnyGamepadButtonPressed() => Gamepads.WasAnyPressed && Array.Exists(joystickButtonNames, NamedInput.WasPressed);

    /// <summary>
    /// There is no dead zone: a reading of 0.01 already counts as moved.
    /// </summary>
    public override bool GetAnyGamepadAxisMoved() => gamepadOnlyAxes.Exists(static id => NamedInput.Axis(id) is < 0 or > 0);

    public override IReadOnlyList<Touch> GetTouches() => Touches.All;

    public override Touch GetTouch(int index) => Touches.All[index];

    public override Vector2 GetMousePosition() => Mouse.Position;

    public override bool GetLeftMouseButtonDown() => Mouse.WasPressed(PointerButton.Left);

    public override bool GetLeftMouseButtonUp() => Mouse.WasReleased(PointerButton.Left);

    public override bool GetRightMouseButtonDown() => Mouse.WasPressed(PointerButton.Right);

    public override bool GetRightMouseButtonUp() => Mouse.WasReleased(PointerButton.Right);

    public override bool GetMiddleMouseButtonDown() => Mouse.WasPressed(PointerButton.Middle);

    public override bool GetMiddleMouseButtonUp() => Mouse.WasReleased(PointerButton.Middle);

    public override bool IsMouseButtonHeld(PointerButton button) => Mouse.IsHeld(button);

    public override Vector2 GetMouseScrollDelta() => Mouse.Wheel;

    /// <summary>
    /// All three lists are null, for every id.
    /// </summary>
    public override (List<string>? Keys, List<string>? Mouse, List<string>? Device) GetBindingStringFromId(string id) => default;

    protected override bool InternalButtonWasPressed(string id) => NamedInput.WasPressed(id);

    protected override bool InternalButtonWasReleased(string id) => NamedInput.WasReleased(id);

    protected override bool InternalButtonIsDown(string id) => NamedInput.IsHeld(id);

    protected override float InternalGetAxisValue(string id) => NamedInput.Axis(id);
}
