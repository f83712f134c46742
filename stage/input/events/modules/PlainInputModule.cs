/*
 * Turns device state into events once per frame, in Process: first the keys for the selected
 * object, then the finger, then the three mouse buttons. Each pointer keeps its own data from
 * frame to frame, and PointerSteps works out from it who hears what. The key and move data are
 * reused too, so their used marks are cleared before each round.
 */
using Stage.Input;
using Stage.UI;

namespace Stage.Events;

/// <summary>All that a simple screen needs, at once: the mouse, the first finger, and keys and gamepads by the controls' own navigation.</summary>
public sealed class PlainInputModule : InputModule
{
    private const float DeadZone = 0.6f;

    private readonly PointerEventData[] mouseButtons = [new(-1), new(-2), new(-3)];
    private readonly PointerEventData finger = new(0);
    private readonly EventData keys = new();
    private readonly MoveEventData move = new();
    private bool isFingerDown;
    private Repeater repeater;

    /// <summary>
    /// Only the left button hovers, so it answers for all mouse ids; fingers above 0 are not
    /// followed and give false.
    /// </summary>
    public override bool IsPointerOverObject(int pointerId) =>
        (pointerId < 0 ? mouseButtons[0] : finger).Entered.IsLive() && pointerId <= 0;

    public override void DeactivateModule()
    {
        // Ends presses, drags and hovers without a click. A finger still down afterwards counts as
        // a new press when the module runs again.
        foreach (var button in mouseButtons)
            button.Abandon();
        finger.Abandon();
        isFingerDown = false;
    }

    public override void Process()
    {
        keys.IsUsed = false;
        Send.WhileSelected.To(EventSystem.Selected, keys);
        // Runs even if the keys were used, so that a direction held meanwhile does not look newly
        // pushed later.
        var isNewMove = TakeMove();
        if (EventSystem.SendsNavigation && !keys.IsUsed)
            SendKeys(isNewMove);

        if (!Touches.ActAsMouse)
            FollowFinger();
        foreach (var button in mouseButtons)
            FollowMouse(button);
    }

    /// <summary>Whether a direction was just pushed, or is held so long that it repeats.</summary>
    private bool TakeMove()
    {
        // Direction is computed from the vector, so the old one must be read before the vector is
        // replaced.
        var before = move.Direction;
        var vector = new Vector2(NamedInput.Axis(NamedInput.Horizontal), NamedInput.Axis(NamedInput.Vertical));
        // Measured on the whole vector: (0.5, 0.3) is about 0.58 long and counts as nothing, (0.5,
        // 0.4) about 0.64 and counts as Right.
        move.Vector = vector.Length < DeadZone ? Vector2.Zero : vector;
        move.IsUsed = false;
        if (move.Direction == MoveDirection.None)
            return false;
        // The same direction without a fresh press waits for the repeater; a change, such as Right
        // to Up, counts at once and restarts the pause.
        if (move.Direction == before && !NamedInput.WasPressed(NamedInput.Horizontal) && !NamedInput.WasPressed(NamedInput.Vertical))
            return repeater.IsDue();
        repeater.Begin();
        return true;
    }

    private void SendKeys(bool isNewMove)
    {
        // With nothing active selected, a push only selects, and submit and cancel are dropped.
        // Otherwise one event goes out per frame: move before submit before cancel.
        if (EventSystem.Selected is not { IsActiveInHierarchy: true } selected)
        {
            if (isNewMove)
                EventSystem.Select(FirstToSelect(), move);
        }
        else if (isNewMove)
            SendMove(selected);
        else if (NamedInput.WasPressed(NamedInput.Submit))
            Send.Submit.To(selected, keys);
        else if (NamedInput.WasPressed(NamedInput.Cancel))
            SendCancel(selected);
    }

    /// <summary>What a control has no use for closes the dialog round it.</summary>
    private void SendCancel(SceneObject selected)
    {
        // Taken before sending, since the handler may move or destroy the selected object.
        var above = selected.transform.Parent?.gameObject;
        Send.Cancel.To(selected, keys);
        if (!keys.IsUsed)
            Send.Cancel.ToNearest(above, keys);
    }

    private void SendMove(SceneObject selected)
    {
        Send.Move.To(selected, move);

        // The mouse can select a control from which no key leads away.
        if (!move.IsUsed && selected.Get<Selectable>() is { Navigation.Mode: NavigationMode.None } && FirstToSelect() is { } first)
            EventSystem.Select(first, move);
    }

    /// <summary>
    /// An object without a Selectable passes too: null is not false.
    /// </summary>
    private SceneObject? FirstToSelect() =>
        EventSystem.FirstSelected.OrNone() is { IsActiveInHierarchy: true } first && first.Get<Selectable>()?.IsUsable != false
            ? first
            : Neighbours.First()?.gameObject;

    private void FollowFinger()
    {
        for (var i = 0; i < Touches.All.Count; i++)
        {
            if (Touches.All[i] is { Finger: 0, IsIndirect: false } touch)
                Follow(touch);
        }
    }

    private void Follow(Touch touch)
    {
        finger.MoveTo(touch.Position);
        finger.Hover(finger.Hit.Target);
        // Pressing needs the hit that MoveTo just found. It also zeroes the delta, so the drag
        // step below does nothing in that frame.
        if (!isFingerDown)
            finger.Press();
        isFingerDown = !touch.IsOver;
        finger.Drag(EventSystem.DragThreshold);
        if (touch.Phase == TouchPhase.Ended)
            finger.Release();
        // After a normal end only the hover is left to clear; a touch that is over in another way
        // loses its press without a click.
        if (touch.IsOver)
            finger.Abandon();
    }

    private void FollowMouse(PointerEventData pointer)
    {
        var (isHeld, wasPressed, wasReleased) = (Mouse.IsHeld(pointer.Button), Mouse.WasPressed(pointer.Button), Mouse.WasReleased(pointer.Button));
        var isLeft = pointer.Button == PointerButton.Left;
        if (!isLeft && !isHeld && !wasReleased)
            return;

        pointer.MoveTo(Mouse.Position);
        if (isLeft)
            pointer.Hover(pointer.Hit.Target);
        // Before the release, so that the last stretch of movement still reaches the dragged
        // object.
        pointer.Drag(EventSystem.DragThreshold);

        // Between two frames the button may have gone up and down again, or down and up.
        if (wasReleased)
            pointer.Release();
        if (wasPressed)
            pointer.Press();
        // Down and up within one frame: the first release finds no press and sends nothing, then
        // press and this release make the click.
        if (wasPressed && !isHeld)
            pointer.Release();
        if (isLeft)
            pointer.Scroll(Mouse.Wheel);
    }
}
