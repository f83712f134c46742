using Stage;
using Stage.Input;
using Vesk.json.events;
using zyv.core.events;
using zyv.input;

namespace zyv.core.input;

// What lies under the mouse.
public sealed partial class MouseManager
{
    private float lastCollisionUpdate = -1;
    private RaycastQueryData _currentCollisions;
    private Transform[] mouseWithin = [];

    public static bool IsMouseOnScreen =>
        Mouse.Position is { X: > 0, Y: > 0 } place && place.X < Host.Current.ScreenSize.X && place.Y < Host.Current.ScreenSize.Y;

    /// <summary>Looked for once in a frame, when first asked for. Nothing while another program has the focus.</summary>
    public static RaycastQueryData CurrentCollisions => Instance.CollisionsOfThisFrame();

    public static CameraRaycastHit? FirstHit => CurrentCollisions.Data is [var first, ..] ? first : null;

    public static Transform? MouseTarget => FirstHit?.Hit.Transform;

    /// <summary>The target, then all that it is seen in.</summary>
    public static Transform[] VisualHierarchy
    {
        get
        {
            List<Transform> hierarchy = [];
            RayUtil.GetVisualHierarchy(MouseTarget, hierarchy);
            return [.. hierarchy];
        }
    }

    public static bool IsMouseOver(Transform? transform) => MouseTarget.IsVisualChildOf(transform);

    /// <summary>Tells objects that the mouse has come or gone since the last call. The manager never calls it: most scenes need no such ray in every frame.</summary>
    public void dispatchExitEnter()
    {
        var (lastMouseWithin, target) = (mouseWithin, MouseTarget);
        mouseWithin = VisualHierarchy;
        if (mouseWithin.SequenceEqual(lastMouseWithin))
            return;

        foreach (var left in lastMouseWithin.Except(mouseWithin))
            left.DispatchEvent(new MouseExitedEvent(target));
        foreach (var entered in mouseWithin.Except(lastMouseWithin))
            entered.DispatchEvent(new MouseEnteredEvent(target));

        foreach (var parent in mouseWithin.Intersect(lastMouseWithin))
            parent.DispatchEvent(new MouseChildChanged(target));
        this.DispatchEvent(new MouseWithinChanged());
    }

    private RaycastQueryData CollisionsOfThisFrame()
    {
        if (lastCollisionUpdate != Clock.UnscaledTime)
        {
            lastCollisionUpdate = Clock.UnscaledTime;
            _currentCollisions = Host.Current.HasFocus ? RayUtil.RacastQueryInAllCameras() : new RaycastQueryData([]);
        }
        return _currentCollisions;
    }

    /// <summary>Sent from the manager, after the objects were told.</summary>
    public sealed class MouseWithinChanged : ZYVEvent;
}
