namespace Stage.Input;

/// <summary>The fingers that are down in this frame, or were lifted in it.</summary>
public static class Touches
{
    private static readonly List<Touch> TouchList = [];

    // At the same index as its touch: the number that the system knows the finger by.
    private static readonly List<long> SystemNumbers = [];

    /// <summary>In the order in which they came down.</summary>
    public static IReadOnlyList<Touch> All => TouchList;

    /// <summary>Without it, a finger that comes while another is down is never heard of.</summary>
    public static bool AllowsSeveral { get; set; } = true;

    /// <summary>Lets finger 0 move the mouse and press its left button as well.</summary>
    public static bool ActAsMouse { get; set; }

    /// <summary>Where the first finger came down on the screen in this frame, if any did.</summary>
    internal static Vector2? NewPress { get; private set; }

    internal static void Take(in DeviceEvent happened)
    {
        var index = IndexOf(happened.Device);
        if (happened.Action == DeviceAction.FingerPressed && index < 0)
            Begin(happened);
        else if (index >= 0)
            Follow(index, happened);
    }

    internal static void BeginFrame()
    {
        NewPress = null;
        for (var i = TouchList.Count - 1; i >= 0; i--)
        {
            if (TouchList[i].IsOver)
            {
                TouchList.RemoveAt(i);
                SystemNumbers.RemoveAt(i);
            }
            else
            {
                TouchList[i] = TouchList[i] with { Phase = TouchPhase.Resting };
            }
        }
    }

    internal static void Reset()
    {
        TouchList.Clear();
        SystemNumbers.Clear();
        (AllowsSeveral, ActAsMouse, NewPress) = (true, false, null);
    }

    private static int IndexOf(long systemNumber)
    {
        var index = SystemNumbers.LastIndexOf(systemNumber);
        return index >= 0 && !TouchList[index].IsOver ? index : -1;
    }

    private static void Begin(in DeviceEvent happened)
    {
        if (!AllowsSeveral && TouchList.Exists(static touch => !touch.IsOver))
            return;

        var finger = 0;
        while (TouchList.Exists(touch => touch.Finger == finger))
            finger++;
        var touch = new Touch(finger, TouchPhase.Began, happened.Place, happened.IsIndirect);
        TouchList.Add(touch);
        SystemNumbers.Add(happened.Device);
        if (!touch.IsIndirect)
            NewPress ??= touch.Position;
        PlayMouse(touch, DeviceAction.MousePressed, Vector2.Zero);
    }

    private static void Follow(int index, in DeviceEvent happened)
    {
        var before = TouchList[index];
        var touch = TouchList[index] = happened.Action switch
        {
            DeviceAction.FingerLifted => before with { Phase = TouchPhase.Ended, Position = happened.Place },
            DeviceAction.FingerLost => before with { Phase = TouchPhase.Cancelled },
            _ when before.Phase == TouchPhase.Began => before with { Position = happened.Place },
            _ => before with { Phase = TouchPhase.Moved, Position = happened.Place },
        };
        PlayMouse(touch, touch.IsOver ? DeviceAction.MouseReleased : DeviceAction.MouseMoved, touch.Position - before.Position);
    }

    private static void PlayMouse(Touch touch, DeviceAction action, Vector2 way)
    {
        if (ActAsMouse && touch is { Finger: 0, IsIndirect: false })
            Mouse.Take(new DeviceEvent(action) { Place = touch.Position, Way = way });
    }
}
