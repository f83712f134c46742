using ravirorade.camera;
using Stage;
using Stage.Events;
using Stage.Input;
using zyv.core;

namespace ravirorade.match.input;

/// <summary>On a playmat: dragging the empty table pans the camera, and letting go in mid-move flings it. Two fingers are left to the pinch.</summary>
public sealed class PlaymatDragHandler : Component, IDraggable, IOnStarted, IEveryFrame
{
    /// <summary>Without one, the scene's.</summary>
    [Authored]
    public CameraControlProvider? cameraControlProvider;

    /// <summary>Roughly the seconds that a fling lasts.</summary>
    [Authored]
    public float endDragSmoothTime = 0.25f;

    private readonly Fling fling = new();
    private Vector2 endDragPosition;

    public bool AllowSelectOnClick => true;

    void IOnStarted.OnStarted()
    {
        if (!cameraControlProvider.IsLive() && !Finder.TryFind(out cameraControlProvider))
            Log.Error("Missing CameraControlProvider, dragging the Playmat will not be possible!", this);
    }

    public bool StartDrag(Camera camera, PointerEventData eventData)
    {
        fling.Restart(Vector2.Zero);
        return true;
    }

    public void UpdateDrag(PointerEventData eventData)
    {
        if (cameraControlProvider.IsLive() && (eventData.Id < 0 || Touches.All.Count == 1))
            cameraControlProvider.TranslateScreenDelta(new Vector3(eventData.Position - eventData.Delta), new Vector3(eventData.Position), Fling.dragPlane);
    }

    public void StopDrag(PointerEventData eventData)
    {
        if (Touches.All.Count > 1 || eventData.IsAbandoned)
            return;
        endDragPosition = eventData.Position;
        fling.Restart(eventData.Delta);
    }

    void IEveryFrame.EveryFrame()
    {
        if (cameraControlProvider.IsLive())
            fling.Step(cameraControlProvider, endDragPosition, endDragSmoothTime);
    }
}
