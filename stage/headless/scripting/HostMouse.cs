using Stage.Input;

namespace Stage.Drawing;

/// <summary>
/// A test's hand on the mouse. Every call runs the frames that a player would need, so that its effect can be looked at right after.
/// It acts on a place of the screen, and hits whatever lies on top there.
/// </summary>
public static class HostMouse
{
    private const int DragFrames = 5;

    public static void MoveMouse(this HeadlessHost host, Spot to)
    {
        var place = to.Find(host);
        host.Do(new DeviceEvent(DeviceAction.MouseMoved) { Place = place, Way = place - Mouse.Position });
    }

    public static void HoldMouse(this HeadlessHost host, PointerButton button = PointerButton.Left) =>
        host.Do(new DeviceEvent(DeviceAction.MousePressed) { Place = Mouse.Position, Button = (int)button });

    public static void ReleaseMouse(this HeadlessHost host, PointerButton button = PointerButton.Left) =>
        host.Do(new DeviceEvent(DeviceAction.MouseReleased) { Place = Mouse.Position, Button = (int)button });

    /// <summary>Two in a row make a double click.</summary>
    public static void Click(this HeadlessHost host, Spot on, PointerButton button = PointerButton.Left)
    {
        host.MoveMouse(on);
        host.HoldMouse(button);
        host.ReleaseMouse(button);
    }

    /// <param name="release">Without it the button stays down, until <see cref="ReleaseMouse"/>.</param>
    public static void Drag(this HeadlessHost host, Spot from, Spot to, bool release = true)
    {
        host.MoveMouse(from);
        var (start, end) = (Mouse.Position, to.Find(host));
        host.HoldMouse();
        for (var frame = 1; frame <= DragFrames; frame++)
            host.MoveMouse(Vector2.Lerp(start, end, frame / (float)DragFrames));
        if (release)
            host.ReleaseMouse();
    }

    /// <param name="notches">Away from the player is positive: a list goes towards its top.</param>
    public static void Scroll(this HeadlessHost host, Spot over, float notches)
    {
        host.MoveMouse(over);
        host.Do(new DeviceEvent(DeviceAction.WheelTurned) { Way = new Vector2(0, notches) });
    }
}
