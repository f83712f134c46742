using Stage;
using Stage.Input;
using zyv.core;

namespace ravirorade.camera;

/// <summary>
/// Lets the player move a camera inside a box over the plane y = 0. It zooms by a pinch and tilts as it does so; it pans when a
/// handler reports a movement on the screen. Either interrupts a move of the <see cref="CameraLocationManager"/>.
/// </summary>
public sealed class CameraControlProvider : Component, IOnCreated, IEveryFrame
{
    private const float SmallestZoomStep = 0.0001f;
    private const float AlmostZoomedOut = 0.9f;
    private const float PlainDpi = 72;

    private static readonly Plane worldPlane = new(Vector3.Up, Vector3.Zero);

    [Authored]
    public Camera targetCamera = null!;

    /// <summary>Holds the camera's position. Its bottom is the zoom 0, its top the zoom 1.</summary>
    [Authored]
    public Bounds cameraBounds;

    /// <summary>In degrees, at the zoom 0.</summary>
    [Authored]
    public float minCameraAngle = 35;

    /// <summary>In degrees, at the zoom 1. The angles count from the horizontal only if this is 90.</summary>
    [Authored]
    public float maxCameraAngle = 65;

    /// <summary>How strongly a pinch zooms.</summary>
    [Authored]
    public float pinchZoomAdjust = 10;

    /// <summary>Roughly the seconds that the zoom takes to follow the fingers.</summary>
    [Authored]
    public float zoomSmoothTime = 0.5f;

    /// <summary>Seconds after a pan or a zoom in which the game should leave the camera alone.</summary>
    [Authored]
    public float autoMoveDelayAfterInput = 0.5f;

    private readonly Dictionary<int, Vector2> lastFingerPlaces = [];
    private CameraLocationManager? locationManager;
    private float timeUntilAutoMoveReady;
    private float targetZoomPercent;
    private float zoomVelocity;
    private float currentAngle;
    private float lockedYAngle;

    public bool AutoCameraMovementAllowed => timeUntilAutoMoveReady <= 0;

    public Vector3 CurrentPosition => cachedTransform.Position;

    /// <summary>From 0, nearest to the table, to 1.</summary>
    public float ZoomPercent { get; private set; }

    /// <summary>Whether the zoom is still on its way to where a pinch sent it.</summary>
    public bool PlayerModifiedZoom => MathF.Abs(ZoomPercent - targetZoomPercent) >= SmallestZoomStep;

    /// <summary>A view of the whole board from above. No table of ours has one.</summary>
    public bool InStrategicView => false;

    /// <summary>Only noted: keys don't zoom.</summary>
    public bool keyZoomIn { get; private set; }

    /// <inheritdoc cref="keyZoomIn"/>
    public bool keyZoomOut { get; private set; }

    private Transform cachedTransform => targetCamera.transform;

    private float AngleOfZoom => Scalar.Lerp(minCameraAngle, maxCameraAngle, ZoomPercent);

    private Ray MiddleOfView => targetCamera.ViewportToRay(new Vector2(0.5f, 0.5f));

    void IOnCreated.OnCreated()
    {
        lockedYAngle = cachedTransform.Rotation.Euler.Y;
        locationManager = Finder.FindOrThrow<CameraLocationManager>();
        RecalculateZoomVars();
    }

    /// <summary>To call after something else has moved the camera.</summary>
    public void RecalculateZoomVars() => RecalculateZoomVars(cachedTransform.LocalPosition, cachedTransform.LocalRotation);

    /// <summary>Only the height counts.</summary>
    public void RecalculateZoomVars(Vector3 forPosition, Quaternion forRotation)
    {
        ZoomPercent = targetZoomPercent = Scalar.Progress(cameraBounds.Min.Y, cameraBounds.Max.Y, forPosition.Y);
        currentAngle = AngleOfZoom;
    }

    /// <summary>Pans so that the point of the plane that shows at the first screen point shows at the second.</summary>
    public void TranslateScreenDelta(Vector3 startPosition, Vector3 endPosition, Plane plane)
    {
        NotePlayersMove();
        if (plane.PointHitBy(targetCamera.ScreenToRay(startPosition.XY)) is { } held
            && plane.PointHitBy(targetCamera.ScreenToRay(endPosition.XY)) is { } goal)
            MoveWithinBounds(held - goal);
    }

    public void Event_ZoomKeyPressed(int direction)
    {
        keyZoomIn |= direction > 0;
        keyZoomOut |= direction < 0;
    }

    void IEveryFrame.EveryFrame()
    {
        timeUntilAutoMoveReady = MathF.Max(0, timeUntilAutoMoveReady - Clock.FrameTime);
        FollowPinch();
        if (PlayerModifiedZoom)
            StepZoom();
    }

    private void FollowPinch()
    {
        var touches = Touches.All;
        if (touches is [var first, var second] && IsHeld(first) && IsHeld(second))
        {
            var closer = (LastPlaceOf(first) - LastPlaceOf(second)).SquaredLength - (first.Position - second.Position).SquaredLength;
            var screen = Host.Current.Screen;
            var dpi = Scalar.Approximately(screen.Dpi, 0) ? PlainDpi : screen.Dpi;
            var adjust = pinchZoomAdjust * closer * PlainDpi / (dpi * screen.Height * screen.Height);
            targetZoomPercent = adjust > 0 && ZoomPercent > AlmostZoomedOut ? 1 : Scalar.Clamp01(ZoomPercent + adjust);
        }

        lastFingerPlaces.Clear();
        for (var i = 0; i < touches.Count; i++)
            lastFingerPlaces[touches[i].Finger] = touches[i].Position;
    }

    private static bool IsHeld(Touch touch) => touch.Phase is TouchPhase.Resting or TouchPhase.Moved;

    private Vector2 LastPlaceOf(Touch touch) => lastFingerPlaces.GetValueOrDefault(touch.Finger, touch.Position);

    private void StepZoom()
    {
        NotePlayersMove();
        ZoomPercent = Scalar.Clamp01(Smoothing.Towards(ZoomPercent, targetZoomPercent, ref zoomVelocity, zoomSmoothTime, Clock.FrameTime));
        if (worldPlane.PointHitBy(MiddleOfView) is not { } pivot)
            return;

        cachedTransform.TurnAround(pivot, cachedTransform.Right, AngleOfZoom - currentAngle);
        currentAngle = AngleOfZoom;
        cachedTransform.Rotation = Quaternion.FromEuler(2 * maxCameraAngle - currentAngle, lockedYAngle + 180, 180);
        MoveWithinBounds(Vector3.Zero);

        var height = Scalar.Lerp(cameraBounds.Min.Y, cameraBounds.Max.Y, ZoomPercent);
        if (worldPlane.IsHitBy(MiddleOfView, out var distance))
            MoveWithinBounds(cachedTransform.Forward * ((1 - height / CurrentPosition.Y) * distance));
    }

    private void MoveWithinBounds(Vector3 way) => cachedTransform.Position = cameraBounds.ClosestPoint(CurrentPosition + way);

    private void NotePlayersMove()
    {
        timeUntilAutoMoveReady = autoMoveDelayAfterInput;
        locationManager?.InterruptTransition();
    }
}
