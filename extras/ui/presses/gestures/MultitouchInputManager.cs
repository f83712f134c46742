using Stage;

namespace zyv.core.input.multitouch;

/// <summary>Groups the fingers of the scene's <see cref="InputManager"/> into gestures, once in a frame and as soon as anybody asks.</summary>
public sealed class MultitouchInputManager : Component, IOnStarted, IEveryFrame
{
    private readonly List<TouchPress> activeTouches = [];
    private readonly GestureProcessor processor;
    private InputManager? inputManager;
    private int gestureUpdateFrame = -1;

    public MultitouchInputManager() => processor = new GestureProcessor(updateGestures);

    /// <summary>It has started, and gives out gestures.</summary>
    public bool Initialized => inputManager is not null;

    public static MultitouchInputManager Find() => Finder.FindOrThrow<MultitouchInputManager>();

    /// <summary>The same for all who ask for that number. A new one takes the fingers that are down, and so may be active without an event.</summary>
    public Gesture GetGesture(int fingers)
    {
        if (!Initialized)
            throw new InvalidOperationException("Multitouch not Initialized!");

        updateGestures();
        return processor.GetGesture(fingers, activeTouches);
    }

    public void OnStarted() => inputManager = InputManager.Find();

    public void EveryFrame() => updateGestures();

    private void updateGestures()
    {
        if (inputManager is null || gestureUpdateFrame == Clock.FrameNumber)
            return;

        // A listener of the sampling that this sets off may ask for a gesture, and so do this frame's work first.
        var presses = inputManager.Presses;
        if (gestureUpdateFrame == Clock.FrameNumber)
            return;

        gestureUpdateFrame = Clock.FrameNumber;
        DropStaleTouches();
        TakeNewTouches(presses);
        processor.UpdatePreviousPositions();
    }

    private void DropStaleTouches()
    {
        while (activeTouches.Find(static touch => touch.Up is not null) is { } stale)
        {
            activeTouches.Remove(stale);
            processor.RemoveTouch(stale);
        }
    }

    /// <summary>Presses come the oldest first, which keeps <see cref="activeTouches"/> in that order.</summary>
    private void TakeNewTouches(IReadOnlyList<Press> presses)
    {
        for (var i = 0; i < presses.Count; i++)
        {
            if (presses[i] is not TouchPress touch || activeTouches.Contains(touch))
                continue;
            activeTouches.Add(touch);
            processor.AddTouch(touch);
        }
    }
}
