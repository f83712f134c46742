/*
 * Turns touches into device events, each handed to the host together with the frame that handles
 * it.
 */
using Stage.Input;

namespace Stage.Drawing;

/// <summary>A test's fingers on the screen. Every call runs a frame for each step.</summary>
public static class HostFingers
{
    public static void Tap(this HeadlessHost host, Spot on)
    {
        // Looked up once, so that the finger lifts where it was put, even if the first frame moves
        // the target.
        var place = on.Find(host);
        host.PutFinger(place);
        host.LiftFinger(place);
    }

    public static void PutFinger(this HeadlessHost host, Spot on, int finger = 0) => host.Do(DeviceAction.FingerPressed, on, finger);

    public static void MoveFinger(this HeadlessHost host, Spot to, int finger = 0) => host.Do(DeviceAction.FingerMoved, to, finger);

    public static void LiftFinger(this HeadlessHost host, Spot from, int finger = 0) => host.Do(DeviceAction.FingerLifted, from, finger);

    /// <summary>
    /// The finger's number travels as the device, which tells several fingers apart.
    /// </summary>
    private static void Do(this HeadlessHost host, DeviceAction action, Spot spot, int finger) =>
        host.Do(new DeviceEvent(action) { Device = finger, Place = spot.Find(host) });
}
