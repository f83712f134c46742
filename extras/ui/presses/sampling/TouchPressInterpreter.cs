/*
 * Follows fingers from frame to frame by their number. Interpret first ends the presses that were
 * cancelled in the last sampling, then starts or updates one for each direct touch, and ends those
 * whose finger is no longer listed. What remains in activePresses lasts. The unseen list is filled
 * and emptied within one call, while cancelled carries over to the next.
 */
using Stage.Input;

namespace zyv.core.input;

/// <summary>Makes a press of each finger on the screen. One that the system takes away ends a frame later, where it was last seen.</summary>
public sealed class TouchPressInterpreter(Action updatePressesCallback) : PressInterpreter<TouchPress>
{
    private readonly Dictionary<int, MutableTouchPress> activePresses = [];
    private readonly List<MutableTouchPress> cancelled = [];
    private readonly List<MutableTouchPress> unseen = [];

    protected override void Interpret(List<PressAction> actions, Dictionary<int, TouchPress> lasting)
    {
        // Before the fingers of this frame, one of which may have been given the same number.
        EndWhereTheyWere(cancelled, actions);

        // Starts as all that are active; Follow takes out each one whose finger is listed, so the
        // rest have lost theirs.
        unseen.AddRange(activePresses.Values);
        for (var i = 0; i < Touches.All.Count; i++)
        {
            if (Touches.All[i] is { IsIndirect: false } touch)
                Follow(touch, actions);
        }
        EndWhereTheyWere(unseen, actions);

        foreach (var (finger, press) in activePresses)
            lasting.Add(finger, press.ReadOnly);
    }

    private void Follow(Touch touch, List<PressAction> actions)
    {
        var press = activePresses.GetValueOrDefault(touch.Finger);
        var sample = InputUtil.GetSample(touch.Position, allowOffCameraRectHits: false, press?.Current.Hit);
        if (press is null)
        {
            activePresses.Add(touch.Finger, press = new MutableTouchPress(updatePressesCallback, sample, touch.Finger));
            actions.Add(new PressAction(Down: true, press.ReadOnly));
        }

        unseen.Remove(press);
        press.Current = sample;
        // A cancelled press still lasts in this frame: cancelled in frame 10, its end comes in
        // frame 11 with the sample of frame 10.
        if (touch.Phase == TouchPhase.Ended)
            End(press, actions);
        else if (touch.Phase == TouchPhase.Cancelled)
            cancelled.Add(press);
    }

    private void EndWhereTheyWere(List<MutableTouchPress> presses, List<PressAction> actions)
    {
        foreach (var press in presses)
            End(press, actions);
        presses.Clear();
    }

    private void End(MutableTouchPress press, List<PressAction> actions)
    {
        // Up is not set yet, so Current gives the last stored sample. For an ended touch, Follow
        // has just stored this frame's.
        press.Up = press.Current;
        activePresses.Remove(press.FingerID);
        actions.Add(new PressAction(Down: false, press.ReadOnly));
    }
}
