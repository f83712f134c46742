using marro;
using Stage;
using Stage.Input;
using zyv.core.input;

namespace zyv.core.match;

// What the pointer means: a press that strays or lasts, a mouse that rests, the wheel, two fingers.
internal sealed partial class VornClickAndDrag
{
    private const float LeastSquaredMovement = 1e-10f;

    /// <summary>A press that strays farther is a drag.</summary>
    [Authored]
    public float minimumDragDistanceInches = 0.1f;

    /// <summary>The seconds after which a finger that holds still is a hold.</summary>
    [Authored]
    public float tapAndHoldThreshold = 0.5f;

    /// <summary>Makes wheel steps of a pinch.</summary>
    [Authored]
    public float pinchMultiplier = 165;

    /// <summary>For how many seconds the mouse must rest before it hovers.</summary>
    [Authored]
    public float hoverThreshold = 0.5f;

    /// <summary>For how many seconds a hover outlasts what lay under it. A mouse on a device without touch gives it no time.</summary>
    [Authored]
    public float activeHoverThreshold = 0.5f;

    private float scrollDelta;
    private bool doHover = true;
    private bool canHover = true;
    private float hoverWaitTime;
    private InputSample? prevCursorPos;

    /// <summary>What is held or hovered. It counts only while <see cref="gesture"/> is <see cref="Gesture.TapAndHold"/>.</summary>
    public EntityComponent? tapAndHolding { get; private set; }

    public EntityView? tapAndHoldView { get; private set; }

    private bool isMouseMoving => input.Cursor is not { } now || prevCursorPos is not { } before
        || (now.Position - before.Position).SquaredLength >= LeastSquaredMovement;

    /// <summary>The wheel and pinches go with it.</summary>
    public void SetHoverEnabled(bool isEnabled)
    {
        if (doHover && !isEnabled && gesture == Gesture.TapAndHold)
            gesture = Gesture.None;
        doHover = isEnabled;
    }

    private void Scroll()
    {
        var isOverUI = OverUI();
        if (touchDevice)
        {
            scrollDelta = -pincher.Delta * pinchMultiplier;
            if (scrollDelta != 0)
                gesture = Gesture.Pinch;
            for (var i = 0; i < pincher.TwoFingerGesture?.GetTouches().Count && !isOverUI; i++)
                isOverUI = OverUI(pincher.TwoFingerGesture.GetPress(i).FingerID);
        }
        else
        {
            scrollDelta = NamedInput.Axis("Mouse ScrollWheel");
        }

        if (scrollDelta == 0)
        {
            // Nothing else would end it: the mouse could hover no more, and the next click would be taken for a part of it.
            if (gesture == Gesture.Scroll)
                gesture = Gesture.None;
            return;
        }
        if (doHover && !isOverUI && IsScrollTaken() && lastPress is null && gesture == Gesture.TapAndHold)
            gesture = Gesture.None;
    }

    private bool IsScrollTaken()
    {
        foreach (var handler in scrollHandlers)
        {
            if (handler.HandleScroll(scrollDelta))
                return true;
        }
        return false;
    }

    private Gesture ChooseGesture()
    {
        if (gesture is Gesture.Dragging or Gesture.Scroll or Gesture.Pinch)
            return gesture;
        if (LastPress is not { } press)
            return scrollDelta != 0 ? Gesture.Scroll : hoverWaitTime > hoverThreshold ? Gesture.TapAndHold : gesture;
        if ((press.Current.Position - press.Down.Position).Length > minimumDragDistanceInches * screenDPI)
            return Gesture.Dragging;
        return touchDevice && Clock.UnscaledTime - press.Down.UnscaledTime > tapAndHoldThreshold ? Gesture.TapAndHold : gesture;
    }

    private void Hover()
    {
        if (gesture == Gesture.None)
            WaitForHover();
        else if (gesture == Gesture.TapAndHold)
            KeepHovering();
    }

    private void WaitForHover()
    {
        foreach (var handler in hoverHandlers)
        {
            if (handler.BlocksHover())
                return;
        }

        if (isMouseMoving)
            (hoverWaitTime, canHover) = (0, true);
        else
            hoverWaitTime += Clock.FrameTime;
        if (hoverWaitTime <= hoverThreshold || !canHover)
            return;

        HitTestAtMouse();
        hoverWaitTime = 0;
        if (gesture == Gesture.TapAndHold && tapAndHolding is null && currentUIObject is null)
            (gesture, canHover) = (Gesture.None, false);
    }

    /// <summary>While the same thing lies under the mouse.</summary>
    private void KeepHovering()
    {
        var (previousUI, previous) = (currentUIObject, tapAndHolding);
        HitTestAtMouse();
        var isSame = tapAndHolding is not null && tapAndHolding == previous;
        if (!isSame)
            HoldNothing();

        if (currentUIObject is not null)
        {
            if (currentUIObject == previousUI)
            {
                hoverWaitTime = 0;
                return;
            }
            currentUIObject = null;
            HoldNothing();
        }

        if (!isSame && !isMouseMoving)
        {
            hoverWaitTime += Clock.FrameTime;
            if (hoverWaitTime < activeHoverThreshold)
                return;
            (gesture, canHover) = (Gesture.None, true);
        }
        hoverWaitTime = 0;
    }

    private void HitTestAtMouse() => HitTest(InputUtil.GetSample(inputDetector.GetMousePosition()).Hit);

    private void Hold(EntityView? view) => (tapAndHoldView, tapAndHolding) = (view, view?.data);

    private void HoldNothing() => Hold(null);
}
