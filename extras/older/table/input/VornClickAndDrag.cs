using marro;
using ravirorade.camera;
using Stage;
using vorn.src.match.input;
using zyv.core.input;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.multitouch;

namespace zyv.core.match;

/// <summary>
/// The player's hand on a table of the older kind: it makes clicks, holds, drags, wheel steps and pinches of what mouse and fingers do.
/// A caller says which entities may be clicked or dragged, and reads what became of it here. The game's own table has none; there
/// a dialog's night and its input context keep cards from being played.
/// </summary>
/// <remarks>
/// It reads the <see cref="InputManager"/>, not the event system, which tells it only what lies over the table. So the table's camera
/// must have no <see cref="Stage.Events.ColliderRayCaster"/>: every card would count as such a thing.
/// </remarks>
internal sealed partial class VornClickAndDrag : Component, IOnStarted, IEveryFrame, ITableInputDriver
{
    private const float FallbackDPI = 200;

    /// <summary>The table's. Without one, the scene's main camera.</summary>
    [Authored]
    public Camera? mainCamera;

    private readonly List<IVornInputHandler> inputHandlers = [];
    private readonly List<IVornHoverHandler> hoverHandlers = [];
    private readonly List<IVornDragHandler> dragHandlers = [];
    private readonly List<IVornScrollHandler> scrollHandlers = [];
    private InputManager input = null!;
    private InputDetector inputDetector = null!;
    private PinchGesture pincher = null!;
    private bool isReady;
    private TrackedPress? lastPress;

    public enum Gesture
    {
        None = 0,

        /// <summary>A finger that holds still on something, or a mouse that rests on it.</summary>
        TapAndHold = 1,
        Dragging = 2,
        Scroll = 3,
        Pinch = 4,
    }

    /// <summary>The pointer that the event system is asked about.</summary>
    public static int PointerIndex => touchDevice ? 0 : Stage.Events.PointerEventData.MouseId;

    public Gesture gesture { get; private set; }

    /// <summary>The press that is followed, from its first frame to its last.</summary>
    public Press? LastPress => lastPress?.Press;

    /// <summary>Keeps the table from being played while a dialog covers it. A piece that is being dragged goes back.</summary>
    public bool disableSelections
    {
        get;
        set
        {
            field = value;
            if (!value)
                return;
            HoldNothing();
            ClearDragging();
        }
    }

    private static float screenDPI => Host.Current.Screen.Dpi is > 0 and var known ? known : FallbackDPI;

    private static bool touchDevice => ZYVApplication.isMobilePlatform || ZYVApplication.platform == RuntimePlatform.Switch;

    public void AddInputHandler(IVornInputHandler handler)
    {
        inputHandlers.Add(handler);
        inputHandlers.Sort(static (one, other) => one.Priority.CompareTo(other.Priority));
    }

    public void RemoveInputHandler(IVornInputHandler handler) => inputHandlers.Remove(handler);

    public void AddHoverHandler(IVornHoverHandler handler) => hoverHandlers.Add(handler);

    public void RemoveHoverHandler(IVornHoverHandler handler) => hoverHandlers.Remove(handler);

    public void AddDragHandler(IVornDragHandler handler)
    {
        dragHandlers.Add(handler);
        dragHandlers.Sort(static (one, other) => one.Priority.CompareTo(other.Priority));
    }

    public void RemoveDragHandler(IVornDragHandler handler) => dragHandlers.Remove(handler);

    public void AddScrollHandler(IVornScrollHandler handler) => scrollHandlers.Add(handler);

    public void RemoveScrollHandler(IVornScrollHandler handler) => scrollHandlers.Remove(handler);

    void IOnStarted.OnStarted()
    {
        var pools = Finder.FindOrThrow<PoolManager>();
        if (Finder.TryFind<BaseCameraManager>() is { } camera)
        {
            AddDragHandler(camera);
            AddHoverHandler(camera);
            AddScrollHandler(camera);
        }

        mainCamera = mainCamera.OrNone() ?? Camera.Main ?? throw new InvalidOperationException($"{this} has no camera to look through. Set {nameof(mainCamera)}.");
        hitComparer = new SortByHitDistance(mainCamera);
        input = InputManager.Find();
        inputDetector = Stage.Events.EventSystem.Current?.Get<InputDetector>()
            ?? throw new InvalidOperationException($"{this} needs an {nameof(InputDetector)} beside the event system.");
        pincher = Finder.FindOrThrow<PinchGesture>();
        gamePieceMonitor = Finder.TryFind<BoardgamePieceMonitor>();

        if (!touchDevice)
            activeHoverThreshold = 0;
        dragPlaneVector = dragPlaneDirecton == DragPlaneDirection.Forward ? dragContainer.Forward : dragContainer.Up;
        dragPosition = pools.positions.Get().Init(this, LocalTransform.IdentityTransform, null, MoveLayers.ClickAndDrag);
        isReady = true;
    }

    void IEveryFrame.EveryFrame()
    {
        if (!isReady)
            return;
        if (!disableSelections)
            Play();
        if (lastPress is { IsOver: true })
            LetGoOfPress();
        prevCursorPos = input.Cursor;
    }

    private void Play()
    {
        Scroll();
        if (input.Presses.Count == 0)
        {
            if (dragging is not null)
                Drop();

            // In the frame of a release, the press below still has to become a click, and only one.
            if (doHover && lastPress is null)
                Hover();
        }
        else if (lastPress is null)
        {
            Follow(input.Presses[0]);
        }

        if (lastPress is { } press)
        {
            if ((!press.UsedForGesture || gesture == Gesture.TapAndHold) && dragging is null && dropped is null && !draggingEnvironment)
                HitTest((gesture == Gesture.TapAndHold ? press.Press.Current : press.Press.Down).Hit);
            if (draggingEnvironment)
                currentDragHandler?.OnDrag(press.Press.Current.Position);
        }
        PlacePiece();
    }

    private void Follow(Press press)
    {
        if (gesture is Gesture.TapAndHold or Gesture.Scroll)
            gesture = Gesture.None;
        lastPress = new TrackedPress(press);

        // A copy: a handler may take its leave as soon as it has what it waited for.
        var view = FindPressedView(press);
        foreach (var handler in inputHandlers.ToArray())
        {
            if (handler.HandlePress(view))
                return;
        }
    }

    private void LetGoOfPress()
    {
        foreach (var handler in inputHandlers.ToArray())
            handler.HandleUp();
        lastPress = null;
        gesture = Gesture.None;

        var handlerOfDrag = currentDragHandler;
        (currentDragHandler, draggingEnvironment) = (null, false);
        handlerOfDrag?.EndDrag();
    }

    private sealed class TrackedPress(Press press)
    {
        public Press Press => press;

        /// <summary>It won't be a click any more.</summary>
        public bool UsedForGesture { get; set; }

        public bool IsOver => press.Up is not null;
    }
}
