using Stage;
using Stage.Events;
using Stage.Input;

namespace zyv.core.input.compositeModule.eventDispatch;

// The first finger. It hovers only while it is down.
public sealed partial class PointerEventDispatcher
{
    // One for all its touches, so that a second tap knows of the first.
    private readonly PointerEventData touchPointerEventData = new(0);
    private bool isFingerDown;
    private Touch? keptTouch;

    private Touch? TouchOf(int finger)
    {
        if (!checkTouch || !currentInputDetector.IsLive())
            return null;
        for (var i = 0; i < currentInputDetector.TouchCount; i++)
        {
            if (currentInputDetector.GetTouch(i) is { IsIndirect: false } touch && touch.Finger == finger)
                return touch;
        }
        return null;
    }

    private void Follow(Touch touch)
    {
        var pointer = PointerOf(touch);
        var isNew = !isFingerDown || touch.Phase == TouchPhase.Began;
        isFingerDown = !touch.IsOver;
        pointer.Hover(pointer.Hit.Target);
        if (isNew)
            pointer.Press();

        switch (touch.Phase)
        {
            case TouchPhase.Ended:
                pointer.Release();
                pointer.Hover(null);
                break;
            case TouchPhase.Cancelled:
                pointer.Abandon();
                break;
            default:
                pointer.Drag(dragThreshold);
                return;
        }
        pointerDatas.Remove(touch.Finger);
    }

    private PointerEventData PointerOf(Touch touch)
    {
        if (!pointerDatas.TryGetValue(touch.Finger, out var pointer))
        {
            pointer = touch.Finger == 0 ? touchPointerEventData : new PointerEventData(touch.Finger);
            pointer.Position = touch.Position;

            // One that is only asked about in its last frame would never be removed.
            if (!touch.IsOver)
                pointerDatas[touch.Finger] = pointer;
        }
        pointer.MoveTo(touch.Position);
        return pointer;
    }
}
