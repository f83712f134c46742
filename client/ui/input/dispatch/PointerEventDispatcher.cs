using Stage;
using Stage.Events;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.eventDispatch;

/// <summary>
/// Leads the first finger and the mouse through the engine's <see cref="PointerSteps"/>. Input contexts have no say in this:
/// what must not be touched has to be covered.
/// </summary>
public sealed partial class PointerEventDispatcher : UIEventDispatcher, IOnFocusChanged
{
    [Authored] public bool checkTouch = true;
    [Authored] public bool checkMouse = true;

    private readonly Dictionary<int, PointerEventData> pointerDatas = [];
    private InputDetector? currentInputDetector;
    private float dragThreshold;

    // Of the frame in which the module took over.
    private int wakingFrame = int.MinValue;

    private bool ReadsMouse => checkMouse && !ZYVApplication.isMobilePlatform && ZYVApplication.platform != RuntimePlatform.Switch;

    /// <returns>Whether the first finger is on the screen. The mouse never uses up a frame.</returns>
    public override bool DispatchEvents(InputDetector detector, EventSystem eventSystem)
    {
        (currentInputDetector, dragThreshold) = (detector, eventSystem.DragThreshold);
        if (wakingFrame == Clock.FrameNumber - 1)
            TakeUpKeptInput();

        if (TouchOf(0) is { } touch)
        {
            AbandonMousePresses();
            Follow(touch);
            return true;
        }
        if (ReadsMouse)
            Follow(MouseReading.Of(detector));
        return false;
    }

    /// <param name="pointerIndex">The number of a finger, or a <see cref="PointerEventData.Id"/> of the mouse.</param>
    public PointerEventData? PointerForIndex(int pointerIndex) =>
        TouchOf(pointerIndex) is { } touch ? PointerOf(touch) : pointerDatas.GetValueOrDefault(pointerIndex);

    public bool IsPointerOverObject(int pointerIndex) => PointerForIndex(pointerIndex)?.Entered.IsLive() == true;

    /// <summary>Ends every press, drag and hover without a click or a drop; see <see cref="PointerEventData.IsAbandoned"/>.</summary>
    public void ClearPointerData()
    {
        PointerEventData[] pointers = [.. pointerDatas.Values];
        pointerDatas.Clear();
        isFingerDown = false;
        foreach (var pointer in pointers)
            pointer.Abandon();
    }

    /// <summary>Puts back all that is being dragged, though its button or finger is still down.</summary>
    /// <returns>Whether anything was.</returns>
    public bool AbandonDrags()
    {
        var dragging = pointerDatas.Values.Where(static pointer => pointer.IsDragging).ToList();
        dragging.ForEach(static pointer => pointer.Abandon());
        return dragging.Count > 0;
    }

    /// <summary>Whoever turns to another window has let go, wherever the button comes up.</summary>
    void IOnFocusChanged.OnFocusChanged(bool focused)
    {
        if (!focused)
            AbandonDrags();
    }

    public override string ToString() =>
        $"{nameof(PointerEventDispatcher)}\nPointer over an object: {IsPointerOverObject(PointerEventData.MouseId)}"
        + string.Concat(pointerDatas.Select(static pointer => $"\n{pointer.Key}: {pointer.Value}"));

    /// <summary>Presses and turns of the wheel, for the frame in which the module takes over, and so doesn't process.</summary>
    internal void KeepInputForNextFrame(InputDetector detector)
    {
        (currentInputDetector, wakingFrame) = (detector, Clock.FrameNumber);
        keptTouch = TouchOf(0);
        keptMouse = ReadsMouse && (detector.GetAnyMouseButtonDown() || detector.GetMouseScrollDelta() != Vector2.Zero) ? MouseReading.Of(detector) : null;
    }

    private void TakeUpKeptInput()
    {
        wakingFrame = int.MinValue;
        if (keptTouch is { } touch)
            Follow(touch);
        else if (keptMouse is { } mouse)
            Follow(mouse);
    }
}
