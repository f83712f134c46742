namespace zyv.core.input.multitouch;

/// <summary>Keeps one gesture for each number of fingers that anybody has asked for.</summary>
public sealed class GestureProcessor(Action updateGesturesCallback)
{
    // Gone through by index: a listener of one gesture may ask for another.
    private readonly OrderedDictionary<int, MutableGesture> GestureDict = [];

    /// <param name="activeTouches">What a new gesture begins with, the oldest first.</param>
    public Gesture GetGesture(int fingers, IEnumerable<TouchPress> activeTouches)
    {
        if (GestureDict.TryGetValue(fingers, out var gesture))
            return gesture.ReadOnly;

        GestureDict.Add(fingers, gesture = new MutableGesture(fingers, updateGesturesCallback));
        foreach (var touch in activeTouches)
            gesture.AddTouch(touch);
        return gesture.ReadOnly;
    }

    public void AddTouch(TouchPress touch) => ForEach(touch, static (gesture, touch) => gesture.AddTouch(touch));

    public void RemoveTouch(TouchPress touch) => ForEach(touch, static (gesture, touch) => gesture.RemoveTouch(touch));

    /// <summary>Also of a gesture that still waits for fingers: it would otherwise begin with a jump from where its first one came down.</summary>
    public void UpdatePreviousPositions()
    {
        foreach (var gesture in GestureDict.Values)
            gesture.UpdatePreviousPositions();
    }

    /// <summary>Leaves out gestures that are made meanwhile, which begin up to date.</summary>
    private void ForEach(TouchPress touch, Action<MutableGesture, TouchPress> change)
    {
        for (int i = 0, count = GestureDict.Count; i < count; i++)
            change(GestureDict.GetAt(i).Value, touch);
    }
}
