using Stage;
using Stage.Input;

namespace zyv.core.input.compositeModule.inputDetection;

/// <summary>All that input modules know of the devices: buttons and axes by id, the mouse and the fingers.</summary>
public abstract class InputDetector : Component, IOnStarted, IEveryFrame
{
    private const float LeastSquaredMovement = 9.9999994e-11f;

    /// <summary>Without it, the ids in <see cref="Hotkeys"/> are never pressed.</summary>
    [Authored]
    public bool HotkeysEnabled;

    /// <summary>For detectors that can ignore gamepads. The engine's named input can't.</summary>
    [Authored]
    public bool GamepadInputEnabled;

    private Vector2 lastMousePosition;
    private bool mouseMovedThisFrame;

    /// <summary>The ids that run named actions when they are pressed.</summary>
    public abstract IReadOnlyList<string> Buttons { get; }

    /// <summary>The ids that run named actions in every frame in which they are off zero.</summary>
    public abstract IReadOnlyList<string> Axes { get; }

    /// <summary>The ids that run no action while the player types.</summary>
    public abstract ICollection<string>? Hotkeys { get; }

    /// <summary>The buttons that run their action in every frame while they are held.</summary>
    public abstract ICollection<string>? HoldableButtons { get; }

    public abstract int TouchCount { get; }

    public bool ButtonWasPressed(string id) => IsHeard(id) && InternalButtonWasPressed(id);

    public bool ButtonWasReleased(string id) => IsHeard(id) && InternalButtonWasReleased(id);

    public bool ButtonIsDown(string id) => IsHeard(id) && InternalButtonIsDown(id);

    public float GetAxisValue(string id) => IsHeard(id) ? InternalGetAxisValue(id) : 0;

    public bool IsHotkey(string id) => Hotkeys?.Contains(id) == true;

    public bool IsHoldable(string id) => HoldableButtons?.Contains(id) == true;

    public bool GetAnyButtonDown() => Any(Buttons, static (detector, id) => detector.ButtonIsDown(id));

    public bool GetAnyAxisMoved() => Any(Axes, static (detector, id) => detector.GetAxisValue(id) is < 0 or > 0);

    /// <summary>On the screen: a finger on a touch pad doesn't count.</summary>
    public bool GetAnyTouchActive()
    {
        for (var i = 0; i < TouchCount; i++)
        {
            if (!GetTouch(i).IsIndirect)
                return true;
        }
        return false;
    }

    /// <summary>Went down in this frame.</summary>
    public bool GetAnyMouseButtonDown() => GetLeftMouseButtonDown() || GetRightMouseButtonDown() || GetMiddleMouseButtonDown();

    public bool GetMouseMoved() => mouseMovedThisFrame;

    public abstract bool GetAnyKeyboardButtonPressed();

    public abstract bool GetAnyGamepadButtonPressed();

    public abstract bool GetAnyGamepadAxisMoved();

    public abstract IReadOnlyList<Touch> GetTouches();

    public abstract Touch GetTouch(int index);

    public abstract Vector2 GetMousePosition();

    public abstract bool GetLeftMouseButtonDown();

    public abstract bool GetLeftMouseButtonUp();

    public abstract bool GetRightMouseButtonDown();

    public abstract bool GetRightMouseButtonUp();

    public abstract bool GetMiddleMouseButtonDown();

    public abstract bool GetMiddleMouseButtonUp();

    /// <summary>Tells which came last, when a button went both down and up between two frames.</summary>
    public abstract bool IsMouseButtonHeld(PointerButton button);

    public abstract Vector2 GetMouseScrollDelta();

    /// <summary>The names of what an id is bound to, for its icons; none where the detector doesn't know.</summary>
    public abstract (List<string>? Keys, List<string>? Mouse, List<string>? Device) GetBindingStringFromId(string id);

    void IOnStarted.OnStarted() => lastMousePosition = GetMousePosition();

    void IEveryFrame.EveryFrame() => Update();

    protected virtual void Update()
    {
        var position = GetMousePosition();
        mouseMovedThisFrame = (position - lastMousePosition).SquaredLength >= LeastSquaredMovement;
        lastMousePosition = position;
    }

    protected abstract bool InternalButtonWasPressed(string id);

    protected abstract bool InternalButtonWasReleased(string id);

    protected abstract bool InternalButtonIsDown(string id);

    protected abstract float InternalGetAxisValue(string id);

    private bool Any(IReadOnlyList<string> ids, Func<InputDetector, string, bool> test)
    {
        for (var i = ids.Count - 1; i >= 0; i--)
        {
            if (test(this, ids[i]))
                return true;
        }
        return false;
    }

    private bool IsHeard(string id) => HotkeysEnabled || !IsHotkey(id);
}
